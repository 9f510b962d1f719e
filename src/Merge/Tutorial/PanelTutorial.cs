using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Leads a new player through the first minutes: frames what matters, shows with a hand what to do, lets the captain
/// speak, and counts the messages that say that it was done.
/// </summary>
public class PanelTutorial : UIBase, ISubscriber
{
    /// <summary>A board that has grown this far belongs to somebody who knows the game.</summary>
    private const int KnownBoard = 6;

    /// <summary>Seconds without a window before the next step: those that a merge opens come a moment later.</summary>
    private const float Calm = 0.5f;

    /// <summary>Seconds until a new box has landed.</summary>
    private const float BoxFall = 1;

    private const float GlideTime = 1.1f;
    private const float GlideDelay = 0.4f;
    private const float PulseTime = 0.5f;
    private const float PulseSize = 1.2f;

    /// <summary>How much larger than its target the frame is.</summary>
    private static readonly Vector2 Margin = new(24);

    /// <summary>The frame around the target.</summary>
    public Image? image;

    public Image? hand;

    /// <summary>Holds both. Behind an open window there is nothing to point at.</summary>
    public CanvasGroup? group;

    [ContentKey("row")]
    public string tutorialId = "tutorials.main";

    public int effectTutorialAttention = 1;

    private PanelTrack? _panelTrack;
    private PanelSlots? _panelSlots;
    private DataSlots? _dataSlots;
    private DataTutorial? _dataTutorial;
    private TutorialSupply? _supply;
    private Routine? _next;
    private string _said = "";
    private float _silence;
    private long _shown = -1;

    /// <summary>What is pointed at now, and where it was then.</summary>
    private (ReferenceTutorialStep Step, SceneObject Target, Vector3 Place)? _pointed;

    public void Reaction(Message message, object?[] parameters)
    {
        if (_dataTutorial is { IsCompleted: false } tutorial && tutorial.CurrentStep?.message == message) tutorial.IncrementAmount();
    }

    public void OnUpdateTutorial()
    {
        // What was done is no longer pointed at, whatever window comes now.
        if (_dataTutorial?.Step != _shown) Show(false);
        StopRoutine(_next);
        _next = StartRoutine(WaitForFrame());
    }

    /// <summary>Shows what the present step wants.</summary>
    public void UpdateTutorial()
    {
        hand?.Transform.StopAllTweens();
        if (_dataTutorial?.CurrentStep is not { } step)
        {
            Show(false);
            Say("");
            return;
        }

        Log.Info($"Next step: {step.Id}", this);
        Say(step.text);
        if (FindTarget(step) is not { } target)
        {
            Log.Warning($"Tutorial object {step.item} is null!!!", this);
            return;
        }

        _shown = step.Level;
        Show(true);
        Point(step, target);
        Analytics?.SendEvent("tutorial", new() { ["step"] = step.Id, ["step_number"] = step.Level });
    }

    /// <summary>The cell of the n-th ship or box in a state.</summary>
    public ItemSlotSarvanes? GetUnit(UnitState state, int n) =>
        _dataSlots?.Units.Where(slot => slot.State == state).Skip(n).FirstOrDefault() is { } slot ? CellOf(slot) : null;

    public void OnEndTweenHand()
    {
        if (hand != null && MainPage.IsOpen) Effects?.Play(effectTutorialAttention, hand.Transform.Position, Quaternion.Identity);
    }

    protected override void OnStart() => StartRoutine(Begin());

    /// <summary>The board may grow and the window change its shape: frame and hand go along.</summary>
    protected override void OnFrame()
    {
        Remind();
        group?.Alpha = MainPage.IsOpen ? 1 : 0;
        if (_pointed is not { } pointed) return;
        // A larger board has new cells, and the ship may have been merged away.
        var stays = pointed.Step.item.Length > 0 && pointed.Target.Exists();
        if ((stays ? pointed.Target : FindTarget(pointed.Step)) is not { } target) return;
        if (Vector3.DistanceSquared(MiddleOf(target), pointed.Place) < 1) return;
        hand?.Transform.StopAllTweens();
        Point(pointed.Step, target);
    }

    protected override void OnDestroy()
    {
        hand?.Transform.StopAllTweens();
    }

    private IEnumerator Begin()
    {
        Show(false);
        yield return null;
        _panelTrack = World.Find<PanelTrack>();
        _panelSlots = World.Find<PanelSlots>();
        _dataSlots = GetDatas<DataSlots>(ReferenceType.Slots);
        _dataTutorial = GetData<DataTutorial>(ReferenceType.Tutorials, tutorialId);
        if (_dataTutorial != null && _dataSlots?.Items.Count >= KnownBoard) _dataTutorial.IsCompleted = true;
        if (_dataTutorial is not { IsCompleted: false } tutorial || _dataSlots == null) yield break;
        _supply = new TutorialSupply(tutorial, _dataSlots);
        Follow(tutorial, OnUpdateTutorial);
        OnUpdateTutorial();
        Object.SetAsLastSibling();
        Listen(StaticType.UI);
        StartRoutine(_supply.Watch());
    }

