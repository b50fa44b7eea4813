/*
 * Fetches a page, has PageReader read it into blocks and lets PageView turn them into nodes
 * through Make. LoadUrl and tapped links both end in Load, which sets the address that links and
 * pictures are resolved against and that decides what counts as the own server. Pages and pictures
 * share Fetch, whose requests end with the view.
 */
using System.Globalization;
using Larn.Game.Data;
using Larn.Game.Net;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Platform.Views.Pages;
using SkiaSharp;

namespace Larn.Game.Ui.Dialog;

/// <summary>Shows pages of the game's own web server. A link that leads elsewhere asks first and then opens the system's browser.</summary>
public sealed class WebView : Node
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);
    private const string Failure = "<h2>{0}</h2><p>{1}</p>";

    private readonly CancellationTokenSource life = new();
    private readonly PageView page;
    private Uri? address;

    public WebView()
    {
        page = new PageView(Make);
        var bar = new ScrollBar(page)
        {
            AnchorMin = Anchors.BottomRight, AnchorMax = Anchors.TopRight, Pivot = Anchors.Right,
        };
        Content = [page.Fill(right: Skin.Margin), bar];
    }

    public void LoadUrl(string url) => _ = Load(new Uri(url));

    private async Task Load(Uri next)
    {
        // Set before the wait, because it also marks the newest request: when a second page is
        // asked for while the first is still loading, the first no longer matches below and is
        // dropped, in whatever order the answers arrive.
        address = next;
        var text = await Fetch(next, static (answer, cancel) => answer.ReadAsStringAsync(cancel))
            ?? string.Format(CultureInfo.InvariantCulture, Failure, Texts["PageMissing"], Texts.Of("PageMissing", TextTable.Body));
        if (!IsDestroyed && address == next) page.Show(PageReader.Read(text));
    }

    /// <summary>
    /// Gives null for an unsuccessful status and for a transport failure, so callers need no catch
    /// for these; other exceptions pass through. The limit covers reading the content too and ends
    /// at whichever comes first, the time or the end of the view.
    /// </summary>
    private async Task<T?> Fetch<T>(Uri from, Func<HttpContent, CancellationToken, Task<T>> read) where T : class
    {
        using var busy = Stage.Busy();
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(life.Token);
        limit.CancelAfter(Patience);
        try
        {
            using var answer = await Http.Client.GetAsync(from, limit.Token);
            return answer.IsSuccessStatusCode ? await read(answer.Content, limit.Token) : null;
        }
        catch (Exception error) when (Http.IsTransportFailure(error))
        {
            return null;
        }
    }

    private Node Make(PageBlock block, float width) => block.Kind switch
    {
        PageBlockKind.Title => Line(block.Text, Skin.Title, width),
        PageBlockKind.Heading => new Node { Size = new(width, 34), Content = [new Heading(block.Text).At(0, 12)] },
        PageBlockKind.Item => Line("・" + block.Text, Skin.Body, width),
        PageBlockKind.Link => Link(block, width),
        PageBlockKind.Picture => Picture(block, width),
        _ => Line(block.Text, Skin.Body, width),
    };

    private static Label Line(string text, TextStyle style, float width)
    {
        // The width is fixed and the height open, so the label must exist before its wrapped
        // height can be measured.
        var label = new Label(text, style) { Wraps = true, Size = new(width, 0) };
        label.Height = label.TextSize.Y;
        return label;
    }

    private Node Link(PageBlock block, float width)
    {
        var label = Line(block.Text, Skin.Strong.In(Skin.RoseInk), width - 28);
        // The link is only as wide as its text: a label 100 wide gives 136, with 28 on the left
        // for the icon and 8 on the right.
        return new PageLink
        {
            Size = new(label.TextSize.X + 36, label.Height + 8),
            Content = [new IconView(Icon.Next, 16, Skin.Rose).Around(10, label.Height / 2 + 4), label.At(28, 4)],
            Clicked = () => Follow(block.Target),
        };
    }

    private Node Picture(PageBlock block, float width)
    {
        // Takes no height until the picture has arrived, and keeps none if it fails to load.
        // Pictures from other servers are not requested.
        var picture = new Image { Size = new(width, 0), Clip = true, ClipRadius = Skin.TileRadius };
        if (Resolve(block.Target) is { } from && IsOurs(from)) _ = Load(picture, from, width);
        return picture;
    }

    private async Task Load(Image image, Uri from, float width)
    {
        var picture = await Fetch(from, static async (answer, cancel) => SKImage.FromEncodedData(await answer.ReadAsByteArrayAsync(cancel)));
        // Null stands for a failed fetch as well as for data that Skia can't decode. The image
        // itself may have gone during the wait, for instance with its page.
        if (picture == null || image.IsDestroyed) return;
        image.Own(picture);
        image.Picture = new(picture);
        // Shrinks but never enlarges: in a width of 400, a picture of 800 by 600 becomes 400 by
        // 300, and one of 200 by 100 stays as it is.
        var scale = Math.Min(1, width / picture.Width);
        image.Size = new(picture.Width * scale, picture.Height * scale);
    }

    private void Follow(string target)
    {
        if (Resolve(target) is not { } next) return;
        if (IsOurs(next)) _ = Load(next);
        else WebPage.Visit(next.AbsoluteUri);
    }

    /// <summary>
    /// A relative target is completed from the current page: "c" on "/a/b" leads to "/a/c". Other
    /// schemes, such as mailto, give null, and a tap on such a link does nothing.
    /// </summary>
    private Uri? Resolve(string target) =>
        Uri.TryCreate(address, target, out var found) && (found.Scheme == Uri.UriSchemeHttp || found.Scheme == Uri.UriSchemeHttps) ? found : null;

    /// <summary>
    /// Authority includes a port that isn't the scheme's default, so the same host on another port
    /// is elsewhere, as is http beside https. The address is set by then, since blocks are made
    /// only after a Load.
    /// </summary>
    private bool IsOurs(Uri found) => found.Authority == address!.Authority && found.Scheme == address.Scheme;

    protected override void OnDestroyed() => life.Cancel();

    private sealed class PageLink : Pressable;
}
