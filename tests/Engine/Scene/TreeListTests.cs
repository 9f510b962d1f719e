/*
 * Tests the child list of a scene object under heavy change: its contents and order, the view of
 * walks already begun, and its use of memory. One test mirrors random changes in a plain list and
 * holds enumerators open across them; the other repeats a frame of typical changes and measures
 * what it allocates.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Scene;

public sealed class TreeListTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    /// <summary>Compares with a plain list, while walks are open that must go on seeing what they saw at their start.</summary>
    [Fact]
    public void EveryWalkSeesTheListAsItWas()
    {
        var parent = new SceneObject("parent");
        var expected = new List<SceneObject>();
        var walks = new Queue<(IEnumerator<SceneObject> Walk, SceneObject[] Seen)>();
        // The fixed seed makes a failure repeatable.
        var random = new SharedRandom(3);
        for (var step = 0; step < 5000; step++)
        {
            var at = random.Range(0, expected.Count);
            // An empty list allows only an addition; the index drawn above is not used then.
            switch (expected.Count == 0 ? 0 : random.Range(0, 6))
            {
                case 0 or 1:
                    expected.Add(new SceneObject($"{step}", parent));
                    break;
                case 2:
                    expected[at].Destroy();
                    expected.RemoveAt(at);
                    break;
                case 3:
                    expected[0].Destroy();
                    expected.RemoveAt(0);
                    break;
                case 4:
                    // The target is drawn while the item is still in the list, so its largest
                    // value equals the count after RemoveAt, and Insert then puts the item at the
                    // end. SiblingIndex likewise means the place after the move.
                    var (item, to) = (expected[at], random.Range(0, expected.Count));
                    item.SiblingIndex = to;
                    expected.RemoveAt(at);
                    expected.Insert(to, item);
                    Assert.Equal(to, item.SiblingIndex);
                    break;
                default:
                    walks.Enqueue((((IEnumerable<SceneObject>)parent.Children).GetEnumerator(), [.. expected]));
                    break;
            }

            Assert.Equal(expected, parent.Children);
            // Three walks stay open through later changes; the oldest is read only once a fourth
            // has joined, and must give exactly its copy, including objects destroyed since.
            if (walks.Count < 4) continue;
            var (walk, seen) = walks.Dequeue();
            foreach (var was in seen) Assert.True(walk.MoveNext() && walk.Current == was);
            Assert.False(walk.MoveNext());
            walk.Dispose();
        }
    }

    /// <summary>A crowd comes, walks, hides and shows itself without a byte of garbage.</summary>
    [Fact]
    public void SteadyCrowdAllocatesNothing()
    {
        var crowd = new SceneObject("crowd");
        var people = new SceneObject[100];
        for (var i = 0; i < people.Length; i++) new SceneObject("hand", people[i] = new SceneObject("person", crowd));
        // This first round lets buffers grow and code be compiled before measuring; 300 frames
        // visit each of the 100 people three times.
        for (var i = 0; i < 300; i++) Frame(i);
        // Counts this thread alone, so work on other threads does not disturb the figure.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 300; i++) Frame(i);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        // Called directly, not through a delegate, so the local function adds no allocation of its
        // own.
        void Frame(int i)
        {
            var person = people[i % people.Length];
            person.SetActive(!person.ActiveSelf);
            person.SetParent(person.Parent == crowd ? null : crowd);
            person.SetAsLastSibling();
            person.Transform.LocalPosition += Vector3.UnitX;
            foreach (var below in person.Children) _ = below.Transform.Position;
            _host.Step();
        }
    }
}
