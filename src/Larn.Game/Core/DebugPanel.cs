/*
 * Counts drawn frames and turns them into an overlay of text, renewed twice a second at most. The
 * key handler hangs on the stage and not on this node's own state, so F3 can also bring back the
 * inactive panel; switching it on restarts the count.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Core;

/// <summary>For developers: frames a second, memory and the end of the log, switched by F3.</summary>
public sealed class DebugPanel : Node
{
    private const string Key = "F3";
    private const int LogLines = 12;
    private const double Megabyte = 1 << 20;

    private readonly Label text = new("", new TextStyle(14, Skin.White, Bold: false)) { FromTop = true, Wraps = true };
    private double since;
    private int frames;

    public DebugPanel()
    {
        Active = false;
        Touchable = false;
        Clip = true;
        this.At(Skin.Margin, Skin.Margin, 720, 320);
        Content = [new Glass().Fill(), text.Fill(16, 12, 16, 12)];
        Stage.Keys.Pressed += Switch;
        // The stage's keys would otherwise go on calling a panel that is gone.
        Own(Disposable.Create(() => Stage.Keys.Pressed -= Switch));
    }

    private void Switch(string key)
    {
        if (key == Key) Active = !Active;
    }

    /// <summary>
    /// Without this the hidden time would count as passed and press down the first average.
    /// </summary>
    protected override void OnEnabled() => (since, frames) = (Stage.Time.Now, 0);

    /// <summary>Frames that nobody saw don't count.</summary>
    protected override void Draw(Painter painter)
    {
        frames++;
        var passed = Stage.Time.Now - since;
        // Averages over at least half a second: 30 frames in 0.5 seconds read 60.0.
        if (passed < 0.5) return;
        var (heap, all) = (GC.GetTotalMemory(false) / Megabyte, Environment.WorkingSet / Megabyte);
        text.Text = $"{frames / passed:0.0} FPS   heap {heap:0} of {all:0} MB   {Pictures.LoadedResources.Count} pictures\n" +
            string.Join('\n', Log.Recent.TakeLast(LogLines));
        since = Stage.Time.Now;
        frames = 0;
    }
}
