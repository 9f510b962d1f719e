/*
 * Plays the "brain" content as a reader would and checks its windows, its stored place in the book
 * and the text of its pages. Each test starts from a host that has run for two seconds; taps and
 * Escape lead between the menu and the UTTextBox, whose stack lists the ids of the pages on the
 * way back. The place to go on from is kept in the stations of DataOvidra and is tested through
 * Restart. Other tests read the reference rows directly to find faults in links, answers and page
 * sizes.
 */
using System.Text.RegularExpressions;
using UTTools;
using Varnok.Engine;
using Varnok.LORRISH;
using Varnok.UI;
using Varnok.UI.OVIDRA;
using Xunit;

namespace Varnok.Tests;

public sealed class ShellTests : IDisposable
{
    private readonly HeadlessHost _host = new("brain");

    public ShellTests() => _host.Run(2);

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Inactive objects are included, so that a window that is closed can be found and asked
    /// whether it is on screen.
    /// </summary>
    private T Find<T>() where T : Component => _host.World.Find<T>(includeInactive: true)!;

    [Fact]
    public void FirstMinuteLeadsFromTheMenuToTheSecondRiddleAndBack()
    {
        var box = Find<UTTextBox>();
        _host.Tap("ItemL_0");
        _host.Tap("Link2");
        _host.Tap("Link0");
        Assert.Equal(["training", "training_answer", "training7"], box.stack);
        Assert.Equal(box.currentPage!.Title, box.titleLabel!.Value);
        _host.Tap("back");
        _host.Tap("back");
        Assert.Equal(["training"], box.stack);
        // The first page has nothing to go back to, so its button has to be hidden.
        Assert.False(Find<WindowPagesOvidra>().buttonBack!.IsActive);

        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.True(Find<WindowMenuOvidra>().OnScreen);
        Assert.False(Find<WindowPagesOvidra>().OnScreen);
        _host.Tap("ItemR_2");
        Assert.True(Find<WindowSettings>().OnScreen);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void AReaderFindsHisRiddleAgain()
    {
        _host.Tap("ItemL_0");
        foreach (var answer in (string[])["Link2", "Link0", "Link0", "Link0", "Link0"]) _host.Tap(answer);
        // The walk ends on the page of a wrong answer. After the restart the book opens at the
        // riddle itself, "training2", with a fresh stack.
        Assert.Equal("training2_no", Find<UTTextBox>().stack[^1]);
        _host.Restart();
        _host.Run(2);
        _host.Tap("ItemL_0");
        Assert.Equal(["training2"], Find<UTTextBox>().stack);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        _host.Tap("ItemL_1");
        // The second tile has a place of its own, which progress in the first must not move.
        Assert.Equal(["towers"], Find<UTTextBox>().stack);
    }

    /// <summary>The place where the book opens follows the answers, also back to an earlier chapter. Who stops at the end of a chapter still finds its sign.</summary>
    [Theory]
    [InlineData("training", "look7_answer", "sign2")]
    [InlineData("training", "look7_no", "training")]
    [InlineData("training1", "training7_answer", "training2")]
    [InlineData("training1", "steps", "training1")]
    [InlineData("door", "sign1", "door")]
    public void TheBookOpensBehindTheLastAnswer(string station, string last, string next)
    {
        var data = Find<ProfileOvidra>().GetDatas<DataOvidra>(ReferenceType.Ovidra)!;
        data.Stations["training"] = station;
        data.Send();
        _host.Tap("ItemL_0");
        // Jumps to the page without following the links before it. For instance, from station
        // "training1" the page "training7_answer" moves the place on to "training2", while "steps"
        // leaves it alone.
        Find<UTTextBox>()._SetPage(last);
        _host.Restart();
        _host.Run(2);
        _host.Tap("ItemL_0");
        Assert.Equal([next], Find<UTTextBox>().stack);
    }

    [Fact]
    public void LeafingBackKeepsThePlace()
    {
        // The tile before leaves nothing behind.
        _host.Tap("ItemL_1");
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        _host.Tap("ItemL_0");
        var data = Find<ProfileOvidra>().GetDatas<DataOvidra>(ReferenceType.Ovidra)!;
        Assert.Equal("training", data.StationOf("training"));
        foreach (var page in (string[])["training_answer", "training7", "training7_answer"]) Find<UTTextBox>()._SetPage(page);
        _host.Tap("back");
        _host.Tap("back");
        // Four pages were on the stack, from "training" to "training7_answer"; two steps back
        // leave "training_answer" on top. The station reached, "training2", must not go back with
        // them.
        Assert.Equal("training_answer", Find<UTTextBox>().stack[^1]);
        Assert.Equal("training2", data.StationOf("training"));
    }

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.French)]
    [InlineData(Language.German)]
    [InlineData(Language.Spanish)]
    [InlineData(Language.Russian)]
    public void EveryPageCanBeReachedAndFitsInEveryLanguage(Language language)
    {
        // The language is set before the first page opens, so that what is measured below is the
        // translated text.
        VelmoreBase.Localizator!.SetSystemLanguage(language);
        _host.Tap("ItemL_0");
        var box = Find<UTTextBox>();
        var seen = new HashSet<string>();
        var faults = new List<string>();
        // Walks the links breadth-first from four entrances. Pages link to one another in circles,
        // so the seen set is what brings the walk to an end.
        var open = new Queue<string>(["training", "towers", "statistics", "achievements"]);
        while (open.TryDequeue(out var id))
        {
            if (!seen.Add(id)) continue;
            var row = ExtensionsBase.GetRef<ReferencePage>(ReferenceType.Ovidra, id)!;
            box.SetPage(id);
            Assert.Equal(id, box.stack.LastOrDefault());
            var page = box.currentPage!;
            Measure(page.Text, box.textLabel!);
            Measure(page.Title, box.titleLabel!);
            // None runs over the end of a line.
            if (page.Links.Count != Regex.Count((row.links + row.Description).Translate(), "{[^,}]*,[^,}]*,[^,}]*}")) faults.Add($"A link of {id} is cut in two");
            if (row.Description.Translate().Contains("link_next", StringComparison.Ordinal) && !row.isSolved) faults.Add($"{id} leads to the next riddle, but isn't marked as solved");
            foreach (var link in page.Links) open.Enqueue(link.tag);
        }

        // Compares both ways: a row that no link leads to fails, and so does a row that is listed
        // twice.
        Assert.Equal(ExtensionsBase.GetRefs<ReferenceOvidra>(ReferenceType.Ovidra)!.Items.Select(static row => row.Id).Order(), seen.Order());
        // Faults are gathered during the walk and reported together, so one run names each page
        // that needs work.
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.Empty(_host.Errors);

        // Lays the text out at the label's present width and compares the heights. It reads the
        // stack for the page's name, so it has to be called after SetPage.
        void Measure(string text, Text label)
        {
            var size = TextLayout.Build(text, label.Look, label.Rect.Size.X).Size;
            if (size.Y > label.Rect.Size.Y) faults.Add($"{label.Object.Name} of {box.stack[^1]} is {size.Y:0} high, not {label.Rect.Size.Y:0}");
        }
    }

    [Fact]
    public void ABookThatStoppedAtAnOldRiddleGoesOnInItsPlace()
    {
        Find<ProfileOvidra>().GetDatas<DataOvidra>(ReferenceType.Ovidra)!.Stations["training"] = "house";
        _host.Tap("ItemL_0");
        Assert.Equal(["fog"], Find<UTTextBox>().stack);
    }

    [Fact]
    public void EachRiddleHasALinkToItsAnswer()
    {
        var pages = ExtensionsBase.GetRefs<ReferenceOvidra>(ReferenceType.Ovidra)!;
        // The last place to stop at is the farewell.
        var riddles = pages.items.Where(static row => row is { isStation: true, isSign: false }).SkipLast(1).ToList();
        // Assert.All passes on an empty list, so without this line the test would succeed if no
        // riddle were found.
        Assert.NotEmpty(riddles);
        Assert.All(riddles, riddle =>
        {
            var answer = Regex.Match(riddle.Description.Translate(), "{answer,link_answer,([^}]*)}").Groups[1].Value;
            // Find gives null for an id without a row, and the pattern then doesn't match. A
            // missing answer page thus fails like an unsolved one, with the riddle's id as the
            // message.
            Assert.True(pages.items.Find(row => row.Id == answer) is { isSolved: true }, riddle.Id);
        });
    }

    [Fact]
    public void TheRightAnswerOfThreeStandsAnywhere()
    {
        // Takes the targets of a riddle's links except the one to its answer, and marks those that
        // end in "_answer". Riddles with three such links and a right one among them are then
        // counted by the place of the first right one.
        var places = ExtensionsBase.GetRefs<ReferenceOvidra>(ReferenceType.Ovidra)!.items.Where(static row => row.isStation)
            .Select(static row => Regex.Matches(row.Description.Translate(), "{[^,}]*,(?!link_answer,)[^,}]*,([^,}]*)}").Select(static link => link.Groups[1].Value.EndsWith("_answer", StringComparison.Ordinal)).ToList())
            .Where(static answers => answers.Count == 3 && answers.Contains(true)).CountBy(static answers => answers.IndexOf(true)).ToDictionary();
        Assert.Equal(3, places.Count);
        // Keeps the places roughly even, in whole numbers: of 30 riddles, each place must hold
        // between 30 / 4 = 7 and 60 / 5 = 12.
        Assert.All(places.Values, count => Assert.InRange(count, places.Values.Sum() / 4, places.Values.Sum() * 2 / 5));
    }

    [Fact]
    public void TilesFollowTheWindowsSize()
    {
        var menu = Find<WindowMenuOvidra>();
        var tiles = menu.Object.GetComponentsInChildren<ItemMenuOvidra>();
        menu.Rect.SizeDelta = new(-900, -500);
        // The tiles are placed anew during a step, so their positions are read after the host has
        // moved on.
        _host.Step(2);
        var inside = menu.Rect.Rect;
        Assert.Equal(6, tiles.Count);
        Assert.All(tiles, tile =>
        {
            // With two opposite corners inside the window's rectangle, the whole tile is inside.
            Assert.True(inside.Contains(tile.Rect.AnchoredPosition - (tile.Rect.Size / 2)));
            Assert.True(inside.Contains(tile.Rect.AnchoredPosition + (tile.Rect.Size / 2)));
        });
        Assert.Equal(Find<ProfileOvidra>().GetDatas<DataOvidra>(ReferenceType.Ovidra), menu.Data);
    }
}
