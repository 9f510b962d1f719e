/*
 * Pins down the figures UTResolutionParams gives for a screen taller than the one designed for.
 */
using UTTools;
using Xunit;

namespace Varnok.Tests.Contracts;

public sealed class ResolutionTests
{
    [Fact]
    public void ATallScreenIsClampedAtItsSides()
    {
        var tall = new UTResolutionParams(new(1080, 2340), new(1080, 1920), null);
        // 1080 × 2340 / 1920 is 1316.25, cut to 1316; 1080 − 1316 is −236.
        Assert.Equal((1316, true, false, -236, 1920, 1920), (tall.proportionalWidth, tall.clampedX, tall.clampedY, tall.difference, tall.expectedHeight, tall.fitInHeight));
        // −236 / 1316 is −0.17933, and 1080 times that is −193.68; 1920 / 2340 is 0.82051.
        Assert.Equal((-0.17933, -193.68, 0.82051), (Math.Round(tall.differencePercent, 5), Math.Round(tall.correctionX, 2), Math.Round(tall.fitInHeightPercent, 5)));
    }
}
