/*
 * Checks that what is left is the most less what was taken, kept between 0 and 99, where a most of
 * 0 sets no limit.
 */
using Larn.Protocol.Goods;

namespace Larn.Protocol.Tests.Goods;

public class OfferTermsTests
{
    [Theory]
    [InlineData(3, 1, 2)]
    [InlineData(3, 4, 0)]
    [InlineData(150, 0, 99)]
    [InlineData(0, 500, 99)]
    public void SoManyCanStillBeTaken(int most, int taken, int left) => Assert.Equal(left, OfferTerms.Left(most, taken));
}
