/*
 * Checks the general helpers for texts, lists, scene objects and layout. Most of them compute a
 * result from their arguments alone; the host supplies the world in which scene objects are
 * created. Random picks cannot be compared with one value, so they are drawn many times and
 * checked against a range.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Kernel;

public sealed class ExtensionMethodsTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void StylesWrapAText()
    {
        // Half of 255 is cut to 127, which is 7F, and the alpha of 0 is not written.
        Assert.Equal("<color=#FF7F00>x</color>", "x".Color(new Color(1, 0.5f, 0, 0)));
        Assert.Equal("<i><b>x</b></i>", "x".FormatString("style:b,i"));
        // Keys are read without regard to case, and the unknown "font" is passed over.
        Assert.Equal("<size=30><color=red>x</color></size>", "x".FormatString("size:30;COLOR:red;font:big"));
    }

    /// <summary>
    /// The ranges centre on 2000, 1000, 500 and 100 of 3600 draws, thus weights in the ratio
    /// 20:10:5:1. With two elements only 20 and 10 remain, so the first gets two thirds of 3000.
    /// The bounds are wide enough that chance hardly ever breaks them.
    /// </summary>
    [Fact]
    public void WeightsSetTheChances()
    {
        var drawn = new int[4];
        for (var i = 0; i < 3600; i++) drawn[new List<int> { 0, 1, 2, 3 }.RandomWeightElement()]++;
        Assert.InRange(drawn[0], 1850, 2150);
        Assert.InRange(drawn[1], 880, 1120);
        Assert.InRange(drawn[2], 430, 570);
        Assert.InRange(drawn[3], 60, 140);

        // Fewer elements than weights: the weights that have an element.
        drawn = new int[2];
        for (var i = 0; i < 3000; i++) drawn[new List<int> { 0, 1 }.RandomWeightElement()]++;
        Assert.InRange(drawn[0], 1880, 2120);
    }

    /// <summary>
    /// The upper bound is excluded: 3 to 5 gives 3 or 4. Bounds outside the list are drawn in to
    /// it, as with -3 and 9, and an empty list gives null.
    /// </summary>
    [Fact]
    public void PicksStayInsideTheirBounds()
    {
        var list = new List<int> { 0, 1, 2, 3 };
        for (var i = 0; i < 100; i++)
        {
            Assert.InRange(ExtensionMethods.GetRandom(3, 5), 3, 4);
            Assert.InRange(list.GetAtRandom(1, 3, remove: false), 1, 2);
            Assert.InRange(list.RandomElement(-3, 2), 0, 1);
        }

        var taken = list.GetAtRandom(0, 9, remove: true);
        Assert.DoesNotContain(taken, list);
        Assert.Null(new List<string>().GetAtRandom(0, 1, remove: true));
    }

    [Fact]
    public void ObjectsAreFoundByNameOrPathAtAnyDepth()
    {
        var root = new SceneObject("root");
        var left = new SceneObject("left", root);
        var deep = new SceneObject("boat", new SceneObject("bay", left));
        var second = new SceneObject("boat", new SceneObject("right", root));

        // Both boats lie equally deep; the one in the earlier branch is found first.
        Assert.Same(deep.Transform, root.Transform.FindRecursively("boat"));
        Assert.Same(deep.Transform, root.Transform.FindRecursively("bay/boat"));
        Assert.Null(root.Transform.FindRecursively("raft"));
        Assert.Equal([deep.Transform, second.Transform], root.Transform.FindRecursivelyArray("boat"));
        Assert.Equal("NULL", ((SceneObject?)null).GetName());
    }

    /// <summary>
    /// The offset is (index - (count - 1) / 2) * 10, so an even count leaves the middle free: -5
    /// and 5 for two items.
    /// </summary>
    [Fact]
    public void ItemsAreCentred()
    {
        Assert.Equal([-10, 0, 10], Enumerable.Range(0, 3).Select(i => ExtensionMethods.GetCenteredItemPos(3, i, 10, 0)));
        Assert.Equal([-5, 5], Enumerable.Range(0, 2).Select(i => ExtensionMethods.GetCenteredItemPos(2, i, 10, 0)));
    }

    [Fact]
    public void LinesAreJoinedAfterABreak()
    {
        string[] lines = ["a", "b", "c"];
        // Every line gets a break before it, even the first. A -1 takes all the rest, and a start
        // past the end gives an empty text.
        Assert.Equal(("\na\nb\nc", "\nb", ""), (lines.Concat(0, -1), lines.Concat(1, 1), lines.Concat(3, 5)));
    }
}
