using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI.PENTRIX;

/// <summary>
/// Leads a new player through the first minutes: says what to do, points at it with a hand, counts the messages that say
/// that it was done, and supplies what a step needs when it is not there.
/// </summary>
public partial class PanelTutorialPentrix : UIBase, ISubscriber
{
    /// <summary>Seconds without a window before the next step: those that a merge opens come a moment later.</summary>
    private const float Calm = 0.6f;

    private const float GlideTime = 1.3f;
    private const float PulseTime = 1;
    private const float PulseSize = 0.2f;

    /// <summary>The share of a creature that is below its face.</summary>
    private const float Feet = 0.3f;

    [ContentKey("row")]
    public string tutorialId = "tutorials.main";

    /// <summary>Set once the player has seen the intro.</summary>
    public ReferenceGetter introShowedBool = new(ReferenceType.Bools, "bools.pentrix.intro");

    /// <summary>The frame around the target.</summary>
    public Image? image;

    public Image? hand;

    private DataTutorial? _dataTutorial;
    private PanelSlotsPentrix? _panelSlots;
    private ReferenceTutorialStep? _step;
    private Transform? _bound;
    private string _said = "";
    private float _free;
    private float _calm;
    private float _time;

    private static DataEpochPentrix? Epoch => GetDatas<DataEpochsPentrix>(ReferenceType.Epochs)?.GetEpochByNumber(0);

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ShowHand) _bound = parameters.Get<bool>() ? parameters.Get<Transform>() : null;
        if (_dataTutorial is { IsCompleted: false } tutorial && tutorial.CurrentStep?.message == message) tutorial.IncrementAmount();
    }

    /// <summary>Shows what the present step wants. Repetitions within a step are no news.</summary>
    public void UpdateTutorial()
    {
        var step = _dataTutorial?.CurrentStep;
        if (step == _step) return;
        _step = step;
        _time = 0;
        Say(step?.text ?? "");
        if (step != null) Analytics?.SendEvent("tutorial", new() { ["step"] = step.Id, ["step_number"] = step.order });
    }

    /// <summary>The n-th creature, or closed egg, of the first epoch.</summary>
    public Transform? GetUnit(UnitState state, int n) => Cells.Where(cell => cell.DataSlot is { UnitId.Length: > 0 } slot && slot.State == state).Skip(n).FirstOrDefault()?.Transform;

    protected override void OnStart() => StartRoutine(Begin());

    protected override void OnFrame()
    {
        Show(false);
        if (_bound is { Object.ActiveInHierarchy: true } && MainPage.IsOpen)
        {
            var place = _bound.Object.GetComponent<ItemUnitPentrix>() == null ? _bound.Position : FeetOf(_bound);
            Point(place, place);
        }

        // Who taps without a pause goes on learning; the hand comes back only for who rests.
        var isHeld = World.Input.PointerHeld(0);
        _free = MainPage.IsOpen ? _free + World.Time.Delta : 0;
        _calm = isHeld ? 0 : Math.Min(_free, _calm + World.Time.Delta);
        if (_dataTutorial is { IsCompleted: true }) Help();
        if (_dataTutorial is not { IsCompleted: false } tutorial || _free < Calm || isHeld) return;
        if (tutorial.CurrentStep?.message == Message.SelectBranch && Epoch is { Branch.Length: > 0 })
        {
            // Who was quicker than the lesson has no fork left to choose at.
            Say("");
            tutorial.IncrementStep();
            return;
        }

        UpdateTutorial();
        if (_step is not { } step) return;
        // Who has looked into a window in between hears it again.
        if (_said.Length > 0 && UI?.CurrentPage == Page.Base) Say(_said);
        Supply(step);
        if (step.showHand) PointAt(step);
    }

    private IEnumerable<ItemSlotPentrix> Cells => CellsOf(0);

    private IEnumerable<ItemSlotPentrix> CellsOf(long epoch) =>
        (_panelSlots ??= World.Find<PanelSlotsPentrix>(includeInactive: true))?.GetItems((int)epoch).Values ?? Enumerable.Empty<ItemSlotPentrix>();

    private IEnumerator Begin()
    {
        Show(false);
        Object.SetAsLastSibling();
        yield return null;
        Listen(StaticType.UI);
        while (introShowedBool.GetData<DataBool>() is { Value: false }) yield return null;
        var tutorial = GetData<DataTutorial>(ReferenceType.Tutorials, tutorialId);
        // Step by step, as only steps are saved: a start that finds lessons to skip would lose the eggs of the time away.
        while (GetDatas<DataUnitsMerge>(ReferenceType.Units)?.MaxLevel > 1 && tutorial is { IsCompleted: false }) tutorial.IncrementStep();
        _dataTutorial = tutorial;
    }

    /// <summary>Two of a kind to merge, an egg to open, or the coins for a friend are there when the lesson is about them.</summary>
    private void Supply(ReferenceTutorialStep step)
    {
        if (step.message == Message.ItemShopBuy) SupplyCoins();
        if (Epoch is not { } epoch || VelmoreBase.CaseGenerator is not CaseGeneratorPentrix generator) return;
        var isMissing = step.openBox ? GetUnit(UnitState.Hidden, 0) == null : step.merge && Pair == null && GetUnit(UnitState.Hidden, 0) == null;
        if (!isMissing) return;
        if (epoch.UnitGenerationAmount.current < 1) epoch.IncrementUnit(1);
        generator.Generate(epoch, step.getCase ? UnitState.Normal : UnitState.None);
    }

    private static void SupplyCoins()
    {
        if (Payer is not { } payer || GetDatas<DataUnitsPentrix>(ReferenceType.Units)?.GetBestBuy(payer)?.Reference?.price is not { } price || price.Check(payer)) return;
        if (GetData<DataResource>(ReferenceType.Resources, price.ResourceId) is { } coins) coins.Increment(price.GetAmount(payer) - coins.Value);
    }

    private (ItemSlotPentrix First, ItemSlotPentrix Second)? Pair => FindPair(Cells);

    private static (ItemSlotPentrix First, ItemSlotPentrix Second)? FindPair(IEnumerable<ItemSlotPentrix> cells)
    {
        var pair = cells.Where(static cell => cell.DataSlot is { State: UnitState.Normal, UnitId.Length: > 0 }).GroupBy(static cell => cell.DataSlot!.UnitId)
            .Where(static same => same.Count() > 1).MaxBy(static same => same.First().DataSlot!.DataUnit?.Level)?.Take(2).ToArray();
        return pair == null ? null : (pair[0], pair[1]);
    }

    private void PointAt(ReferenceTutorialStep step)
    {
        if (step.merge && Pair is { } pair) Point(FeetOf(pair.First.Transform), FeetOf(pair.Second.Transform));
        else if ((step.openBox || step.merge) && GetUnit(UnitState.Hidden, 0) is { } egg) Point(FeetOf(egg), FeetOf(egg));
        else if (step.item.Length > 0 && UI?.Root.Object.Find(step.item) is { } item) Point(MiddleOf(item), MiddleOf(item), item);
        else if (!step.merge && GetUnit(UnitState.Normal, 0) is { } creature) Point(FeetOf(creature), FeetOf(creature));
    }

    /// <summary>The hand glides from one place to another, again and again, or beats where it is.</summary>
    private void Point(Vector3 from, Vector3 to, SceneObject? framed = null)
    {
        _time += World.Time.Delta;
        Show(true, framed);
        if (hand == null) return;
        var share = Math.Clamp(_time % (GlideTime + Calm) / GlideTime, 0, 1);
        hand.Transform.Position = Vector3.Lerp(from, to, share * share * (3 - (2 * share)));
        var beat = from == to ? PulseSize * (0.5f - (0.5f * MathF.Cos(_time % PulseTime / PulseTime * MathF.Tau))) : 0;
        // Where there is no room below the place the hand comes from above.
        var isLow = Rect.ToLocal(hand.Transform.Position).Y + hand.Rect.Rect.Min.Y < Rect.Rect.Min.Y;
        hand.Transform.LocalScale = new Vector3(1 + beat, isLow ? -1 - beat : 1 + beat, 1);
    }

    private void Show(bool shown, SceneObject? framed = null)
    {
        hand?.Object.SetActive(shown);
        image?.Object.SetActive(shown && framed != null);
        if (image == null || framed == null) return;
        var size = new Vector3(framed.Rect.Size, 0) * framed.Transform.WorldScale / Transform.WorldScale;
        image.Rect.Size = new Vector2(size.X + 24, size.Y + 24);
        image.Transform.Position = MiddleOf(framed);
    }

    private void Say(string text)
    {
        // A window that is open is not filled anew: it closes first.
        if (_said.Length > 0 && UI?.CurrentPage == Page.CharacterMessage) Pages.Open(Page.Base);
        if (text.Length > 0) Pages.Open(Page.CharacterMessage, text);
        _said = text;
    }

    /// <summary>The hand leaves faces free.</summary>
    private static Vector3 FeetOf(Transform creature) =>
        creature is RectTransform rect ? rect.ToWorld(new Vector3(rect.Rect.Center.X, rect.Rect.Min.Y + (rect.Rect.Size.Y * Feet), 0)) : creature.Position;

    private static Vector3 MiddleOf(SceneObject item) => item.Rect.ToWorld(new Vector3(item.Rect.Rect.Center, 0));
}
