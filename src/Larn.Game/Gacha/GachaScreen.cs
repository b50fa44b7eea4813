using System.Diagnostics.CodeAnalysis;
using Larn.Game.Core;
using Larn.Game.Gacha.Show;
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Protocol;
using Larn.Protocol.Masters;
using static Larn.Game.Ui.Bars.StatusBar;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.GetGachaStatusResponse;

namespace Larn.Game.Gacha;

/// <summary>The gachas at the left; of the chosen one the cards to hope for, and the buttons that draw.</summary>
internal sealed class GachaScreen : Screen
{
    private const float TabsTop = 104, TabGap = 12;

    private readonly GachaDataDetail[] states;
    private readonly Node tabs = new(), place = new();
    private readonly Alarm change;
    private GachaLineUp lineUp;
    private GachaMaster? current;
    private bool isDrawing;

    /// <param name="wanted">Opens first, if it can be drawn from.</param>
    public GachaScreen(GachaDataDetail[] states, GachaMaster? wanted)
    {
        this.states = states;
        change = new Alarm(() => ShowLineUp(current));
        Content = [tabs.Fill(), place.Fill(), change];
        ShowLineUp(wanted);
    }

    /// <summary>Gachas open and close, and at midnight the draws of the day begin anew, for a player who is looking on as well.</summary>
    [MemberNotNull(nameof(lineUp))]
    private void ShowLineUp(GachaMaster? wanted)
    {
        var (now, gachas) = (Clock.Now, Tables.GachaMaster.Masters);
        lineUp = new(gachas, states, now);
        change.SetToNextOf([JapanTime.NextDay(now), .. gachas.SelectMany(static gacha => (long[])[gacha.StartDate, gacha.EndDate])]);
        current = null;
        var all = lineUp.Others.Concat(lineUp.Groups);
        var first = wanted != null && all.Contains(wanted) ? wanted : all.FirstOrDefault();
        if (first != null) ShowSide(first);
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.ShowUI(EStatusBarKind.CurrentPlace, hasMoney: true);
        TopBar.SetCurrentPlace("GachaScreen");
    }

    // ---- tabs

    private void ShowSide(GachaMaster first)
    {
        var isGroups = first.GachaType == EGachaType.Premium;
        var (shown, others) = isGroups ? (lineUp.Groups, lineUp.Others) : (lineUp.Others, lineUp.Groups);
        tabs.DestroyChildren();
        var top = TabsTop;
        foreach (var gacha in shown)
        {
            var tab = tabs.Add(new GachaTab(gacha, isLow: shown.Count > 4) { Clicked = () => Show(gacha) });
            tab.At(Skin.Margin, top);
            top += tab.Height + TabGap;
        }
        if (others.Count > 0) tabs.Add(new SideBanner(isGroups) { Clicked = () => ShowSide(others[0]) }).At(Skin.Margin, top + 4);
        Show(first);
    }

    private void Show(GachaMaster gacha)
    {
        if (gacha == current) return;
        // The mark of the tab that is being opened stays until the next one is.
        foreach (var tab in tabs.All<GachaTab>()) tab.Show(isChosen: tab.Gacha == gacha);
        current = gacha;
        Memory.Of<GachaMemory>().See(gacha);
        place.DestroyChildren();
        place.Add(new GachaPanel(gacha, lineUp)
        {
            DrawAsked = play => Draw(new(gacha, play, Player)),
            TradeAsked = () => Trade(gacha),
        });
    }

    // ---- draws

    private async void Draw(DrawOffer offer)
    {
        if (isDrawing) return;
        isDrawing = true;
        try
        {
            if (await Draws.Ask(offer) is { } drawn) DrawScene.Open(drawn);
        }
        finally { isDrawing = false; }
    }

    private async void Trade(GachaMaster gacha)
    {
        if (await ExchangeDialog.Ask(gacha) is { } got) DrawScene.Open(got);
    }
}
