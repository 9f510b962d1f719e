/*
 * Adds a rule to the content check when the assembly loads; each run of the rule builds a new
 * instance and calls Look. The constructor makes the templates under UI/Parts and gathers their
 * windows and page enablers, and it has to be through with all of them before links can be judged
 * against the pages found. Look then takes the screens one by one, in pairs, and last goes through
 * the templates for links and row names. What it finds goes into the error list that the check
 * handed in.
 */
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Xml;
using System.Xml.Linq;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// What the check of content says about the screens of a game together: those that nobody would see, that get in each
/// other's way, pages without a window, which are a blank screen with no way back, and rows that only a class names.
/// </summary>
internal sealed class ScreenRules
{
    private const string Parts = "UI/Parts/";

    /// <summary>Pages that stand without a window of their own.</summary>
    private static readonly HashSet<Page> Free = [Page.None, Page.Base, Page.Main, Page.Battle, Page.LoadingScreen];

    private readonly World _world;
    private readonly List<ContentError> _errors;
    private readonly Func<string, bool> _isRow;
    private readonly List<Screen> _screens = [];
    private readonly HashSet<Page> _shown = [];

    private ScreenRules(World world, List<ContentError> errors)
    {
        (_world, _errors, _isRow) = (world, errors, RowIds.In(world));
        foreach (var path in world.Content.List("templates", "UI/Parts", ".xml"))
        {
            foreach (var component in Make(path))
            {
                // A window that lists no page counts as one of the base page. An enabler's empty
                // list stays empty.
                if (component is Window window) _screens.Add(new Screen(path, window, window.pages.Count == 0 ? [Page.Base] : window.pages, window.hideOnStart));
                if (component is PageEnabler enabler) _screens.Add(new Screen(path, enabler, enabler.pages, enabler.hideOnStart));
            }
        }

        // Pages of enablers count too, so a link to a page that only an enabler shows is not
        // reported.
        foreach (var screen in _screens) _shown.UnionWith(screen.Pages);
    }

    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "the engine runs it when a game names this assembly")]
    internal static void Register() => ContentCheck.AddRule(static (world, errors) => new ScreenRules(world, errors).Look());

    private void Look()
    {
        foreach (var screen in _screens)
        {
            LookAtFirstSight(screen);
            // Base is reported only while no template writes it; once pageOnClose is written,
            // leaving the match counts as intended.
            if (screen is { Component: Window { pageOnClose: Page.Base } } && IsIn(screen, "Battle") && !IsWritten(screen, nameof(Window.pageOnClose)))
                Report(screen, "closing it throws the player out of the match: write its pageOnClose");
        }

        // Each pair is met once, and the error goes to the later screen: three screens give 0-1,
        // 0-2 and 1-2.
        for (var i = 0; i < _screens.Count; i++)
            for (var j = 0; j < i; j++) LookAtPair(_screens[j], _screens[i]);
        // Templates of the common folder are searched for links only below UI/Parts and
        // SystemInstantiator; those of the game are searched wherever they lie.
        foreach (var path in _world.Content.List("templates", "", ".xml"))
            if (path.StartsWith(Parts, StringComparison.Ordinal) || path.StartsWith("SystemInstantiator/", StringComparison.Ordinal) || !IsShared(path)) LookAtLinks(path);
    }

    /// <summary>What a page creates misses the request that created it, so it has to stand as that page wants it.</summary>
    private void LookAtFirstSight(Screen screen)
    {
        // The folder below UI/Parts decides which page comes first. Screens in other folders get
        // None and are passed over.
        var first = IsIn(screen, "Battle") ? Page.Battle : IsIn(screen, "Base") || IsIn(screen, "Common") ? Page.Base : Page.None;
        // A screen is right when it either lists the first page or starts hidden, but not both and
        // not neither. Listed and hidden is true against true, so nobody sees it; unlisted and
        // shown is false against false, so it covers the page. A written hideOnStart settles the
        // matter either way.
        if (first == Page.None || screen.Pages.Contains(first) != screen.HidesOnStart || IsWritten(screen, "hideOnStart")) return;
        Report(screen, screen.HidesOnStart
            ? $"nobody sees it when page {first} opens first: write hideOnStart=\"false\""
            : $"it covers page {first} at the start: write hideOnStart=\"true\"");
    }

    private void LookAtPair(Screen a, Screen b)
    {
        // Only two windows that both answer the back key can get in each other's way here.
        if (a.Component is not Window { closesOnBackKey: true } one || b.Component is not Window { closesOnBackKey: true } other) return;
        // Windows of different folders are compared only if one of them is in Common.
        if (PartOf(a) != PartOf(b) && !IsIn(a, "Common") && !IsIn(b, "Common")) return;
        // Without a shared page FirstOrDefault gives the enum's default, so this relies on None
        // being its zero value. Base is left out, as many windows may stand there, and only a pair
        // of one common and one game file is reported.
        if (a.Pages.Intersect(b.Pages).Except([Page.Base]).FirstOrDefault() is var page and not Page.None && IsShared(a.Path) != IsShared(b.Path))
            Report(b, $"on page {page} {a.Path} opens as well: give the game's file the name of the common one");
        // Two windows that close to the same page do not conflict, nor does one that closes to
        // None. Unlike above, Base counts as a shared page here.
        if (one.pageOnClose == other.pageOnClose || one.pageOnClose == Page.None || other.pageOnClose == Page.None || !a.Pages.Intersect(b.Pages).Any()) return;
        Report(b, $"on page {a.Pages.Intersect(b.Pages).First()} {a.Path} answers the back key as well, and closes to another page: switch closesOnBackKey off at one of them");
    }

    private void LookAtLinks(string path)
    {
        foreach (var component in Make(path))
        {
            // Distinct keeps a component that names the same page in several fields to one error.
            foreach (var page in Links(component).Where(page => !Free.Contains(page) && !_shown.Contains(page)).Distinct())
                _errors.Add(new ContentError(FileOf(path), LineOf(path, component), $"{component.GetType().Name} leads to page {page}, which has no window"));
            foreach (var (field, id) in Rows(component).Where(row => !_isRow(row.Id)))
                _errors.Add(new ContentError(FileOf(path), LineOf(path, component), $"{component.GetType().Name}: there is no row '{id}', which its {field} names unless told otherwise"));
        }
    }

    /// <summary>The rows that an object's fields name, written in content or not.</summary>
    private static IEnumerable<(string Field, string Id)> Rows(Component component) =>
        from field in component.GetType().GetFields()
        where field.GetCustomAttribute<ContentKeyAttribute>() is { Kind: "row" }
        let value = field.GetValue(component)
        from id in value as IEnumerable<string> ?? [value as string ?? ""]
        where id.Length > 0
        select (field.Name, id);

    /// <summary>The pages that an object's fields name, and those that its switches lead to.</summary>
    private static IEnumerable<Page> Links(object item, bool isWhole = true)
    {
        // Reads public fields, inherited ones included. Objects of this assembly held in a field
        // are searched too, but one level deep: the inner call passes isWhole as false, so objects
        // that refer to each other cannot make it run on forever. Components and collections are
        // not entered.
        foreach (var field in item.GetType().GetFields())
        {
            var value = field.IsStatic ? null : field.GetValue(item);
            if (value is Page page) yield return page;
            else if (value is true && field.GetCustomAttribute<OpensAttribute>() is { } opens) yield return opens.Page;
            else if (isWhole && value is not (null or Component or System.Collections.IEnumerable) && value.GetType().Assembly == typeof(ScreenRules).Assembly)
                foreach (var inner in Links(value, isWhole: false)) yield return inner;
        }
    }

    private List<Component> Make(string path)
    {
        try
        {
            // Inactive objects are included because many screens start hidden. A template that is
            // not found gives an empty list.
            return _world.Templates.Find(path)?.Make().GetComponentsInChildren<Component>(includeInactive: true) ?? [];
        }
        catch (ContentException)
        {
            // The check names the faults of each file by itself.
            return [];
        }
    }

    private void Report(Screen screen, string text) =>
        _errors.Add(new ContentError(FileOf(screen.Path), LineOf(screen.Path, screen.Component), $"{screen.Component.GetType().Name}: {text}"));

    /// <summary>
    /// "UI/Parts/Battle/Score" splits into UI, Parts, Battle and Score, so index 2 is the folder.
    /// The path must have at least three parts.
    /// </summary>
    private static string PartOf(Screen screen) => screen.Path.Split('/')[2];

    private static bool IsIn(Screen screen, string part) => PartOf(screen) == part;

    private bool IsShared(string path) => FileOf(path).StartsWith(ContentFolders.Common + "/", StringComparison.Ordinal);

    private string FileOf(string path) => _world.Content.Shown(_world.Content.Find("templates", path, ".xml")!);

    /// <summary>
    /// Matches the element by the last part of its dotted name and takes the first of that type. A
    /// component that comes from a used template has no element here, so its line is 1.
    /// </summary>
    private int LineOf(string path, Component component) =>
        Elements(path).Where(element => element.Name.LocalName.Split('.')[^1] == component.GetType().Name).Cast<IXmlLineInfo>().FirstOrDefault()?.LineNumber ?? 1;

    /// <summary>Whether somebody has thought of a field: here or in a template that this one uses.</summary>
    private bool IsWritten(Screen screen, string field)
    {
        return In(screen.Path);

        // Follows Use elements into their templates, so a field written further down counts as
        // written. Case is ignored in the field's name only.
        bool In(string path) => Elements(path).Any(element =>
            (element.Name.LocalName.Split('.')[^1] == screen.Component.GetType().Name && element.Attributes().Any(attribute => string.Equals(attribute.Name.LocalName, field, StringComparison.OrdinalIgnoreCase)))
            || (element.Name == "Use" && element.Attribute("template") is { } used && In(used.Value)));
    }

    /// <summary>
    /// SetLineInfo is needed for LineOf: without it the elements carry no line numbers.
    /// </summary>
    private IEnumerable<XElement> Elements(string path) =>
        XDocument.Load(_world.Content.Find("templates", path, ".xml")!, LoadOptions.SetLineInfo).Descendants();

    private sealed record Screen(string Path, Component Component, List<Page> Pages, bool HidesOnStart);
}
