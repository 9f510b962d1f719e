using System.Numerics;
using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>
/// Shows pale blocks where the next plan wants some, and leads to the layer on which they are missing. Any kind of block
/// will do: it is the player's house. Whoever would rather build something else just does so.
/// </summary>
public class PlanGuide : VelmoreBase
{
    internal const string Pale = "pale";

    private const float Near = 0.5f;
    private const float Far = 0.16f;
    private const float HopTime = 0.35f;

    /// <summary>The last missing blocks glow, or nobody would find them between the walls.</summary>
    private const int Few = 8;
    private const float Glow = 0.4f;
    private const float GlowPace = 2.5f;
    private static readonly Color Golden = new(2, 1.5f, 0.5f);

    /// <summary>So long a finished house is looked at before the next plan lies there.</summary>
    private const float PrideSeconds = 4;

    public FieldController? field;
    public FixedCamera? view;

    [EffectSelector]
    public int doneEffect = -1;

    [ContentKey("sound")]
    public int doneSound = -1;

    private readonly List<(Vector3 Place, SceneObject Pale)> _pale = [];
    private List<BlockPlan> _plans = [];
    private (int Stage, int Blocks) _seen = (-1, -1);
    private int _lowest;
    private int _missing;
    private int? _leadTo;
    private BlockPlan? _finished;
    private float _pride;

    /// <summary>What is built now; nothing when all plans are done.</summary>
    public BlockPlan? Current { get; private set; }

    public int Built { get; private set; }

    protected override void OnStart() => _plans = Object.GetComponentsInChildren<BlockPlan>();

    protected override void OnFrame()
    {
        if (field == null || UI?.CurrentPage != Page.Base || ExtensionsBase.GetDatas<DataBlocks>(ReferenceType.Blocks) is not { } kinds) return;
        if (kinds.IsNew) Begin(kinds);
        if ((_pride -= World.Time.Delta) > 0) return;
        if (_seen != (field.Stage, field.Field.Count)) Look(kinds);
        if (_leadTo == field.Stage) _leadTo = null;
        else if (_leadTo is { } stage && view is { IsHolding: false }) view.Move(Math.Sign(stage - field.Stage));
        if (_missing is > 0 and <= Few) Shine(Near + (Glow * MathF.Abs(MathF.Sin((float)(World.Time.Now * GlowPace % MathF.Tau)))));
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
        var plan = _plans.Find(plan => plan.Cells.Exists(cell => !field.TryGetValue(cell.Place, out _)));
        if (plan != Current)
        {
            if (Current is { } last && last != _finished && last.Cells.TrueForAll(cell => field.TryGetValue(cell.Place, out _)))
            {
                Finish(last);
                return;
            }

            Current = plan;
            Draw(kinds);
            _lowest = -1;
        }

        if (plan == null)
        {
            _missing = 0;
            return;
        }

        var missing = plan.Cells.FindAll(cell => !field.TryGetValue(cell.Place, out _));
        var isBuiltHere = missing.Count < _missing && !missing.Exists(cell => (int)cell.Place.Y == field.Stage);
        (_missing, Built) = (missing.Count, plan.Cells.Count - missing.Count);
        var lowest = (int)missing.Min(static cell => cell.Place.Y);
        if (lowest > _lowest || isBuiltHere) _leadTo = lowest;
        if (_leadTo < field.Stage) field.IsSeenThrough = true;
        _lowest = lowest;
        foreach (var (place, pale) in _pale)
        {
            var isPresent = (int)place.Y == field.Stage;
            pale.SetLayer(World.Layers.Index(isPresent ? FieldController.Touchable : FieldController.Aside));
            pale.SetActive(!field.TryGetValue(place, out _));
            pale.GetComponentInChildren<ModelRenderer>(includeInactive: true)?.Color = Color.White.WithAlpha(isPresent ? Near : Far);
        }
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
        (_finished, _pride, _seen) = (plan, PrideSeconds, (-1, -1));
        (_missing, Built) = (0, plan.Cells.Count);
        foreach (var (_, pale) in _pale) pale.SetActive(false);
        field!.IsSeenThrough = false;
        Celebrate(plan);
    }

    /// <summary>All its blocks hop, the lowest first.</summary>
    private void Celebrate(BlockPlan plan)
    {
        if (doneSound >= 0) Sounds?.Play(doneSound);
        var places = plan.Cells.ConvertAll(static cell => cell.Place);
        var middle = (places.Aggregate(Vector3.Min) + places.Aggregate(Vector3.Max)) / 2;
        Effects?.Play(doneEffect, middle with { Y = places.Max(static place => place.Y) + 1 }, Quaternion.Identity);
        foreach (var place in places)
        {
            if (!field!.TryGetValue(place, out var block) || block.Find("look")?.Transform is not { } look) continue;
            World.Tweens.KillAll(look.Object);
            look.LocalScale = new Vector3(1.15f, 0.6f, 1.15f);
            World.Tweens.Scale(look, Vector3.One, HopTime + (place.Y * 0.12f)).Ease = Easing.OutBack;
        }
    }
}
