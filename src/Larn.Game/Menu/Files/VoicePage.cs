/*
 * Shows how many members' voices are on the device and fetches the missing ones in one go. Refresh
 * works out the count, the bar and the weight; the owner calls it when the page is to be shown, as
 * the constructor leaves them empty. The button starts Load, which asks first, fetches member by
 * member, then refreshes and tells the owner through changed.
 */
using Larn.Game.MusicSelect;
using Larn.Game.Net;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Menu.Files;

/// <summary>All members' voices, to be fetched at once.</summary>
internal sealed class VoicePage : Node
{
    private const float Column = 560;

    private readonly Label count = new("", Skin.Headline) { Align = TextAlign.Centre }, weight = new("", Skin.Small.In(Skin.Mist)) { Align = TextAlign.Centre };
    private readonly Progress part = new();
    private readonly Action changed;

    /// <param name="changed">There is more on this device now.</param>
    public VoicePage(Action changed)
    {
        this.changed = changed;
        Content =
        [
            new Node
            {
                Size = new(Column, 424),
                Content =
                [
                    new IconDisc(Icon.Mic, Skin.Rose, 88).Around(Column / 2, 52),
                    new Label(Texts["VoicesHere"], Skin.Strong.In(Skin.Mist)) { Align = TextAlign.Centre }.At(0, 112, Column, 28),
                    count.At(0, 142, Column, 52), part.At(80, 204, Column - 160, 16), weight.At(0, 228, Column, 28),
                    new Label(Texts["VoicesAbout"], Skin.Body) { Align = TextAlign.Centre, Wraps = true }.At(0, 272, Column, 64),
                    new Button(Texts["VoicesLoad"]) { Clicked = Load }.At((Column - 344) / 2, 360, 344, 64),
                ],
            },
        ];
    }

    /// <summary>
    /// Filters the master table into a new array at each use, leaving out members whose VoteFlag is
    /// 1.
    /// </summary>
    private static GirlMaster[] Members => [.. Tables.GirlMaster.Masters.Where(static girl => girl.VoteFlag != 1)];

    public void Refresh()
    {
        var (all, here) = (Members, Members.Count(IsHere));
        count.Text = $"{here} / {all.Length}";
        // The cast makes this a division of fractions: 3 of 12 gives 0.25, where whole numbers
        // would give 0. Max keeps an empty table from dividing by zero.
        part.Amount = (float)here / Math.Max(1, all.Length);
        // The weight of all voices, those already here included, summed as long so that it doesn't
        // overflow an int.
        weight.Text = FileRow.Weight(all.Sum(static girl => (long)GameDownloads.SizeOf(EResourceType.Voice, girl.Id)));
    }

    private static bool IsHere(GirlMaster girl) => Downloads.Has(EResourceType.Voice, girl.Id);

    private async void Load()
    {
        // Only what is missing gets loaded, so a second try after a broken one goes on where the
        // first stopped.
        GirlMaster[] missing = [.. Members.Where(static girl => !IsHere(girl))];
        if (missing.Length == 0)
        {
            await Dialogs.Tell("LoadedAllVoice");
            return;
        }
        if (!await Dialogs.Ask("LoadAllVoice")) return;
        var isDone = await Fetching.Try(progress => Load(missing, progress));
        // Done after a failure too, because some members may have arrived before it; only the
        // closing message needs full success.
        Refresh();
        changed();
        if (isDone) await Dialogs.Tell("MVDateDownloadEnd");
    }

    private static async Task Load(GirlMaster[] members, IProgress<float> progress)
    {
        // One member after another, with progress counted in members and not in bytes. The index
        // starts at 0, hence the 1 added: the first of four reports 0.25, the last 1.
        foreach (var (i, girl) in members.Index())
        {
            await Voices.Load(girl.Id);
            progress.Report((i + 1f) / members.Length);
        }
    }
}
