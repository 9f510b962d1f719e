using System.Numerics;
using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>
/// Shows pale blocks where the next plan wants some, and leads to the layer on which they are missing. Any kind of block
/// will do: it is the player's house. Whoever would rather build something else just does so. Where a plan is finished, life
/// moves in.
/// </summary>
public class PlanGuide : VelmoreBase
{
    internal const string Pale = "pale";

    private const float Near = 0.6f;
    private const float Far = 0.16f;

    /// <summary>What is to be built now is as bright as in the sun: pale stone on stone would be lost.</summary>
    private static readonly Color Sunny = new(1.7f, 1.3f, 0.75f, Near);
    private const float HopTime = 0.35f;

    /// <summary>A layer's last missing blocks glow, or nobody would find them between the walls.</summary>
    private const int Few = 8;
    private const float Glow = 0.4f;
    private const float GlowPace = 2.5f;
    private static readonly Color Golden = new(2.6f, 1.55f, 0.5f);

    /// <summary>So long a finished house is looked at before the next plan lies there.</summary>
    private const float PrideSeconds = 6;

    public FieldController? field;
    public FixedCamera? view;
    public Evening? evening;

    [EffectSelector]
    public int doneEffect = -1;

    [ContentKey("sound")]
    public int doneSound = -1;

    private readonly List<(Vector3 Place, SceneObject Pale)> _pale = [];
    private List<BlockPlan> _plans = [];
    private (int Stage, int Blocks) _seen = (-1, -1);
    private int _lowest;
    private int _missing;
    private int _missingHere;
    private int? _leadTo;
    private float _pride;

    /// <summary>What was whole once counts, whatever the player changes later.</summary>
    private readonly HashSet<BlockPlan> _finished = [];

    /// <summary>The kind that the hand took after the plan. With any other one the player builds as he likes.</summary>
    private ReferenceBlock? _given;
    private bool _isWanted;

    /// <summary>What is built now; nothing when all plans are done.</summary>
    public BlockPlan? Current { get; private set; }

    /// <summary>How much of it stands; when all plans are done, how many blocks the player has added to the village.</summary>
    public int Built { get; private set; }

    public int Finished => _finished.Count;

    public int Count => _plans.Count;

    protected override void OnStart()
    {
        _plans = Object.GetComponentsInChildren<BlockPlan>();
        view?.Prefers = static thing => thing.Name == Pale;
    }

    protected override void OnFrame()
    {
        if (field == null || UI?.CurrentPage != Page.Base || ExtensionsBase.GetDatas<DataBlocks>(ReferenceType.Blocks) is not { } kinds) return;
        if (kinds.IsNew) Begin(kinds);
        if ((_pride -= World.Time.Delta) > 0) return;
        if (_seen != (field.Stage, field.Field.Count)) Look(kinds);
        if (_leadTo == field.Stage) _leadTo = null;
        else if (_leadTo is { } stage && view is { IsHolding: false }) view.Move(Math.Sign(stage - field.Stage));
        if (_missingHere is > 0 and <= Few) Shine(Near + (Glow * MathF.Abs(MathF.Sin((float)(World.Time.Now * GlowPace % MathF.Tau)))));
    }

    /// <summary>Lets the hand take the kind that the plan wants in a cell, unless the player has chosen one.</summary>
    public void Offer(Vector3 cell)
    {
        if (ExtensionsBase.GetDatas<DataBlocks>(ReferenceType.Blocks) is not { } kinds || kinds.Current != _given) return;
        var index = _pale.FindIndex(pale => pale.Place == cell);
        if (index >= 0) Give(kinds, Current!.Cells[index].Kind);
    }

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
        foreach (var whole in _plans.Where(plan => !_finished.Contains(plan) && plan.Cells.TrueForAll(cell => field.TryGetValue(cell.Place, out _))).ToList())
        {
            _finished.Add(whole);
            whole.ComeToLife();
            if (whole != Current) continue;
            Finish(whole);
            return;
        }

        if (Current == null || _finished.Contains(Current)) Begin(_plans.Find(plan => !_finished.Contains(plan)), kinds);
        if (Current is not { } plan)
        {
            Built = Math.Max(0, field.Field.Count - _plans.Sum(static plan => plan.Cells.Count));
            return;
        }

