/*
 * Checks for each listed game that a language set while it runs is still the current one after a
 * restart of the same host, and that the host has gathered no errors.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class ChosenLanguageTests
{
    [Theory]
    [InlineData("aim")]
    [InlineData("arena")]
    [InlineData("blocks")]
    [InlineData("brain")]
    [InlineData("crops")]
    [InlineData("crossing")]
    [InlineData("driving")]
    [InlineData("drumbel")]
    [InlineData("epoch")]
    [InlineData("hopper")]
    [InlineData("maze")]
    [InlineData("merge")]
    [InlineData("range")]
    [InlineData("shooter")]
    public void EveryGameKeepsIt(string game)
    {
        using var host = new HeadlessHost(game);
        host.Run(2);
        ExtensionsBase.Instance<ILocalization>(StaticType.Localization)!.SetSystemLanguage(Language.German);
        host.Restart();
        host.Run(2);
        // Looks the service up anew, so the check doesn't rest on an instance from before the
        // restart.
        Assert.Equal(Language.German, ExtensionsBase.Instance<ILocalization>(StaticType.Localization)!.CurrentLanguage);
        Assert.Empty(host.Errors);
    }
}
