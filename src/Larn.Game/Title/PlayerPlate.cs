/*
 * Shows level, name and id of the player stored here, untouchable and redrawn as a whole on what
 * Player.Exp reports. Level and id are read anew each time, the name from the saved profile.
 */
using Larn.Game.Data.Records;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Title;

/// <summary>Whose data lie on this device; nothing before the first start.</summary>
internal sealed class PlayerPlate : Node
{
    private readonly Label name = new("", Skin.OnRose(20)), id = new("", Skin.Note.In(Skin.Line));

    public PlayerPlate()
    {
        Size = new(260, 56);
        Touchable = false;
        Add(new Glass()).Fill();
        Add(name).At(16, 6, 228, 26);
        Add(id).At(16, 30, 228, 20);
        Player.Exp.Subscribe(_ => Refresh()).AddTo(this);
    }

    private void Refresh()
    {
        var known = Memory.Of<ProfileMemory>().Name;
        Active = Account.IsExistData;
        // The level is left out while it is 0: level 12 puts "Lv.12" before the name, level 0
        // gives the name alone.
        name.Text = Player.Level.Value > 0 ? $"Lv.{Player.Level.Value}　{known}" : known;
        id.Text = $"ID {Account.PublicUserId}";
    }
}