        var missing = plan.Cells.FindAll(cell => !field.TryGetValue(cell.Place, out _));
        var isBuiltHere = missing.Count < _missing && !missing.Exists(cell => (int)cell.Place.Y == field.Stage);
        (_missing, Built) = (missing.Count, plan.Cells.Count - missing.Count);
        _missingHere = missing.Count(cell => (int)cell.Place.Y == field.Stage);
        var lowest = (int)missing.Min(static cell => cell.Place.Y);
        if (lowest > _lowest || isBuiltHere) _leadTo = lowest;
        if (_leadTo < field.Stage && Built > 0) field.IsSeenThrough = true;
        _lowest = lowest;
        // Once the player's own choice is used up, the hand follows the plan again.
        var isWanted = missing.Exists(cell => Prefab(kinds, cell.Kind) == kinds.Current?.prefab);
        if (_isWanted && !isWanted) Give(kinds, missing.Find(cell => (int)cell.Place.Y == lowest).Kind);
        _isWanted = isWanted;
        foreach (var (place, pale) in _pale)
        {
            var isPresent = (int)place.Y == field.Stage;
            pale.SetLayer(World.Layers.Index(isPresent ? FieldController.Touchable : FieldController.Aside));
            // The whole house shows until its first layer stands; later what is above would only hide the next places.
            pale.SetActive((isPresent || lowest == 0 || (int)place.Y == lowest) && !field.TryGetValue(place, out _));
            pale.GetComponentInChildren<ModelRenderer>(includeInactive: true)?.Color = isPresent ? Sunny : Color.White.WithAlpha(Far);
        }
    }

    private void Begin(BlockPlan? plan, DataBlocks kinds)
    {
        (Current, _missing, _missingHere, _lowest, _given, _isWanted) = (plan, 0, 0, -1, kinds.Current, false);
        Draw(kinds);
        if (plan != null) view?.LookAt(plan.Middle);
    }

    private void Give(DataBlocks kinds, int kind)
    {
        if (kinds.All.ElementAtOrDefault(kind) is not { } given) return;
        kinds.Choose(given);
        _given = given.Reference;
    }

    private void Shine(float strength)
    {
        foreach (var (place, pale) in _pale)
            if ((int)place.Y == field!.Stage && pale.ActiveSelf) pale.GetComponentInChildren<ModelRenderer>()?.Color = Golden.WithAlpha(strength);
    }

    private void Draw(DataBlocks kinds)
    {
        foreach (var (_, pale) in _pale) pale.Destroy();
        _pale.Clear();
        foreach (var (place, kind, _) in Current?.Cells ?? [])
        {
            var pale = World.Templates.Create(Prefab(kinds, kind));
            (pale.Name, pale.Tag) = (Pale, "Field");
            pale.Transform.Position = place;
            if (pale.GetComponentInChildren<ModelRenderer>() is { } body)
            {
                body.CastsShadow = false;
                FieldController.Join(body, 0);
            }

            _pale.Add((place, pale));
        }
    }

    /// <summary>The whole house stands there, and nothing pale is left.</summary>
    private void Finish(BlockPlan plan)
    {
        (_pride, _seen) = (PrideSeconds, (-1, -1));
        (_missing, _missingHere, Built) = (0, 0, plan.Cells.Count);
        foreach (var (_, pale) in _pale) pale.SetActive(false);
        field!.IsSeenThrough = false;
        Celebrate(plan);
        evening?.Fall(PrideSeconds);
    }

    /// <summary>All its blocks hop, the lowest first.</summary>
    private void Celebrate(BlockPlan plan)
    {
        if (doneSound >= 0) Sounds?.Play(doneSound);
        Effects?.Play(doneEffect, plan.Middle with { Y = plan.Cells.Max(static cell => cell.Place.Y) + 1 }, Quaternion.Identity);
        foreach (var (place, _, _) in plan.Cells)
        {
            if (!field!.TryGetValue(place, out var block) || block.Find("look")?.Transform is not { } look) continue;
            World.Tweens.KillAll(look.Object);
            look.LocalScale = new Vector3(1.15f, 0.6f, 1.15f);
            World.Tweens.Scale(look, Vector3.One, HopTime + (place.Y * 0.12f)).Ease = Easing.OutBack;
        }
    }
}
