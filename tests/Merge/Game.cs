using Varnok.Engine;

namespace Varnok.Tests;

/// <summary>The merge game with its own content, from the loading screen on, played by a scripted hand.</summary>
internal sealed class Game : IDisposable
{
    /// <param name="files">A folder of the game's content with the player's files to start with.</param>
    public Game(string? files = null)
    {
        Host = new HeadlessHost("merge", profile: files == null ? null : Path.Combine(ContentFolders.FindRoot(), "merge", files));
        Listen();
    }

    public HeadlessHost Host { get; }
    public World World => Host.World;

    /// <summary>Hears all that goes over the hub.</summary>
    public Listener Ear { get; } = new();

    public DataSlots Slots => ExtensionsBase.GetDatas<DataSlots>(ReferenceType.Slots)!;
    public DataUnitsMerge Units => ExtensionsBase.GetDatas<DataUnitsMerge>(ReferenceType.Units)!;
    public DataTutorial Tutorial => ExtensionsBase.GetData<DataTutorial>(ReferenceType.Tutorials, "tutorials.main")!;
    public PanelSlots Board => World.Find<PanelSlots>()!;

    public double Gold
    {
        get => Resource("resources.gold").Value;
        set => Resource("resources.gold").Set(value);
    }

    /// <summary>The levels on the board, slot by slot; 0 for an empty one.</summary>
    public long[] Levels => [.. Slots.All.Select(static slot => slot.DataUnit?.Level ?? 0)];

    public static DataResource Resource(string id) => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, id)!;

    public DataSlot Slot(int index) => (DataSlot)Slots.Items[index];

    public SceneObject Cell(int index) => Board.Dictionary[Slot(index)].Object;

    /// <summary>Waits for the first page after loading.</summary>
    public Page Arrive()
    {
        for (var i = 0; i < 600 && VelmoreBase.UI!.CurrentPage == Page.None; i++) Host.Step();
        Host.Step(5);
        return VelmoreBase.UI!.CurrentPage;
    }

    /// <summary>Goes on to the bay as a player who knows the game.</summary>
    public Game Enter(bool knowsGame = true)
    {
        if (Arrive() == Page.PrivacyPolicy) Tap("agree");
        Host.Run(0.5);
        if (!knowsGame) return this;
        while (!Tutorial.IsCompleted) Tutorial.IncrementStep();

        // There are no buttons left to discover.
        foreach (var feature in ExtensionsBase.GetDatas<DataFeatures>(ReferenceType.Features)!.All) feature.SetShow();
        foreach (var button in World.FindByName("Menu")!.Children) button.SetActive(true);

        // The gift of the day opens by itself.
        Close();
        Host.Run(1);
        Close();
        return this;
    }

    /// <summary>Goes on to the bay past the question for consent. The lessons are still to come.</summary>
    public Game Begin()
    {
        Arrive();
        Open(Page.Base);
        return this;
    }

    /// <summary>Opens a page as the game does, with what its window wants to know.</summary>
    public void Open(Page page, params object[] parameters)
    {
        Pages.Open(page, parameters);
        Host.Run(0.5);
    }

    public void Press(Button button)
    {
        button.Press();
        Host.Run(0.3);
    }

    /// <summary>A window, shown or not.</summary>
    public T Window<T>() where T : class => World.Roots.Select(static root => root.GetComponentInChildren<T>(includeInactive: true)).First(static found => found != null)!;

    /// <summary>Puts open ships of these levels on the board, 0 for an empty place.</summary>
    public void Place(params int[] levels)
    {
        for (var i = 0; i < levels.Length; i++) Slot(i).SetUnit(levels[i] == 0 ? "" : Units.ItemsByLevel[levels[i]].ReferenceId, UnitAction.BoughtFast);
        Host.Step(3);
    }

    public void Tap(string name)
    {
        // The window may have changed its size.
        Host.Step();
        Host.Tap(name, 0.2);
    }

    public void Drag(SceneObject from, SceneObject to) => Host.Hand.Drag(from, to);

    /// <summary>Back to the bay from whatever window is open.</summary>
    public void Close()
    {
        Pages.Open(Page.Base);
        Host.Run(0.2);
    }

    /// <summary>Ends the game, lets time pass and starts it again.</summary>
    public void Restart(TimeSpan away = default)
    {
        Host.Restart(away);
        Listen();
    }

    public void Dispose() => Host.Dispose();

    private void Listen()
    {
        Host.Step();
        // Tests of daily gifts need no career.
        World.Find<DailyBonusController>()?.minRank = 0;
        (ExtensionsBase.Instance(StaticType.UI) as ISender)!.AddSubscriber(Ear);
    }
}
