/*
 * Checks that Replacement.Insist repeats a refused action if mayBeHeld is set, here succeeding on
 * the third try after two refusals, and otherwise lets the first UnauthorizedAccessException
 * through.
 */
using Larn.Platform.Files;

namespace Larn.Platform.Tests.Files;

public sealed class ReplacementTests
{
    [Theory]
    [InlineData(true, 2, 3)]
    [InlineData(false, 2, 1)]
    public void AFileThatIsHeldForAMomentIsTriedAgain(bool mayBeHeld, int refusals, int tries)
    {
        var made = 0;
        var error = Record.Exception(() => Replacement.Insist(Try, mayBeHeld));
        Assert.Equal((tries, !mayBeHeld), (made, error is UnauthorizedAccessException));

        void Try()
        {
            if (++made <= refusals) throw new UnauthorizedAccessException();
        }
    }
}
