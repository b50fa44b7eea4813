/*
 * Shows how a download is going: a bar and a percentage for the file under way, and a count of
 * finished files beside them. SetCount and SetData change separate parts, so the caller has to
 * move both, the count between files and the amount as a file arrives.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Download;

/// <summary>How far the file on its way has come, and how many have arrived.</summary>
public sealed class DownloadProgress : Node
{
    private readonly Progress bar = new(height: 16, isDark: true);
    private readonly Label percent = new("", Skin.OnPicture(28)) { Align = TextAlign.Right };
    private readonly Label count = new("", Skin.OnPicture(20)) { Align = TextAlign.Right };

    public DownloadProgress()
    {
        Size = new(896, 80);
        Content =
        [
            new Glass(Skin.SmallPanelRadius).Fill(),
            new Label(Texts["DownloadingData"], Skin.OnPicture(20)).At(32, 12, 480, 32),
            count.At(600, 12, 144, 32),
            percent.At(744, 10, 120, 36),
            bar.At(32, 50, 832, 16),
        ];
    }

    public void SetCount(int done, int total) => count.Text = $"({done:N0}/{total:N0})";

    /// <summary>From 0 to 1.</summary>
    public void SetData(float progress)
    {
        bar.Amount = progress;
        // The cast cuts the fraction off instead of rounding, so 0.999 reads 99%.
        percent.Text = $"{(int)(progress * 100)}%";
    }
}
