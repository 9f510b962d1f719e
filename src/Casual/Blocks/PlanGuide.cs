using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>
/// Shows pale blocks where the next plan wants some, and leads to the layer on which they are missing. Any kind of block
/// will do: it is the player's house, only water, windows and lamps are what they are. Beside the plans there are ideas, to be
/// built as the player likes, and every new day brings one. Where something is finished, life moves in.
/// </summary>
public class PlanGuide : VelmoreBase
{
    internal const string Pale = "pale";

    /// <summary>So many blocks beside a plan's own are no house.</summary>
    private const int Strays = 3;

    private const float Near = 0.6f;
    private const float Far = 0.16f;

    /// <summary>What is to be built now is as bright as in the sun: pale stone on stone would be lost.</summary>
    private static readonly Color Sunny = new(1.7f, 1.3f, 0.75f, Near);
    private static readonly Color Clear = new(0.8f, 1, 1.25f, Near);
    private const float HopTime = 0.35f;

    /// <summary>A layer's last missing blocks glow, or nobody would find them between the walls.</summary>
    private const int Few = 8;
    private const float Glow = 0.4f;
    private const float GlowPace = 2.5f;
    private static readonly Color Golden = new(2.6f, 1.55f, 0.5f);

    /// <summary>So long a finished house is looked at before the next plan lies there.</summary>
    private const float PrideSeconds = 6;

    /// <summary>So long a new plan shows whole. Later what comes above would only hide the next places.</summary>
    private const float PreviewSeconds = 5;

    /// <summary>When the last plan is built, the view flies from house to house.</summary>
    private const float StopSeconds = 1.8f;
    private const float TourSpeed = 1.6f;

    /// <summary>How many degrees the view is turned for something that shows so much more of a plan.</summary>
    private const float TurnForAll = 160;

    private static readonly float[] Turns = [0, 40, -40, 80, -80, 120, -120, 180];

    public FieldController? field;
    public FixedCamera? view;
    public Evening? evening;

    [EffectSelector]
    public int doneEffect = -1;

    [ContentKey("sound")]
    public int doneSound = -1;

    private readonly List<(Vector3 Place, string Kind, SceneObject Pale)> _pale = [];
    private List<BlockPlan> _plans = [];
    private (int Stage, int Blocks) _seen = (-1, -1);
    private int _lowest;
    private int _missing;
    private int _missingHere;
    private int? _leadTo;
    private float _pride;
    private float _preview;

    /// <summary>The view has left the plan for an idea that was just built.</summary>
    private bool _isAway;
    private Routine? _tour;

    /// <summary>What was whole once counts, whatever the player changes later.</summary>
    private readonly HashSet<BlockPlan> _finished = [];

    private List<BlockIdea> _ideas = [];
    private readonly HashSet<BlockIdea> _built = [];
    private int _judged = -1;
    private int _skipped;

    /// <summary>The kind that the hand took after the plan, and the plan's own one.</summary>
    private (ReferenceBlock? Block, int Kind) _given;

    /// <summary>What the player takes in place of a plan's kind: red walls stay red on each floor, and the roof is a roof.</summary>
    private readonly Dictionary<int, ReferenceBlock> _instead = [];

    /// <summary>What is built now; nothing when all plans are done.</summary>
    public BlockPlan? Current { get; private set; }

    /// <summary>How much of it stands.</summary>
    public int Built { get; private set; }

    /// <summary>What somebody would like to see, to be built wherever and however the player likes.</summary>
    public BlockIdea? Idea { get; private set; }

    /// <summary>The idea came with this day.</summary>
    public bool IsIdeaNew => Idea is { after: null } && DayIdeas.ElementAtOrDefault(Days - 1) == Idea;

    public int IdeasBuilt => _built.Count;

    public int IdeaCount => _ideas.Count;

    public bool IsTouring => _tour is { IsDone: false };

    public int Finished => _finished.Count;

    public int Count => _plans.Count;

    private IEnumerable<BlockIdea> DayIdeas => _ideas.Where(static idea => idea.after == null);

    /// <summary>On how many days after the first one the player has been here.</summary>
    private static int Days => (int)(Long("longs.days")?.Value ?? 0);

    protected override void OnStart()
    {
        _plans = Object.GetComponentsInChildren<BlockPlan>();
        _ideas = Object.GetComponentsInChildren<BlockIdea>();
        view?.Prefers = static thing => thing.Name == Pale;
    }

