namespace Larn.Platform.Streams;

public static class StreamExtensions
{
    /// <summary>Ties a subscription to the life of a node.</summary>
    public static T AddTo<T>(this T subscription, Node node) where T : IDisposable => node.Own(subscription);
}