    /// <summary>The next step waits until the windows that the last one has opened are closed, and until its ships are there.</summary>
    private IEnumerator WaitForFrame()
    {
        for (var calm = 0f; calm < Calm; calm = Calmer(calm)) yield return null;

        // Whoever was quicker than the captain has bought already.
        if (_dataTutorial?.CurrentStep is { message: Message.ItemShopBuy } purchase && _supply?.IsBought(purchase) == true)
        {
            _dataTutorial.IncrementStep();
            yield break;
        }

        while (_dataTutorial?.CurrentStep is { merge: true } && _dataSlots?.GetPair(UnitState.Normal) == null) yield return null;

        // The hand points at a box, not at the place where one is about to fall.
        if (_dataTutorial?.CurrentStep is { getCase: true } && GetUnit(UnitState.Hidden, 0) == null)
        {
            CaseGenerator?.Generate();
            for (var calm = 0f; calm < BoxFall; calm = Calmer(calm)) yield return null;
        }

        UpdateTutorial();
    }

    /// <summary>Time without a window, one frame later.</summary>
    private float Calmer(float calm) => MainPage.IsOpen ? calm + World.Time.Delta : 0;

    private SceneObject? FindTarget(ReferenceTutorialStep step)
    {
        if (step.findUnit) return GetUnit(UnitState.Busy, 0)?.Object;
        if (step.findBox) return GetUnit(UnitState.Hidden, 0)?.Object;
        if (step.item.Length > 0) return UI?.Root.Object.Find(step.item);
        return FindStart(step)?.Object;
    }

    /// <summary>The ship from which the hand drags.</summary>
    private ItemSlotSarvanes? FindStart(ReferenceTutorialStep step) =>
        step.merge && _dataSlots?.GetPair(UnitState.Normal) is { } pair ? CellOf(pair.First) : GetUnit(UnitState.Normal, 0);

    private ItemSlotSarvanes? CellOf(DataSlot slot) => _panelSlots?.Dictionary.GetValueOrDefault(slot);

    private void Point(ReferenceTutorialStep step, SceneObject target)
    {
        var place = MiddleOf(target);
        _pointed = (step, target, place);
        if (image != null)
        {
            var size = new Vector3(target.Rect.Size, 0) * target.Transform.WorldScale / Transform.WorldScale;
            image.Rect.Size = new Vector2(size.X, size.Y) + Margin;
            image.Transform.Position = place;
            image.Transform.LocalScale = new Vector3(step.scale);
        }

        if (hand == null) return;
        hand.Object.SetActive(step.showHand);
        hand.Transform.Position = place;
        hand.Transform.LocalScale = new Vector3(step.scale == 0 ? 0 : 1);
        if (step.scale == 0 || !step.showHand) return;
        var end = step.merge ? (_dataSlots?.GetPair(UnitState.Normal) is { } pair ? CellOf(pair.Second)?.Object : null)
            : step.putIntoWay ? _panelTrack?.Object.FindDeep("TutorialArrow")
            : null;
        if (FindStart(step) is { } from && end != null)
            hand.Transform.TweenPosition(OnEndTweenHand, Local(MiddleOf(from.Object)), Local(MiddleOf(end)), GlideTime, TweenMode.OneWay, -1, GlideDelay);
        else
            hand.Transform.TweenScale(OnEndTweenHand, Vector3.One, new Vector3(PulseSize), PulseTime, TweenMode.PingPong, -1);
    }

    /// <summary>Who has looked into a window in between hears the captain again.</summary>
    private void Remind()
    {
        _silence = _pointed != null && _said.Length > 0 && UI?.CurrentPage == Page.Base ? _silence + World.Time.Delta : 0;
        if (_silence < Calm) return;
        _silence = 0;
        Say(_said);
    }

    /// <summary>The captain says something new, or is silent.</summary>
    private void Say(string text)
    {
        if (_said.Length > 0 && UI?.CurrentPage == Page.CharacterMessage) Pages.Open(Page.Base);
        _said = text;
        if (text.Length > 0) Pages.Open(Page.CharacterMessage, text);
    }

    private void Show(bool shown)
    {
        if (!shown)
        {
            // A hand that goes on unseen would still burst where it ends.
            hand?.Transform.StopAllTweens();
            _pointed = null;
        }

        image?.Object.SetActive(shown);
        hand?.Object.SetActive(shown);
    }

    private Vector3 Local(Vector3 world) => Transform.ToLocal(world);

    private static Vector3 MiddleOf(SceneObject item) => item.Rect.ToWorld(new Vector3(item.Rect.Rect.Center, 0));
}
