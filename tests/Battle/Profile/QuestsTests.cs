/*
 * Checks how QuestsController sorts its quests into available, followed and completed ones.
 */
using Varnok.Engine;
using Varnok.QUESTS;
using Xunit;

namespace Varnok.Tests.Profiles;

public sealed class QuestsTests
{
    [Fact]
    public void TheDiaryKnowsWhatIsFollowedAndWhatIsDone()
    {
        using var host = new HeadlessHost();
        // The id 7 is there twice on purpose: the lists may show it once, and the host must report
        // one error.
        var quests = new SceneObject("quests").AddComponent<QuestsController>(static made => made.quests = [new Quest { id = 4 }, new Quest { id = 7 }, new Quest { id = 7 }]);
        int[] Ids(List<Quest> list) => [.. list.Select(static quest => quest.ID)];

        // Each call turns following on or off: 7 stays followed, 4 is dropped again by its second
        // call, and the unknown 99 changes nothing.
        quests.Swith(7);
        quests.Swith(4);
        quests.Swith(4);
        quests.Swith(99);
        Assert.Equal([7, 4], Ids(quests.GetAvailable()));
        Assert.Equal([7], Ids(quests.GetCurrent()));

        quests.Complete(7);
        Assert.Equal([4], Ids(quests.GetAvailable()));
        Assert.Empty(quests.GetCurrent());
        Assert.Equal([7], Ids(quests.GetCompleted()));
        Assert.Contains("There are two quests 7", Assert.Single(host.Errors));
    }
}
