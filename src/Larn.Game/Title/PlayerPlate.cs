using Larn.Game.Data.Player;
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
        LarnPlayData.Instance.UserData.Exp.Subscribe(_ => Refresh()).AddTo(this);
    }

    private void Refresh()
    {
        var (account, user) = (LarnPlayData.Instance.NetworkData, LarnPlayData.Instance.UserData);
        Active = account.IsExistData;
        name.Text = user.Level.Value > 0 ? $"Lv.{user.Level.Value}　{user.SavingUserData.UserName}" : user.SavingUserData.UserName;
        id.Text = $"ID {account.PublicUserId}";
    }
}
