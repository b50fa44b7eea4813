namespace Larn.Platform;

/// <summary>Opens pages in the system's browser: absolute http and https addresses only, handed over as data.</summary>
public sealed class Browser
{
    internal Func<string, bool> Opener { get; set; } = static _ => false;

    public bool Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps))
            return Opener(uri.AbsoluteUri);
        Log.Warn("Refused to open an address that is no web page.");
        return false;
    }
}
