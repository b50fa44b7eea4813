/*
 * Feeds a list of pictures to the base carousel, which fills its few reused pages by index.
 */
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Lists;

public sealed class PictureCarousel(float width, float height) : Carousel<Image>(width, height)
{
    private IReadOnlyList<Picture> pictures = [];

    public void SetPictures(IReadOnlyList<Picture> shown)
    {
        // Set first, since Show already fills pages from it.
        pictures = shown;
        Show(shown.Count);
    }

    protected override Image CreatePage() => new();
    protected override void FillPage(Image page, int index) => page.Picture = pictures[index];
}
