/*
 * Checks the leaderboard record DataTop: its place and the change since it was last shown, the
 * events it raises, and what survives a restart. A Career supplies the player with a single
 * leaderboard row called top, and 100 gold that serves as its score.
 */
using Xunit;

namespace Varnok.Tests.Records;

public sealed class TopTests : IDisposable
{
    private readonly Career _career = new Career(() => [new ReferenceTops { items = [new() { id = "top" }] }]).Start();

    /// <summary>
    /// Looks the record up on each use, so after a restart the tests see the newly loaded one and
    /// not the old object.
    /// </summary>
    private DataTop Top => _career.Record<DataTop>(ReferenceType.Tops, "top");

    public void Dispose() => _career.Dispose();

    [Fact]
    public void AClimbIsWhatHasChangedSinceThePlaceWasShown()
    {
        Assert.Equal((-1, 0), (Top.Place, Top.Delta));
        Top.LastPlace = 9;
        var me = (DataMember)Top.Members.Create(new JsonMap
        {
            ["id"] = "p42", ["refId"] = "", ["type"] = 11L, ["nick"] = "Ann", ["score"] = 5.0, ["isMe"] = true, ["place"] = 4L, ["isDead"] = false,
        })!;
        Top.Members.Add(me);
        // The place is that of the member marked isMe. Delta is the place minus the last one
        // shown, 4 - 9 = -5, so a climb is negative.
        Assert.Equal((4, -5, "p42", "p42"), (Top.Place, Top.Delta, me.Id, me.PlayerId));
        Top.SaveLastPlace();
        Assert.Equal((4, 0), (Top.LastPlace, Top.Delta));
        Top.Enter();
        _career.Restart();
        // The shown place and the entry are saved, but the members are not: the list is empty
        // after a restart.
        Assert.Equal((4, -1, true, 0), (Top.LastPlace, Top.RewardedVersion, Top.Entered, Top.Members.Items.Count));
    }

    [Fact]
    public void GoldAndMembersChangeTheLeaderboard()
    {
        var changes = 0;
        Top.OnChangedItem += () => changes++;
        _career.Player.Resource("resources.gold").Increment(50);
        Assert.Equal((1, 150), (changes, Top.Score));
        Top.Members.Send();
        Assert.Equal(2, changes);
        Top.Members = new DataMembers();
        Top.Members.Send();
        // The record has to follow the new member list. One change is expected for the replacement
        // and the Send together.
        Assert.Equal(3, changes);
    }

    [Fact]
    public void ALeaderboardThatOpensDuringTheGameFollowsItsScoreAtOnce()
    {
        var table = (ReferenceTops)_career.Player.Tables[ReferenceType.Tops];
        table.Update(new ReferenceTop { id = "late" }.Serialize());
        // The row is added while the game runs, and its record must listen to gold without a
        // restart. A count of 1 also rules out listening twice.
        var late = _career.Payer.GetDatas<DataTops>(ReferenceType.Tops)!.Add("late")!;
        var changes = 0;
        late.OnChangedItem += () => changes++;
        _career.Player.Resource("resources.gold").Increment(50);
        Assert.Equal(1, changes);
    }
}
