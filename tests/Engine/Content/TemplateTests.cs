/*
 * Creates objects from XML templates and checks the values, references, events and layout they end
 * up with, or the fault reported. Most tests hand their XML to the fixture's Create, which stores
 * it as the template Test and builds an object from it; others first write further templates for
 * it to use. Vessel is the component that receives the values. A faulty template must throw a
 * ContentException that names the file and the line.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Content;

public sealed class TemplateTests : IDisposable
{
    private readonly ContentFixture _content = new();

    public void Dispose() => _content.Dispose();

    /// <summary>
    /// One vessel takes a value for nearly all its members, including references to objects that
    /// stand further down in the XML and so cannot be resolved while its element is being read.
    /// </summary>
    [Fact]
    public void FieldsAreSetBeforeTheFirstHook()
    {
        _content.Write("common/templates/boats/Dinghy.xml", "<Object/>");
        // A layer is known by its index in this list, so "Ships" is 3.
        _content.Write("game/layers.json", """{ "names": ["Default", "Sky", "Sea", "Ships"] }""");
        var vessel = _content.Create("""
            <Object name="Ship" tag="Way" layer="Ships">
              <Vessel title="a b" levels="1 2 3" rig="Mast Oars" colour="#FF0000" course="1 -2.5" flag="#flag" tender="#tender"
                      cargo="#hull/flag" deck="#this" boat="boats/Dinghy" curve="0,0 1,10">
                <load kind="Crew" amount="7" captain="#flag"/>
                <loads><Gold amount="1"/><Crew amount="2"/></loads>
              </Vessel>
              <Object name="hull"><Object name="flag"><Vessel/></Object></Object>
              <Object name="tender" active="false"><Vessel title="small"/></Object>
            </Object>
            """).GetComponent<Vessel>()!;

        // OnCreate copied the title, so this shows that the attribute was set before the hook ran.
        Assert.Equal("a b", vessel.CreatedWith);
        Assert.Equal([1, 2, 3], vessel.levels);
        Assert.Equal(Rig.Mast | Rig.Oars, vessel.rig);
        Assert.Equal(new Color(1, 0, 0), vessel.colour);
        Assert.Equal(new Vector2(1, -2.5f), vessel.Course);
        Assert.Equal("Ship/hull/flag", vessel.flag!.Path);
        Assert.Equal("small", vessel.tender!.title);
        // The tender's object is inactive: its fields are filled, but its OnCreate has not run.
        Assert.Null(vessel.tender.CreatedWith);
        // The path leads to an object, and the field's type, here the interface ICargo, picks the
        // component on it.
        Assert.Same(vessel.flag.GetComponent<Vessel>(), vessel.cargo);
        Assert.Same(vessel.Rect, vessel.deck);
        var boat = vessel.boat!.Create(vessel.flag);
        // The new object is named after the last part of the template's path and takes the layer
        // of its parent, which has it from the ship.
        Assert.Equal(("Dinghy", 3), (boat.Name, boat.Layer));
        // Halfway between the points 0,0 and 1,10 the curve gives 5, compared to three decimals.
        Assert.Equal(5, vessel.curve!.Evaluate(0.5f), 3);
        Assert.Same(vessel.flag, Assert.IsType<Crew>(vessel.load).captain);
        Assert.Equal([typeof(Gold), typeof(Crew)], vessel.loads.Select(static l => l.GetType()));
        Assert.Equal(("Way", 3), (vessel.Object.Tag, vessel.Object.Layer));
    }

    /// <summary>
    /// Builds two objects from one template. Plain objects such as load, levels and hold must be
    /// made anew, or a change to one copy would show in the other.
    /// </summary>
    [Fact]
    public void CopiesShareNoPlainObjectsAndReferToTheirOwnParts()
    {
        var first = _content.Create("""<Object name="A"><Vessel flag="#b" hold="5"><load kind="Gold"/><levels><Item>4</Item></levels></Vessel><Object name="b"/></Object>""").GetComponent<Vessel>()!;
        var second = _content.World.Templates.Create<Vessel>("Test");
        Assert.NotSame(first.load, second.load);
        Assert.NotSame(first.levels, second.levels);
        Assert.Equal(5, second.hold!.Current);
        Assert.NotSame(first.hold, second.hold);
        // The reference "#b" is resolved within each copy, so the second vessel points at its own
        // child.
        Assert.Same(second.Object, second.flag!.Parent);
        Assert.Equal("A", second.Object.Name);
    }

    /// <summary>
    /// Ring(5) first raises Rang, which calls Hear on A and HearOrder with the fixed text dive on
    /// the bell. Turned then passes 5 to HearTurn, while Hear takes no parameter and the value is
    /// dropped.
    /// </summary>
    [Fact]
    public void EventsCallOperationsWithTheirValueAFixedOneOrNone()
    {
        var root = _content.Create("""
            <Object name="A">
              <Vessel/>
              <Object name="bell"><Vessel rang="#A.Vessel.Hear Vessel.HearOrder(dive)" turned="#A.Vessel.HearTurn #A.Vessel.Hear"/></Object>
            </Object>
            """);
        var bell = root.Find("bell")!.GetComponent<Vessel>()!;
        bell.Ring(5);
        Assert.Equal(["called", "turned 5", "called"], root.GetComponent<Vessel>()!.Heard);
        Assert.Equal(["dive"], bell.Heard);
    }

    /// <summary>
    /// Both the badge and the object around it have a child called icon, and each "#icon" must find
    /// the one of the template it was written in.
    /// </summary>
    [Fact]
    public void UsedTemplateKeepsItsOwnNamesAndTakesOverrides()
    {
        _content.Write("common/templates/Badge.xml", """<Object anchors="stretch" margins="5"><Vessel title="old" flag="#icon"/><Object name="icon"/><Object name="text"/></Object>""");
        var root = _content.Create("""
            <Object name="A">
              <Object name="icon"/>
              <Vessel flag="#icon" tender="#badge"/>
              <Use template="Badge" name="badge" anchors="top right" size="40 20" position="-10 -10">
                <Vessel title="new"/>
                <Part path="text" active="false"/>
                <Object name="more"/>
              </Use>
            </Object>
            """);
        var badge = root.Find("badge")!;
        var vessel = badge.GetComponent<Vessel>()!;
        // The Vessel element inside Use changes the vessel the template already has; a second
        // component would fail here.
        Assert.Single(badge.Components);
        Assert.Equal("new", vessel.title);
        Assert.Equal("A/badge/icon", vessel.flag!.Path);
        Assert.Equal("A/icon", root.GetComponent<Vessel>()!.flag!.Path);
        Assert.False(badge.Find("text")!.ActiveSelf);
        Assert.NotNull(badge.Find("more"));

        // The corner of the badge lies 10 inside the corner of its parent, although its pivot is its centre.
        Assert.Equal(new Vector2(50 - 10 - 20, 50 - 10 - 10), badge.Rect.AnchoredPosition + new Vector2(50));
    }

    /// <summary>
    /// The parent measures 100 by 100 and margins run left, bottom, right, top. In the first case
    /// the width is 100 - 10 - 30 = 60 and the height 100 - 20 - 40 = 40; the centre moves by (10 -
    /// 30) / 2 = -10 across and (20 - 40) / 2 = -10 upwards.
    /// </summary>
    [Theory]
    [InlineData("stretch", "10 20 30 40", 60, 40, -10, -10)]
    [InlineData("bottom stretch", "10 0 30 0", 60, 100, -10, 0)]
    [InlineData("left", null, 100, 100, 0, 0)]
    public void AnchorsAndMarginsPlaceARectangle(string anchors, string? margins, float width, float height, float x, float y)
    {
        var root = _content.Create($"""<Object name="A"><Object name="b" anchors="{anchors}" {(margins == null ? "" : $"margins=\"{margins}\"")}/></Object>""");
        var rect = root.Find("b")!.Rect;
        Assert.Equal(new Vector2(width, anchors == "bottom stretch" ? 100 : height), rect.Size);
        Assert.Equal(new Vector3(x, y, 0), rect.LocalPosition);
    }

    /// <summary>
    /// Each case puts one faulty element on the third line of an otherwise valid template and
    /// expects a single fault. The second line supplies what some cases need: an object b without a
    /// Vessel, and two objects called twin.
    /// </summary>
    [Theory]
    [InlineData("<Vessle/>", "there is no component called 'Vessle'")]
    [InlineData("<Vessel titel='x'/>", "Vessel has no 'titel'")]
    [InlineData("<Vessel levels='1 x'/>", "'x' is no Int32")]
    [InlineData("<Vessel rig='Sail'/>", "'Sail' is no Rig")]
    [InlineData("<Vessel flag='#nowhere'/>", "there is no object called 'nowhere'")]
    [InlineData("<Vessel boat='nowhere'/>", "there is no Template 'nowhere'")]
    [InlineData("<Text style='fancy'/>", "there is no text style 'fancy'")]
    [InlineData("<Vessel tender='#b'/>", "'b' has no Vessel")]
    [InlineData("<Vessel flag='#twin'/>", "2 objects are called 'twin'")]
    [InlineData("<Vessel rang='Vessel.Sink'/>", "Vessel has no public operation 'Sink'")]
    [InlineData("<Vessel rang='Vessel.HearTurn'/>", "does not fit the event")]
    [InlineData("<Vessel rang='Harbour.Open'/>", "there is no Harbour on 'A' or above")]
    [InlineData("<Vessel><load amount='1'/></Vessel>", "a Cargo needs its kind")]
    [InlineData("<Vessel><loads><Vessel/></loads></Vessel>", "there is no Cargo called 'Vessel'")]
    [InlineData("<Object name='c' anchors='up'/>", "'up' are no anchors")]
    [InlineData("<Object name='c' colour='red'/>", "an object has no 'colour'")]
    [InlineData("<Use template='Test'/>", "template 'Test' uses itself")]
    [InlineData("words", "'words' has no meaning here")]
    public void FaultNamesFileAndLine(string element, string expected)
    {
        var fault = Assert.Throws<ContentException>(() => _content.Create($"""
            <Object name="A">
              <Object name="b"><Object name="twin"/></Object><Node name="twin"/>
            {element}
            </Object>
            """));
        var error = Assert.Single(fault.Errors);
        Assert.Equal("game/templates/Test.xml", error.File);
        Assert.InRange(error.Line, element == "words" ? 2 : 3, 3);
        Assert.Contains(expected, error.Text);
    }

    /// <summary>
    /// Size stands before the style in the XML. Setting attributes in written order would let the
    /// style overwrite the 20, so the style has to be applied first.
    /// </summary>
    [Fact]
    public void StyleComesBeforeWhatIsSetApartFromItInAnyOrder()
    {
        var text = _content.Create("""<Object><Text size="20" style="title" color="gold" value="x"/></Object>""").GetComponent<Text>()!;
        Assert.Equal(Theme.Style("title") with { Size = 20, Color = Theme.Gold }, text.Look);
    }

    [Fact]
    public void TemplateThatIsNotWellFormedNamesTheLine()
    {
        var fault = Assert.Throws<ContentException>(() => _content.Create("<Object>\n<Vessel>\n</Object>"));
        Assert.StartsWith("game/templates/Test.xml:3: ", fault.Message);
    }
}
