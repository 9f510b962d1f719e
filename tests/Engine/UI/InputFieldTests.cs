/*
 * Checks editing in a text field through the keys and taps a player would use. The constructor
 * builds one field of 300 by 60 and taps its middle, because typing only reaches a field that is
 * being edited. The tests then send keys through the Hand and compare Value or the events heard.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class InputFieldTests : IDisposable
{
    private readonly Ui _ui = new();
    private readonly InputField _field;

    public InputFieldTests()
    {
        var box = _ui.Box("field", 0, 0, 300, 60);
        var label = _ui.Box("text", 0, 0, 300, 60, box).AddComponent<Text>(t => t.Style = "field");
        _field = box.AddComponent<InputField>(f => f.Label = label);
        _ui.Hand.Tap(150, 30);
    }

    public void Dispose() => _ui.Dispose();

    [Fact]
    public void ItTypesSelectsCopiesAndPastes()
    {
        _ui.Hand.Type("Sea Gull");
        // The first key is pressed while the others are held: this selects the word "Gull", which
        // is then cut.
        _ui.Hand.Press(Key.Left, Key.LeftShift, Key.LeftControl);
        _ui.Hand.Press(Key.X, Key.LeftControl);
        Assert.Equal("Sea ", _field.Value);
        _ui.Hand.Press(Key.Home);
        _ui.Hand.Press(Key.V, Key.LeftControl);
        // The caret stands behind what was pasted, so in "GullSea " Delete takes the S.
        _ui.Hand.Press(Key.Delete);
        Assert.Equal("Gullea ", _field.Value);
        _ui.Hand.Press(Key.A, Key.LeftControl);
        _ui.Hand.Type("⛵");
        _ui.Hand.Press(Key.Backspace);
        Assert.Equal("", _field.Value);
    }

    [Fact]
    public void AHeldKeyRepeats()
    {
        _ui.Hand.Type("abcdefghijkl");
        // Set directly and never released, so that the key stays down while time runs.
        _ui.Host.World.Input.SetKey(Key.Backspace, true);
        _ui.Host.Run(0.2);
        // Within 0.2 seconds only the press itself counts; repeating starts later.
        Assert.Equal(11, _field.Value.Length);
        _ui.Host.Run(0.4);
        Assert.InRange(_field.Value.Length, 2, 8);
    }

    [Fact]
    public void ItKeepsToItsKindAndLimitWithoutBreakingACharacter()
    {
        _field.CharacterLimit = 4;
        // The emoji takes two chars, so only half of it would fit under the limit of 4. It is left
        // out whole.
        _ui.Hand.Type("abc😀");
        Assert.Equal("abc", _field.Value);

        _field.Kind = InputKind.Integer;
        _field.Value = "";
        _ui.Hand.Type("1a2\n3.45");
        // Letters, the line break and the point are dropped, and the 5 falls to the limit, which
        // still holds.
        Assert.Equal("1234", _field.Value);
    }

    [Fact]
    public void EnterSubmitsEscapeTakesBackAndAPressBesideEnds()
    {
        var heard = new List<string>();
        _field.Submit += text => heard.Add($"submit {text}");
        _field.EndEdit += text => heard.Add($"end {text}");

        _ui.Hand.Type("a");
        _ui.Hand.Press(Key.Enter);
        // Enter has ended the editing, so these letters go nowhere.
        _ui.Hand.Type("lost");
        _ui.Hand.Tap(150, 30);
        _ui.Hand.Type("b");
        // Takes back the b and ends with the text from when this editing began.
        _ui.Hand.Press(Key.Escape);
        _ui.Hand.Tap(150, 30);
        // The tap may put the caret before the a; End makes sure that c comes after it.
        _ui.Hand.Press(Key.End);
        _ui.Hand.Type("c");
        _ui.Hand.Tap(900, 900);

        Assert.Equal(["submit a", "end a", "end a", "end ac"], heard);
    }
}