    protected override void OnFrame()
    {
        if (field == null || UI?.CurrentPage != Page.Base || ExtensionsBase.GetDatas<DataBlocks>(ReferenceType.Blocks) is not { } kinds) return;
        if (kinds.IsNew) Begin(kinds);
        if (IsTouring || (_pride -= World.Time.Delta) > 0) return;
        if (_isAway) ShowPlan();
        _isAway = false;
        if (_preview > 0 && (_preview -= World.Time.Delta) <= 0) _seen = (-1, -1);
        if (_seen != (field.Stage, field.Field.Count)) Look(kinds);
        if (_judged != field.Field.Count && view is not { IsHolding: true }) Judge();
        if (_leadTo == field.Stage) _leadTo = null;
        else if (_leadTo is { } stage && view is { IsHolding: false }) view.Move(Math.Sign(stage - field.Stage));
        if (_missingHere is > 0 and <= Few) Shine(Near + (Glow * MathF.Abs(MathF.Sin((float)(World.Time.Now * GlowPace % MathF.Tau)))));
    }

    /// <summary>Whether the plan has a block in a cell.</summary>
    public bool IsWanted(Vector3 cell) => _pale.Exists(pale => pale.Place == cell);

    /// <summary>The block that a cell must have, whatever the player has in hand: water, a window or a lamp.</summary>
    public string? Needs(Vector3 cell) => _pale.Find(pale => pale.Place == cell).Kind is var kind && kind is FieldController.Glass or FieldController.Lamp ? kind : null;

    /// <summary>Leads back to what is built now.</summary>
    public void ShowPlan()
    {
        if (Current == null || IsTouring) return;
        Show(Current);
        _leadTo = _lowest;
    }

    /// <summary>Shows another idea, and where it could be built.</summary>
    public void SkipIdea()
    {
        _skipped++;
        Choose();
        if ((Idea?.to ?? Idea?.from) is { } place) Show(place);
    }

