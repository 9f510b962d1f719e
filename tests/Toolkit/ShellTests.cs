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

    private T Find<T>() where T : Component => _host.World.Find<T>(includeInactive: true)!;

    [Fact]
    public void FirstMinuteLeadsFromTheMenuToTheSecondRiddleAndBack()
    {
        var box = Find<UTTextBox>();
        _host.Tap("ItemL_0");
        _host.Tap("Spot9");
        _host.Tap("Link0");
        Assert.Equal(["training", "training_answer", "training7"], box.stack);
        Assert.Equal(box.currentPage!.Title, box.titleLabel!.Value);
        _host.Tap("back");
        _host.Tap("back");
        Assert.Equal(["training"], box.stack);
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
        foreach (var answer in (string[])["Spot9", "Link0", "Link0", "Link0", "Spot0"]) _host.Tap(answer);
        Assert.Equal("training2_no", Find<UTTextBox>().stack[^1]);
        var progress = Find<WindowPagesOvidra>().progressText!.Value;
        Assert.StartsWith("2 / ", progress, StringComparison.Ordinal);
        _host.Restart();
        _host.Run(2);
        _host.Tap("ItemL_0");
        Assert.Equal(["training2"], Find<UTTextBox>().stack);
        Assert.Equal(progress, Find<WindowPagesOvidra>().progressText!.Value);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        _host.Tap("ItemL_1");
        Assert.Equal(["towers"], Find<UTTextBox>().stack);
    }

    [Theory]
    [InlineData("look7_answer", "training1")]
    [InlineData("sign2", "training1")]
    [InlineData("look7_no", "training")]
    public void WhoClosesTheBookAfterASolvedRiddleGoesOnWithTheNext(string last, string next)
    {
        _host.Tap("ItemL_0");
        Find<UTTextBox>()._SetPage(last);
        _host.Restart();
        _host.Run(2);
        _host.Tap("ItemL_0");
        Assert.Equal([next], Find<UTTextBox>().stack);
    }

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.French)]
    [InlineData(Language.German)]
    [InlineData(Language.Spanish)]
    [InlineData(Language.Russian)]
    public void EveryPageCanBeReachedAndFitsInEveryLanguage(Language language)
    {
        VelmoreBase.Localizator!.SetSystemLanguage(language);
        _host.Tap("ItemL_0");
        var box = Find<UTTextBox>();
        var seen = new HashSet<string>();
        var faults = new List<string>();
        var open = new Queue<string>(["training", "towers", "statistics", "achievements"]);
        while (open.TryDequeue(out var id))
        {
            if (!seen.Add(id)) continue;
            var (name, position) = PagePuzzle.Split(id);
            var row = ExtensionsBase.GetRef<ReferencePage>(ReferenceType.Ovidra, name)!;
            foreach (var spot in row.puzzle?.Show(name, position, DateTime.UnixEpoch) ?? row.spots)
                if (spot.page.Length > 0) open.Enqueue(spot.page);
            // A position has the words of its puzzle.
            if (position.Length > 0) continue;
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

        Assert.Equal(ExtensionsBase.GetRefs<ReferenceOvidra>(ReferenceType.Ovidra)!.Items.Select(static row => row.Id).Order(), seen.Where(static id => PagePuzzle.Split(id).Position.Length == 0).Order());
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.Empty(_host.Errors);

        void Measure(string text, Text label)
        {
            var size = TextLayout.Build(text, label.Look, label.Rect.Size.X).Size;
            if (size.Y > label.Rect.Size.Y) faults.Add($"{label.Object.Name} of {box.stack[^1]} is {size.Y:0} high, not {label.Rect.Size.Y:0}");
        }
    }

    /// <summary>As many moves as the texts promise, and no more taps than that.</summary>
    [Theory]
    [InlineData("cups", 4)]
    [InlineData("coins", 3)]
    [InlineData("pancakes", 5)]
    [InlineData("frogs", 8)]
    [InlineData("frogs7", 15)]
    [InlineData("windows", 5)]
    [InlineData("house", 9)]
    [InlineData("duel", 3)]
    [InlineData("training29", 13)]
    [InlineData("towers", 14)]
    [InlineData("towers4", 30)]
    [InlineData("towers5", 62)]
    public void PuzzlesAreSolvedInSoManyTaps(string id, int taps)
    {
        var puzzle = ExtensionsBase.GetRef<ReferencePage>(ReferenceType.Ovidra, id)!.puzzle!;
        var known = new HashSet<string>();
        var reached = new List<string> { id };
        for (var done = 0; done < taps; done++)
        {
            Assert.DoesNotContain($"{id}_answer", reached);
            reached = [.. reached.Where(static page => !page.EndsWith("_no", StringComparison.Ordinal))
                .SelectMany(page => puzzle.Show(id, PagePuzzle.Split(page).Position, DateTime.UnixEpoch)).Select(static spot => spot.page).Where(page => page.Length > 0 && known.Add(page))];
        }

        Assert.Contains($"{id}_answer", reached);
    }

    [Fact]
    public void WhoHasSolvedAllFindsOtherWindowsEachDay()
    {
        Find<ProfileOvidra>().GetDatas<DataOvidra>(ReferenceType.Ovidra)!.Stations["training"] = "training_end";
        _host.Tap("ItemL_0");
        Assert.Equal(["daily"], Find<UTTextBox>().stack);
        var puzzle = ExtensionsBase.GetRef<ReferencePage>(ReferenceType.Ovidra, "daily")!.puzzle!;
        var days = Enumerable.Range(0, 30).Select(day => string.Concat(puzzle.Show("daily", "", DateTime.UnixEpoch.AddDays(day)).Select(static spot => spot.picture)));
        Assert.Distinct(days);
    }

    /// <summary>A book from before the solved ones were kept counts all up to its place; leafing on counts nothing.</summary>
    [Fact]
    public void OnlySolvedRiddlesCountAndMarkTheirChapter()
    {
        var data = Find<ProfileOvidra>().GetDatas<DataOvidra>(ReferenceType.Ovidra)!;
        data.Stations["training"] = "training9";
        _host.Tap("ItemL_0");
        var box = Find<UTTextBox>();
        box._SetPage("chapters");
        Assert.Empty(Stars());
        foreach (var page in (string[])["training9", "training9_answer", "steps", "sign5", "chapters"]) box._SetPage(page);
        Assert.Equal(10, data.AllSolved.Count);
        Assert.Single(Stars());
        _host.Restart();
        _host.Run(2);
        Assert.Equal(10, Find<ProfileOvidra>().GetDatas<DataOvidra>(ReferenceType.Ovidra)!.AllSolved.Count);

        IEnumerable<SceneObject> Stars() => box.textLabel!.Object.Children.Where(static child => child.Name == "star");
    }

    [Fact]
    public void ABookThatStoppedAtAnOldRiddleGoesOnInItsPlace()
    {
        Find<ProfileOvidra>().GetDatas<DataOvidra>(ReferenceType.Ovidra)!.Stations["training"] = "fog";
        _host.Tap("ItemL_0");
        Assert.Equal(["house"], Find<UTTextBox>().stack);
    }

    [Fact]
    public void TheRightAnswerOfThreeStandsAnywhere()
    {
        var places = ExtensionsBase.GetRefs<ReferenceOvidra>(ReferenceType.Ovidra)!.items.Where(static row => row.isStation)
            .Select(static row => Regex.Matches(row.Description.Translate(), "{[^,}]*,[^,}]*,([^,}]*)}").Select(static link => link.Groups[1].Value.EndsWith("_answer", StringComparison.Ordinal)).ToList())
            .Where(static answers => answers.Count == 3 && answers.Contains(true)).CountBy(static answers => answers.IndexOf(true)).ToDictionary();
        Assert.All(places.Values, count => Assert.InRange(count, places.Values.Sum() / 4, places.Values.Sum() * 2 / 5));
    }

    [Fact]
    public void TilesFollowTheWindowsSize()
    {
        var menu = Find<WindowMenuOvidra>();
        var tiles = menu.Object.GetComponentsInChildren<ItemMenuOvidra>();
        menu.Rect.SizeDelta = new(-900, -500);
        _host.Step(2);
        var inside = menu.Rect.Rect;
        Assert.Equal(6, tiles.Count);
        Assert.All(tiles, tile =>
        {
            Assert.True(inside.Contains(tile.Rect.AnchoredPosition - (tile.Rect.Size / 2)));
            Assert.True(inside.Contains(tile.Rect.AnchoredPosition + (tile.Rect.Size / 2)));
        });
        Assert.Equal(Find<ProfileOvidra>().GetDatas<DataOvidra>(ReferenceType.Ovidra), menu.Data);
    }
}
