/*
 * Turns lines of text into input, frames and checks on a running game. Run plays a whole text and
 * stops at the first fault, while Converse answers line by line and goes on after one. Both cut a
 * line into a queue of words; the first word picks the command, and its helpers take their
 * arguments off the front of the queue in order. ScriptPlace turns names and coordinates into
 * points, and ScriptedHand acts on them. Frames pass through the step callback, and Speed is only
 * kept here: whoever runs the frames has to read it.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>Plays a game by the lines of a script.</summary>
internal sealed class ScriptRunner
{
    /// <summary>
    /// The shot command prints this as its help, so a command added to the switch in Run has to be
    /// described here as well.
    /// </summary>
    public const string Language = """
        A script has one command a line; # starts a comment. A PLACE is "x y" in units of the interface (1920 x 1080
        fit the window), counted from the upper left, or a "name": of an object, the end of its path ("Shop/Buy"),
        or the text that it shows. A frame is a sixtieth of a second.

          wait 30                      let frames pass
          speed 8                      draw only every eighth frame from here on
          tap PLACE                    press and let go
          down PLACE, move PLACE, up   the same in parts
          drag PLACE to PLACE          press, move, let go
          wheel -3                     turn the wheel
          key Escape                   press a key; also: key LeftControl A
          hold W, release W            keep a key down; MouseLeft and MouseRight are keys too
          look 120 -30                 move the mouse by so many pixels, right and up, while the game holds the cursor
          type "text"                  enter text
          page NAME                    open a page of the game
          size 540x960                 change the window's size
          language de                  change the language, as the player does in the settings
          shot file.png                write a picture
          expect visible "name"        fail unless it is there; also: expect hidden "name"
          expect text "name" "text"    fail unless the object shows this text
          until visible "name" 300     let at most so many frames pass until it holds; also: until hidden
          dump                         print what is on the screen, with places and texts
          see                          print what moves or can be touched in the world and is in sight: its place in the picture, its distance
        """;

    /// <summary>Whoever manages the windows may refuse a size.</summary>
    private const int ResizeFrames = 60;

    private readonly World _world;
    private readonly ScriptPlace _place;
    private readonly ScriptedHand _hand;
    private readonly Action<int> _step;
    private readonly Action<string> _shot;
    private readonly Action<int, int> _resize;

    /// <param name="world">The game that is played.</param>
    /// <param name="step">Runs that many frames.</param>
    /// <param name="shot">Writes a picture of the next frame.</param>
    /// <param name="resize">Gives the window another size.</param>
    public ScriptRunner(World world, Action<int> step, Action<string> shot, Action<int, int> resize)
    {
        _world = world;
        _place = new ScriptPlace(world);
        // The hand gets the same callback, one frame a call, so the frames it runs are counted and
        // drawn like those of "wait".
        _hand = new ScriptedHand(world, () => step(1));
        _step = step;
        _shot = shot;
        _resize = resize;
    }

    /// <summary>Draws only each so manieth frame.</summary>
    public int Speed { get; private set; } = 1;

    /// <summary>
    /// The name only serves the messages: a fault in the third line of a.txt reads "a.txt:3: ...",
    /// and the lines after it are not played. Other exceptions pass through without a line number.
    /// Cutting at \n is enough for Windows line ends too, since Split takes the \r left over for a
    /// blank.
    /// </summary>
    public void Run(string name, string text)
    {
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            // Empty lines and comments count too, so the number agrees with what an editor shows.
            number++;
            try
            {
                Run(line);
            }
            catch (ScriptFault fault)
            {
                throw new ScriptFault($"{name}:{number}: {fault.Message}");
            }
        }
    }

    /// <summary>Does each line as it comes and answers it with "ok" or with what is wrong; the game goes on either way.</summary>
    /// <returns>Whether all went well.</returns>
    public bool Converse(TextReader lines, TextWriter answers)
    {
        // One fault makes the result false for good, however many lines go well after it. The loop
        // ends with the input, when ReadLine gives null; an empty line does nothing and is
        // answered with "ok".
        var well = true;
        while (lines.ReadLine() is { } line)
        {
            try
            {
                Run(line);
                answers.WriteLine("ok");
            }
            catch (ScriptFault fault)
            {
                answers.WriteLine(fault.Message);
                well = false;
            }
        }

        return well;
    }

    private void Run(string line)
    {
        var words = new Queue<string>(Split(line));
        if (words.TryDequeue(out var verb)) Run(verb, words);
        // Surplus words are found only after the command has run: "wait 5 6" lets five frames pass
        // and then fails on '6'. A line without words leaves the queue empty and passes.
        if (words.Count > 0) throw new ScriptFault($"'{words.Peek()}' is too much");
    }

    /// <summary>
    /// Each command takes just the words it needs and leaves the rest in the queue, by which the
    /// caller notices surplus ones.
    /// </summary>
    private void Run(string verb, Queue<string> words)
    {
        switch (verb)
        {
            case "wait": _step(Whole(words)); break;
            // Frames are counted modulo this number, so "speed 0" has to become 1.
            case "speed": Speed = Math.Max(1, Whole(words)); break;
            case "tap": _hand.Tap(Place(words)); break;
            case "down": _hand.Down(Place(words)); break;
            case "move": _hand.Move(Place(words)); break;
            case "up": _hand.Up(); break;
            case "drag": Drag(words); break;
            case "wheel": _hand.Wheel(Number(words)); break;
            case "key": Press(words); break;
            case "hold": _hand.Hold(ReadKey(words)); break;
            case "release": _hand.Release(ReadKey(words)); break;
            // C# evaluates arguments from left to right, so the first word is the way to the right
            // and the second the way up.
            case "look": _hand.Look(Number(words), Number(words)); break;
            case "type": _hand.Type(Word(words, "a text")); break;
            case "page": Page(Word(words, "a page")); break;
            case "size": Resize(Word(words, "a size")); break;
            case "language": Translate(Word(words, "a language")); break;
            case "shot": _shot(Word(words, "a file")); break;
            case "expect": Expect(words); break;
            case "until": Until(words); break;
            case "dump": Console.Write(Dump()); break;
            case "see": Console.Write(ScriptEyes.Look(_world, _place)); break;
            default: throw new ScriptFault($"there is no command '{verb}'");
        }
    }

    /// <summary>Opens a page through the game's own way, without taps.</summary>
    public void Page(string name)
    {
        if (_world.OpenPage == null) throw new ScriptFault("this game has no pages");
        if (!_world.OpenPage(name)) throw new ScriptFault($"there is no page '{name}'");
    }

    /// <summary>
    /// A refused size is no fault: after 60 frames of waiting and one more the script goes on.
    /// Where the size is right already, only the last frame runs. Undrawn frames count as well, so
    /// at "speed 8" the 60 hold seven or eight drawn ones.
    /// </summary>
    private void Resize(string text)
    {
        var (width, height) = Arguments.ReadSize(text) ?? throw new ScriptFault($"'{text}' is no size like 1920x1080");
        _resize(width, height);
        // Only a drawn frame takes the new size in, and the next one lays out by it. A tap before that would miss its aim.
        for (var frame = 0; frame < ResizeFrames && _world.Renderer.Size != new Vector2(width, height); frame++) _step(1);
        _step(1);
    }

    private static void Translate(string text)
    {
        var culture = Arguments.ReadLanguage(text) ?? throw new ScriptFault($"'{text}' is no language like en or de");
        if (VelmoreBase.Localizator is not { } localization) throw new ScriptFault("this game has no languages");
        localization.SetSystemLanguage(LanguageCodes.Of(culture));
    }

    /// <summary>The active interface objects as an indented list.</summary>
    public string Dump()
    {
        var text = new StringBuilder();
        foreach (var root in _world.Roots) Dump(root, 0, text);
        return text.ToString();
    }

    /// <summary>
    /// An inactive object ends its branch, so nothing below it is listed. Each level indents by two
    /// blanks, and place, picture and text are added only where the object has them.
    /// </summary>
    private void Dump(SceneObject item, int depth, StringBuilder text)
    {
        if (!item.ActiveInHierarchy) return;
        text.Append(' ', depth * 2).Append(item.Name);
        if (item.Transform is RectTransform)
        {
            var (x, y, width, height) = _place.Box(item);
            text.Append(CultureInfo.InvariantCulture, $"  {x} {y} {width}x{height}");
        }

        if (item.GetComponent<Image>() is { Sprite: { } sprite }) text.Append(CultureInfo.InvariantCulture, $"  [{sprite.Path}]");
        if (item.GetComponent<Text>() is { } shown) text.Append(CultureInfo.InvariantCulture, $"  \"{shown.Value}\"");
        text.Append('\n');
        foreach (var child in item.Children) Dump(child, depth + 1, text);
    }

    /// <summary>
    /// Both places are looked up before the hand presses, so a missing target fails with nothing
    /// held down. The word "to" may be left out: "drag 10 20 30 40" does the same as "drag 10 20 to
    /// 30 40".
    /// </summary>
    private void Drag(Queue<string> words)
    {
        var from = Place(words);
        if (words.TryPeek(out var to) && to == "to") words.Dequeue();
        _hand.Drag(from, Place(words));
    }

    private void Press(Queue<string> words)
    {
        var keys = new List<Key>();
        do keys.Add(ReadKey(words));
        while (words.Count > 0);
        // The last key is the one pressed and those before it go along as a list: "key LeftControl
        // A" gives A with [LeftControl]. The loop above reads at least one key or fails, so there
        // is a last one.
        _hand.Press(keys[^1], [.. keys.Take(keys.Count - 1)]);
    }

    private static Key ReadKey(Queue<string> words)
    {
        // The word may be empty, as "" in a script gives one. TryParse refuses it first, so
        // name[0] is not read then.
        var name = Word(words, "a key");
        // A number would be taken for the key with that code.
        return Enum.TryParse<Key>(name, ignoreCase: true, out var key) && !char.IsDigit(name[0]) ? key : throw new ScriptFault($"there is no key '{name}'");
    }

    /// <summary>
    /// Looks once and lets no frame pass; "until" is the one that waits.
    /// </summary>
    private void Expect(Queue<string> words)
    {
        var what = Word(words, "visible, hidden or text");
        var name = Word(words, "a name");
        if (what == "text")
        {
            var wanted = Word(words, "a text");
            // Several objects may go by the name. Each gives the text found on it or below it,
            // those without one drop out, and a single exact match is enough.
            var texts = _place.All(name).Select(item => item.GetComponentInChildren<Text>()?.Value).OfType<string>().ToList();
            if (!texts.Contains(wanted)) throw new ScriptFault($"'{name}' shows \"{string.Join("\", \"", texts)}\", not \"{wanted}\"");
        }
        else if (!Holds(what, name))
        {
            throw new ScriptFault($"'{name}' is not {what}");
        }
    }

    /// <summary>
    /// Looks before the first frame and after each one: with 300 that makes up to 301 looks in 300
    /// frames, and with 0 it acts like "expect". A word other than visible or hidden fails at the
    /// first look, in Holds.
    /// </summary>
    private void Until(Queue<string> words)
    {
        var what = Word(words, "visible or hidden");
        var name = Word(words, "a name");
        var frames = Whole(words);
        for (var i = 0; !Holds(what, name); i++)
        {
            if (i == frames) throw new ScriptFault($"'{name}' is not {what} after {frames} frames");
            _step(1);
        }
    }

    private bool Holds(string what, string name) => what switch
    {
        "visible" => _place.All(name).Count > 0,
        "hidden" => _place.All(name).Count == 0,
        _ => throw new ScriptFault($"'{what}' cannot be expected"),
    };

    /// <summary>
    /// A first word that reads as a number is taken for x and demands a y. Split has removed the
    /// quotes by now, so an object named "7" cannot be reached by that name alone.
    /// </summary>
    private Vector2 Place(Queue<string> words)
    {
        var first = Word(words, "a place");
        if (!TryNumber(first, out var x)) return _place.Reachable(first);
        return _place.Point(x, Number(words));
    }

    /// <summary>
    /// NumberStyles.None admits digits only, so "-1", "1.5" and what overflows an int are refused,
    /// and frame counts cannot be negative.
    /// </summary>
    private static int Whole(Queue<string> words) =>
        int.TryParse(Word(words, "a number"), NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : throw new ScriptFault("a whole number is needed");

    private static float Number(Queue<string> words) =>
        TryNumber(Word(words, "a number"), out var number) ? number : throw new ScriptFault("a number is needed");

    /// <summary>
    /// Takes a sign, a point and an exponent, but no thousands separator: "-3" and "1.5" pass,
    /// "1,5" doesn't. The invariant culture keeps a script's meaning the same on every system.
    /// </summary>
    private static bool TryNumber(string text, out float number) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    /// <summary>
    /// The description ends up in the message, as in "a key is missing".
    /// </summary>
    private static string Word(Queue<string> words, string what) => words.TryDequeue(out var word) ? word : throw new ScriptFault($"{what} is missing");

    /// <summary>Words between blanks; double quotes keep blanks together.</summary>
    private static List<string> Split(string line)
    {
        // For example, expect text "a b" "" # note gives four words: expect, text, a b and an
        // empty one.
        var words = new List<string>();
        var at = 0;
        while (true)
        {
            while (at < line.Length && char.IsWhiteSpace(line[at])) at++;
            // A # starts a comment only where a word would begin: "a#b" stays one word, and so
            // does a # between quotes.
            if (at == line.Length || line[at] == '#') return words;
            var quoted = line[at] == '"';
            // The start lies behind the opening quote, so the word comes out without it.
            var start = quoted ? ++at : at;
            while (at < line.Length && (quoted ? line[at] != '"' : !char.IsWhiteSpace(line[at]))) at++;
            // The end of the line closes a plain word, but not a quoted one.
            if (quoted && at == line.Length) throw new ScriptFault("a quote is not closed");
            words.Add(line[start..at]);
            // Without this step the closing quote would open another word in the next round.
            if (quoted) at++;
        }
    }
}
