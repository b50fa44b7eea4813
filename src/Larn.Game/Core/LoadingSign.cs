using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Core;

/// <summary>
/// Says that the game waits for the server: a small sign, or a bar for a download. It shows while anybody wants it and nobody
/// forbids it.
/// </summary>
public sealed class LoadingSign : Node
{
    private readonly Glass sign, panel;
    private readonly Label percent = new("0%", Skin.OnRose(28))
    {
        Align = TextAlign.Right, Anchor = Anchors.TopRight, Position = new(-100, -34), Size = new(140, 40),
    };
    private readonly Painted bar = new(new Plain(Skin.Rose, 7)) { FillAmount = 0 };
    private int wanted, wantedBars, forbidden;

    public LoadingSign()
    {
        Fill();
        Touchable = false;
        Content =
        [
            sign = new Glass(26)
            {
                Anchor = Anchors.BottomRight, Pivot = Anchors.BottomRight, Position = new(-Skin.Margin, Skin.Margin),
                Size = new(156, 52), Active = false,
                Content =
                [
                    new BusyDots { Position = new(-42, 0) },
                    new Label(Texts["Loading"], Skin.OnRose(20)) { Position = new(26, 1), Size = new(64, 40) },
                ],
            },
            panel = new Glass(Skin.SmallPanelRadius)
            {
                Size = new(560, 112), Position = new(0, -220), Active = false,
                Content =
                [
                    new Label(Texts["Downloading"], Skin.OnRose(20)) { Anchor = Anchors.TopLeft, Position = new(152, -34), Size = new(240, 40) },
                    percent,
                    new Painted(new Plain(Skin.White.Fade(0.18f), 7)) { Position = new(0, -22), Size = new(496, 14), Content = [bar.Fill()] },
                ],
            },
        ];
    }

    /// <summary>Until the result is disposed of, from so many seconds on.</summary>
    public IDisposable Show(double delay = 0)
    {
        var isDue = false;
        var timer = delay > 0 ? Observable.Timer(TimeSpan.FromSeconds(delay)).Subscribe(_ => Begin()) : Disposable.Empty;
        if (delay <= 0) Begin();
        return Disposable.Create(() =>
        {
            timer.Dispose();
            if (isDue) Change(ref wanted, -1);
        });

        void Begin()
        {
            isDue = true;
            Change(ref wanted, 1);
        }
    }

    public IDisposable ShowBar()
    {
        SetData(0);
        Change(ref wantedBars, 1);
        return Disposable.Create(() => Change(ref wantedBars, -1));
    }

    /// <summary>While a dialog about the connection is open.</summary>
    public IDisposable Forbid()
    {
        Change(ref forbidden, 1);
        return Disposable.Create(() => Change(ref forbidden, -1));
    }

    /// <summary>Progress of the download, from 0 to 1.</summary>
    public void SetData(float progress)
    {
        bar.FillAmount = progress;
        percent.Text = $"{(int)(progress * 100)}%";
    }

    private void Change(ref int count, int by)
    {
        count += by;
        panel.Active = wantedBars > 0;
        var isShown = wanted > 0 && forbidden == 0;
        if (isShown == sign.Active) return;
        sign.Active = isShown;
        // Hardly seen when the wait is over at once.
        sign.Alpha = 0;
        sign.FadeTo(1, Skin.InSeconds);
    }
}
