using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Match;

public sealed class SkirmishTests
{
    [Fact]
    public void AMatchCanBePlayedAgain()
    {
        using var range = new HeadlessHost("range");
        range.Run(2);
        ExtensionsBase.Reaction(StaticType.SceneManager, Message.LoadLevelRequest, "skirmish", true);
        range.Run(2);
        var rules = ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!.Processor!;
        (rules.waitTime, rules.gameTime) = (1, 4);
        for (var i = 0; i < 2; i++)
        {
            ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, Page.Battle);
            range.Run(1);
            Assert.True(VelmoreBase.GameManager!.Current is { IsMine: true }, $"visit {i}: nobody to play with");
            range.Run(25);
            Assert.Equal(Page.Base, VelmoreBase.UI!.CurrentPage);
            Assert.Empty(range.World.FindAll<LocalSync>());
        }

        Assert.Empty(range.Errors);
    }
}
