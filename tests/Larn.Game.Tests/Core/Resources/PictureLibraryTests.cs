/*
 * Checks how Pictures fetches bundles, cuts icons from an atlas and replaces what is missing. A
 * local server answers from the files dictionary and records each path in calls. Publish puts a
 * bundle and its catalogue there and has the catalogue loaded anew, so it must come before the
 * pictures of that bundle are asked for.
 */
using System.Collections.Concurrent;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Larn.Game.Core.Resources;
using Larn.Game.Tests.Net;
using SkiaSharp;

namespace Larn.Game.Tests.Core.Resources;

public sealed class PictureLibraryTests : IDisposable
{
    private const string Card = "card/0000123/card_0000123";

    private readonly TestGame loop = new();
    /// <summary>
    /// Concurrent, like calls, because the server may answer on another thread than the test.
    /// </summary>
    private readonly ConcurrentDictionary<string, byte[]> files = new();
    private readonly ConcurrentQueue<string> calls = new();
    private readonly TestServer server;

    public PictureLibraryTests()
    {
        // A path without a file gets null instead of a reply.
        server = new()
        {
            Answer = (path, _, _) =>
            {
                calls.Enqueue(path);
                return Task.FromResult(files.TryGetValue(path, out var file) ? TestServer.Reply(file) : null);
            },
        };
        Servers.Domain = server.Address;
    }

    public void Dispose()
    {
        server.Dispose();
        loop.Dispose();
    }

    /// <summary>
    /// Two pictures asked for at once share one download of their bundle. After the picture is
    /// unloaded and the bundle published with other content, the next request downloads it again,
    /// and width 4 proves that the new picture came.
    /// </summary>
    [Fact]
    public void ABundleComesOnceUntilItChanges()
    {
        Publish(Card, ("card_m.png", Png(3)), ("icon.png", Png(1)));
        var (icon, middle) = (Pictures.GetCardIcon(123, EResourceGroup.None), Pictures.GetCard(123, "m", EResourceGroup.None));
        Assert.Equal((1, 3), (Get(icon).Image.Width, Get(middle).Image.Width));
        Assert.Single(calls, $"/resource/{Card}");

        Pictures.Unload(Get(middle));
        Publish(Card, ("card_m.png", Png(4)));
        Assert.Equal(4, Get(Pictures.GetCard(123, "m", EResourceGroup.None)).Image.Width);
        Assert.Equal(2, calls.Count(path => path == $"/resource/{Card}"));
    }

    /// <summary>
    /// The JSON gives left, top, width and height within the atlas, under a name with the id padded
    /// to five digits. Item 8 has no entry and gets an empty picture.
    /// </summary>
    [Fact]
    public void IconsComeFromOneAtlas()
    {
        var places = Encoding.UTF8.GetBytes("""{"item_icon_00007":[1,2,3,4]}""");
        Publish("icon/item_icon", ("item_icon_Comp.png", Png(8)), ("item_icon_Comp.json", places));
        Assert.Equal(SKRect.Create(1, 2, 3, 4), Get(Pictures.GetItem(7, EResourceGroup.None)).Part);
        Assert.Equal("empty_card_bg", Get(Pictures.GetItem(8, EResourceGroup.None)).Name);
    }

    /// <summary>
    /// Card data that cannot be read and a member without a bundle both give a named substitute. A
    /// missing event atlas throws instead.
    /// </summary>
    [Fact]
    public void AMissingPictureIsReplacedButAMissingAtlasIsNot()
    {
        Publish(Card, ("icon.png", "no picture"u8.ToArray()));
        Assert.Equal("empty_unit_bg", Get(Pictures.GetCardIcon(123, EResourceGroup.None)).Name);
        Assert.Equal("default_girl", Get(Pictures.GetMember(12, 3, 1, EResourceGroup.None)).Name);
        Assert.Throws<FileNotFoundException>(() => Get(Pictures.GetOfEvent(EEventPicture.Logo, 1, EResourceGroup.None)));
    }

    private T Get<T>(Task<T> loading) => loop.Run(loading);

    /// <summary>
    /// The catalogue is rewritten with this one bundle and the first 16 hex digits of its SHA-256,
    /// so new content means a new line. An earlier bundle is no longer listed.
    /// </summary>
    private void Publish(string bundle, params (string Name, byte[] Data)[] entries)
    {
        var file = new MemoryStream();
        // The archive must be closed before the bytes are read, since its directory is written on
        // closing.
        using (var zip = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (name, data) in entries)
            {
                using var entry = zip.CreateEntry(name, CompressionLevel.NoCompression).Open();
                entry.Write(data);
            }
        }
        files[$"/resource/{bundle}"] = file.ToArray();
        files["/resource/bundles.txt"] = Encoding.UTF8.GetBytes($"{bundle} {Convert.ToHexStringLower(SHA256.HashData(file.ToArray()))[..16]}\n");
        loop.Run(Pictures.LoadCatalogue());
    }

    /// <summary>
    /// The width serves as the picture's mark, by which the tests tell pictures apart.
    /// </summary>
    private static byte[] Png(int width)
    {
        using var picture = new SKBitmap(width, 1);
        return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
