/*
 * Shows that the first outcome given to a Kept, value or failure, is the only one: it ends the
 * stream, is replayed to later subscribers, and a Set after it changes nothing.
 */
using Larn.Platform.Streams;
using R3;

namespace Larn.Platform.Tests.Streams;

public class KeptTests
{
    [Fact]
    public async Task EarlyAndLateSubscribersGetTheOneResult()
    {
        var kept = new Kept<int>();
        var early = kept.ToArrayAsync();
        kept.Set(1);
        kept.Set(2);

        Assert.Equal(1, Assert.Single(await early));
        Assert.Equal(1, Assert.Single(await kept.ToArrayAsync()));
    }

    [Fact]
    public async Task AFailureIsKeptToo()
    {
        var kept = new Kept<int>();
        kept.Fail(new InvalidDataException());
        kept.Set(1);

        await Assert.ThrowsAsync<InvalidDataException>(() => kept.FirstAsync());
    }
}