    private static DataLong? Long(string id) => ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id);

    private static string Prefab(DataBlocks kinds, int kind) => kinds.All.ElementAtOrDefault(kind)?.Reference?.prefab ?? "";

    /// <summary>A newcomer finds a house that somebody has begun.</summary>
    private void Begin(DataBlocks kinds)
    {
        kinds.IsNew = false;
        foreach (var cell in _plans.SelectMany(static plan => plan.Cells).Where(static cell => cell.IsGiven)) field!.Build(Prefab(kinds, cell.Kind), cell.Place);
        field!.IsSeenThrough = false;
    }

    private void Look(DataBlocks kinds)
    {
        _seen = (field!.Stage, field.Field.Count);
        var known = Long("longs.plans");
        foreach (var (index, whole) in _plans.Index())
        {
            var isKnown = ((known?.Value >> index) & 1) == 1;
            if (_finished.Contains(whole) || !(isKnown || whole.Cells.TrueForAll(cell => field.TryGetValue(cell.Place, out _)))) continue;
            _finished.Add(whole);
            _judged = -1;
            whole.ComeToLife();
            if (!isKnown) known?.Set(known.Value | (1L << index));
            if (whole != Current) continue;
            Finish(whole);
            return;
        }

        if (Current == null || _finished.Contains(Current)) Begin(_plans.Where(plan => !_finished.Contains(plan)).OrderBy(IsBuiltOver).FirstOrDefault(), kinds);
        if (Current is not { } plan) return;
        var missing = plan.Cells.FindAll(cell => !field.TryGetValue(cell.Place, out _));
        var isBuiltHere = missing.Count < _missing && !missing.Exists(cell => (int)cell.Place.Y == field.Stage);
        if (missing.Count < _missing) _preview = 0;
        (_missing, Built) = (missing.Count, plan.Cells.Count - missing.Count);
        _missingHere = missing.Count(cell => (int)cell.Place.Y == field.Stage);
        var lowest = (int)missing.Min(static cell => cell.Place.Y);
        if (lowest > _lowest || isBuiltHere) _leadTo = lowest;
        if (_leadTo < field.Stage && Built > 0) field.IsSeenThrough = true;
        // For each layer the hand takes what most of it is made of, or what the player has taken in its place before.
        if (lowest != _lowest) Give(kinds, Main(missing.FindAll(cell => (int)cell.Place.Y == lowest)));
        _lowest = lowest;
        foreach (var (place, kind, pale) in _pale)
        {
            var isPresent = (int)place.Y == field.Stage;
            pale.SetLayer(World.Layers.Index(isPresent ? FieldController.Touchable : FieldController.Aside));
            pale.SetActive((isPresent || _preview > 0 || (int)place.Y == lowest) && !field.TryGetValue(place, out _));
            pale.GetComponentInChildren<ModelRenderer>(includeInactive: true)?.Color = !isPresent ? Color.White.WithAlpha(Far) : kind == FieldController.Glass ? Clear : Sunny;
        }
    }

    /// <summary>The kind that most of the cells want which leave the choice to the player.</summary>
    private int Main(List<(Vector3 Place, int Kind, bool IsGiven)> cells) =>
        cells.GroupBy(static cell => cell.Kind).MaxBy(kind => Needs(kind.First().Place) == null ? kind.Count() : 0)!.Key;

    /// <summary>The player has built something of his own there; other plans come before this one.</summary>
    private bool IsBuiltOver(BlockPlan plan)
    {
        var cells = plan.Cells.Select(static cell => cell.Place).ToHashSet();
        var (least, most) = plan.Box;
        return field!.Field.Count(block => block.Transform.Position is var at && at.X >= least.X && at.X < most.X && at.Z >= least.Z && at.Z < most.Z && !cells.Contains(at)) > Strays;
    }

    private void Begin(BlockPlan? plan, DataBlocks kinds)
    {
        (Current, _missing, _missingHere, _lowest, _given, _preview) = (plan, 0, 0, -1, default, PreviewSeconds);
        _instead.Clear();
        Draw(kinds);
        if (plan != null) Show(plan);
    }

    /// <summary>Turns the view to the side from which most of a plan can be seen.</summary>
    private void Show(BlockPlan plan, float speed = 3)
    {
        if (view == null) return;
        var own = plan.Cells.Select(static cell => cell.Place).ToHashSet();
        var turn = Turns.MinBy(turn =>
        {
            var way = view.Towards(turn);
            return MathF.Abs(turn) + (TurnForAll * plan.Cells.Count(cell => IsHidden(cell.Place + new Vector3(0.5f), way)) / plan.Cells.Count);
        });
        view.Frame(plan.Box.Least, plan.Box.Most, turn, speed);

        bool IsHidden(Vector3 point, Vector3 way)
        {
            for (var i = 0; i < 14; i++)
            {
                point += way * 0.7f;
                var cell = new Vector3(MathF.Floor(point.X), MathF.Floor(point.Y), MathF.Floor(point.Z));
                if (!own.Contains(cell) && field!.TryGetValue(cell, out _)) return true;
            }

            return false;
        }
    }

    /// <summary>Looks whether what the player has added is one of the ideas.</summary>
    private void Judge()
    {
        if (Long("longs.ideas") is not { } known) return;
        _judged = field!.Field.Count;
        CountDays();
        var planned = _finished.Append(Current).SelectMany(static plan => plan?.Cells ?? []).Select(static cell => ((int)cell.Place.X, (int)cell.Place.Y, (int)cell.Place.Z)).ToHashSet();
        foreach (var (index, idea) in _ideas.Index())
        {
            var isKnown = ((known.Value >> index) & 1) == 1;
            if (isKnown)
            {
                _built.Add(idea);
                if (idea.Stands(field.Cells)) continue;
                idea.IsBuilt(field.Cells, planned);
                idea.ComeToLife();
            }
            else if (IsOpen(idea) && idea.IsBuilt(field.Cells, planned))
            {
                known.Set(known.Value | (1L << index));
                _built.Add(idea);
                idea.ComeToLife();
                Choose();
                Praise(idea);
                _judged = -1;
                return;
            }
        }

        Choose();
    }

    private void CountDays()
    {
        if (Long("longs.today") is not { } last || Long("longs.days") is not { } days) return;
        var today = World.Device.Today;
        if (today <= last.Value) return;
        if (last.Value > 0) days.Increment(1);
        last.Set(today);
    }

    private bool IsOpen(BlockIdea idea) => !_built.Contains(idea) && (idea.after != null ? _finished.Contains(idea.after) : DayIdeas.Take(Days).Contains(idea));

    /// <summary>The idea of the day is the first.</summary>
    private void Choose()
    {
        var open = _ideas.Where(IsOpen).OrderByDescending(idea => DayIdeas.ElementAtOrDefault(Days - 1) == idea).ToList();
        Idea = open.Count > 0 ? open[_skipped % open.Count] : null;
    }

    private void Give(DataBlocks kinds, int kind)
    {
        if (_given.Block != null && kinds.Current is { } chosen && chosen != _given.Block) _instead[_given.Kind] = chosen;
        var block = _instead.GetValueOrDefault(kind) ?? kinds.All.ElementAtOrDefault(kind)?.Reference;
        if (kinds.All.FirstOrDefault(other => other.Reference == block) is not { } given) return;
        kinds.Choose(given);
        _given = (block, kind);
    }

    private void Shine(float strength)
    {
        foreach (var (place, kind, pale) in _pale)
            if ((int)place.Y == field!.Stage && pale.ActiveSelf) pale.GetComponentInChildren<ModelRenderer>()?.Color = (kind == FieldController.Glass ? Clear : Golden).WithAlpha(strength);
    }

    private void Draw(DataBlocks kinds)
    {
        foreach (var (_, _, pale) in _pale) pale.Destroy();
        _pale.Clear();
        foreach (var (place, kind, _) in Current?.Cells ?? [])
        {
            var path = Prefab(kinds, kind);
            var pale = World.Templates.Create(path);
            (pale.Name, pale.Tag) = (Pale, "Field");
            pale.Transform.Position = place;
            if (pale.GetComponentInChildren<ModelRenderer>() is { } body)
            {
                body.CastsShadow = false;
                FieldController.Join(body, 0);
            }

            _pale.Add((place, path, pale));
        }
    }

    /// <summary>The whole house stands there, and nothing pale is left.</summary>
    private void Finish(BlockPlan plan)
    {
        (_missing, _missingHere, Built) = (0, 0, plan.Cells.Count);
        foreach (var (_, _, pale) in _pale) pale.SetActive(false);
        Rest(PrideSeconds);
        Show(plan);
        Celebrate(plan);
        if (_finished.Count == _plans.Count) _tour = StartRoutine(Tour());
    }

    /// <summary>Nobody builds now: evening falls, and all can be seen.</summary>
    private void Rest(float seconds)
    {
        (_pride, _seen) = (seconds, (-1, -1));
        field!.IsSeenThrough = false;
        if (doneSound >= 0) Sounds?.Play(doneSound);
        evening?.Fall(seconds);
    }

    /// <summary>Evening falls for an idea too, and the view goes where somebody uses what was built.</summary>
    private void Praise(BlockIdea idea)
    {
        Rest(PrideSeconds);
        _isAway = true;
        var (least, most) = (idea.Places.Aggregate(Vector3.Min), idea.Places.Aggregate(Vector3.Max));
        Effects?.Play(doneEffect, ((least + most) / 2) with { Y = most.Y + 1 }, Quaternion.Identity);
        view?.Frame(least with { Y = 0 }, most + Vector3.One);
        foreach (var place in idea.Places) Hop(new Vector3(MathF.Floor(place.X), place.Y - 1, MathF.Floor(place.Z)));
    }

    /// <summary>All that was built, house by house and then as a whole; a click ends it.</summary>
    private IEnumerator Tour()
    {
        evening?.Fall(PrideSeconds + (StopSeconds * (_plans.Count + 2)));
        for (var start = World.Time.Now; World.Time.Now < start + PrideSeconds - 2;) yield return null;
        foreach (var plan in _plans)
        {
            Show(plan, TourSpeed);
            Celebrate(plan);
            for (var start = World.Time.Now; World.Time.Now < start + StopSeconds;)
            {
                if (World.Input.PointerPressed(0))
                {
                    evening?.Fall(1);
                    _pride = 0;
                    yield break;
                }

                yield return null;
            }
        }

        view?.Frame(_plans.Select(static plan => plan.Box.Least).Aggregate(Vector3.Min), _plans.Select(static plan => plan.Box.Most).Aggregate(Vector3.Max), 0, TourSpeed);
        for (var start = World.Time.Now; World.Time.Now < start + (StopSeconds * 3);) yield return null;
        _pride = 0;
    }

    /// <summary>All its blocks hop, the lowest first.</summary>
    private void Celebrate(BlockPlan plan)
    {
        Effects?.Play(doneEffect, ((plan.Box.Least + plan.Box.Most) / 2) with { Y = plan.Box.Most.Y }, Quaternion.Identity);
        foreach (var (place, _, _) in plan.Cells) Hop(place);
    }

    private void Hop(Vector3 place)
    {
        if (!field!.TryGetValue(place, out var block) || block.Find("look")?.Transform is not { } look) return;
        World.Tweens.KillAll(look.Object);
        look.LocalScale = new Vector3(1.15f, 0.6f, 1.15f);
        World.Tweens.Scale(look, Vector3.One, HopTime + (place.Y * 0.12f)).Ease = Easing.OutBack;
    }
}
