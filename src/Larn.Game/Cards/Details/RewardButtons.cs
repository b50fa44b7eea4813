/*
 * Offers a button for a card's movie and one for its photo. A press is first checked against the
 * rewards setting, then confirmed by the player, and only then downloaded and played. The badge
 * reads NewGoodsMemory, from which Play removes what has been fetched.
 */
using Larn.Game.Core;
using Larn.Game.Data.Records;
using Larn.Game.Story;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards.Details;

/// <summary>The movie and the photo that belong to a card; absent where it has none. 44 high.</summary>
internal sealed class RewardButtons : Row
{
    private readonly UnitMaster card;
    private readonly ERewards rewards;
    private readonly Badge badge = new();

    public RewardButtons(UnitMaster card, ERewards rewards)
    {
        (this.card, this.rewards) = (card, rewards);
        Spacing = 16;
        // A movie needs a row in its table, while a photo needs only an id other than 0.
        if (Tables.RewardMovieMaster.Search(card.RewardMovie) is { } movie)
            Offer(Texts[$"Movie{movie.MovieType}"], Icon.Film, EResourceType.RewardMovie, movie.Id);
        if (card.RewardImage != 0) Offer(Texts["RewardPhoto"], Icon.Photo, EResourceType.RewardImage, card.RewardImage);
        RefreshBadge();
    }

    private void Offer(string text, Icon icon, EResourceType kind, int id)
    {
        var button = Add(new Button(text, ButtonKind.Secondary, icon) { Size = new(157, 44), Clicked = () => Press(kind, id) });
        // The buttons share one badge, and the first to be added takes it: the movie's if there is
        // one, else the photo's.
        if (badge.Parent == null) button.Add(badge).Around(140, 0);
    }

    private async void Press(EResourceType kind, int id)
    {
        // The refusals come first, so that neither question nor download follows them. The
        // question itself depends on whether the file is already here.
        if (rewards == ERewards.NotHere) await Dialogs.Tell("CardPhotoMovieCannotPlay");
        else if (rewards == ERewards.NotOwned) await Dialogs.Tell("CardPhotoMovieNoPossession");
        else if (await Dialogs.Ask(Downloads.Has(kind, id) ? "CardPhotoMoviePlayCheck" : "CardPhotoMovieDLCheck")) await Play(kind, id);
    }

    private async Task Play(EResourceType kind, int id)
    {
        var path = "";
        try { await Waiting.ShowProgress(async progress => path = await Downloads.Get(kind, id, progress)).GuardAllInput(); }
        catch (Exception error)
        {
            Log.Warn(error.Message);
            await Dialogs.Tell("DownloadMiss");
            return;
        }
        // Reached only after a successful download, so a failed one leaves the badge lit.
        // Forgetting comes before the refresh, which reads the same memory.
        Memory.Of<NewGoodsMemory>().ForgetReward(kind, id);
        RefreshBadge();
        BottomBar.UpdateNewBadgeMenuScene();
        await SpecialMovie.Play(path);
    }

    private void RefreshBadge() => badge.Active = rewards != ERewards.NotHere && Memory.Of<NewGoodsMemory>().HasRewardOf(card);
}
