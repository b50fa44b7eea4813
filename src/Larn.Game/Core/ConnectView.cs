using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Core;

/// <summary>Says that the game waits for the server: a small sign, or a bar for a download. The sign shows while it is wanted and not forced off.</summary>
public sealed class ConnectView : SingletonBehaviour<ConnectView>
{
    private readonly Glass sign, panel;
    private readonly Label percent = new("0%", Skin.OnRose(28)) { Align = TextAlign.Right, Anchor = Anchors.TopRight, Position = new(-100, -34), Size = new(140, 40) };
    private readonly Painted bar = new(new Plain(Skin.Rose, 7)) { FillAmount = 0 };
    private bool isVisible, isFourceDeactive;

    public ConnectView()
    {
        Fill();
        Touchable = false;
        Content =
        [
            sign = new Glass(26)
            {
                Anchor = Anchors.BottomRight, Pivot = Anchors.BottomRight, Position = new(-Skin.Margin, Skin.Margin), Size = new(156, 52), Active = false,
                Content = [new BusyDots { Position = new(-42, 0) }, new Label("通信中", Skin.OnRose(20)) { Position = new(26, 1), Size = new(64, 40) }],
            },
            panel = new Glass(Skin.SmallPanelRadius)
            {
                Size = new(560, 112), Position = new(0, -220), Active = false,
                Content =
                [
                    new Label("ダウンロード中", Skin.OnRose(20)) { Anchor = Anchors.TopLeft, Position = new(152, -34), Size = new(240, 40) },
                    percent,
                    new Painted(new Plain(Skin.White.Fade(0.18f), 7)) { Position = new(0, -22), Size = new(496, 14), Content = [bar.Fill()] },
                ],
            },
        ];
    }

    public void SetVisibleLoading(bool isWanted)
    {
        isVisible = isWanted;
        var isShown = isVisible && !isFourceDeactive;
        if (isShown == sign.Active) return;
        sign.Active = isShown;
        // Hardly seen when the wait is over at once.
        sign.Alpha = 0;
        sign.FadeTo(1, Skin.InSeconds);
    }

    /// <summary>While a dialog about the connection is open.</summary>
    public void SetFourceDeactive(bool isForced)
    {
        isFourceDeactive = isForced;
        SetVisibleLoading(isVisible);
    }

    public void SetVisibleData(bool isWanted) => panel.Active = isWanted;

    /// <summary>Progress of the download, from 0 to 1.</summary>
    public void SetData(float progress)
    {
        bar.FillAmount = progress;
        percent.Text = $"{(int)(progress * 100)}%";
    }
}
