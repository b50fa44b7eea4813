using Larn.Game.Gacha.Show;
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Protocol.Masters;
using static Larn.Game.Ui.Bars.StatusBar;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha;

/// <summary>The gachas at the left; of the chosen one the cards to hope for, and the buttons that draw.</summary>
internal sealed class GachaScreen : Screen
{
    private const float TabsTop = 104, TabGap = 12;

    private readonly GachaLineUp lineUp;
    private readonly Node tabs = new(), place = new();
    private GachaMaster? current;
    private bool isDrawing;

    /// <param name="wanted">Opens first, if it can be drawn from.</param>
    public GachaScreen(GachaLineUp lineUp, GachaMaster? wanted)
    {
        this.lineUp = lineUp;
        Content = [tabs.Fill(), place.Fill()];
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
