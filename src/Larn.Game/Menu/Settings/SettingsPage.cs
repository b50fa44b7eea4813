/*
 * Lays out the rows of a settings page and keeps, for each setting, a pair of delegates that carry
 * its value between a GameSettings and its control. The pages add their rows while they are built;
 * Read then fills the controls and Write takes their values back, both in the order in which the
 * settings were added. No chosen value is stored here: the controls themselves hold it until Write
 * is called.
 */
using Larn.Game.Data.Records;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;

namespace Larn.Game.Menu.Settings;

/// <summary>Settings below each other, each with its name at the left and what changes it at the right.</summary>
internal abstract class SettingsPage : Node
{
    private const float RowHeight = 66, Gap = 32;

    private readonly List<(Action<GameSettings> Read, Action<GameSettings> Write)> fields = [];
    private int places;

    protected virtual int Columns => 2;

    /// <summary>The controls move without the player.</summary>
    protected bool IsReading { get; private set; }

    /// <summary>Shows these settings.</summary>
    public void Read(GameSettings settings)
    {
        // Filling a control can raise its change event as well; a handler that should answer only
        // the player checks this flag.
        IsReading = true;
        foreach (var field in fields) field.Read(settings);
        IsReading = false;
    }

    /// <summary>Hands over what the player has chosen.</summary>
    public void Write(GameSettings settings)
    {
        foreach (var field in fields) field.Write(settings);
    }

    protected void Add(string textId, Node control, Action<GameSettings> read, Action<GameSettings> write)
    {
        fields.Add((read, write));
        AddRow(textId, control);
    }

    protected void AddRow(string textId, Node control)
    {
        var width = (SettingsDialog.PageWidth - (Columns - 1) * Gap) / Columns;
        // places / Columns divides whole numbers, so with two columns the third control (places =
        // 2) goes to left 0 and top 66.
        var (left, top) = (places % Columns * (width + Gap), places / Columns * RowHeight);
        Add(new Painted(new RowLine())).At(left, top, width, RowHeight);
        Add(new Row
        {
            Spacing = 8, Content = [new Label(Texts[textId], Skin.Strong with { Bold = false }), new Node { Grow = 1 }, control],
        }).At(left, top, width, RowHeight);
        places++;
    }

    protected void AddSwitch(string textId, Func<GameSettings, bool> read, Action<GameSettings, bool> write)
    {
        var toggle = new Toggle();
        Add(textId, toggle, settings => toggle.IsOn = read(settings), settings => write(settings, toggle.IsOn));
    }

    protected void AddNumber(string textId, Stepper stepper, Func<GameSettings, float> read, Action<GameSettings, float> write) =>
        Add(textId, stepper, settings => stepper.Value = read(settings), settings => write(settings, stepper.Value));
}
