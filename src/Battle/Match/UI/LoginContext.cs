using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Name and hit points over a unit, seen while the player looks at it. It flashes when the unit is hit.</summary>
public class LoginContext : ItemContext, IUIItem, ISubscriber
{
    private const float FlashSeconds = 0.1f;

    /// <summary>Of the team's colour: dark letters can't be read before a dark wall.</summary>
    private const float Paleness = 0.45f;

    /// <summary>So much room a name takes with its bar.</summary>
    private static readonly Vector2 Room = new(130, 60);

    /// <summary>The player's own figure on the screen, from a little above its head.</summary>
    private static readonly Vector3 Crown = new(0, 2.3f, 0);

    private const float HalfFigure = 70;

    public Text? label;

    private HitPointsContext? _bar;
    private IHighlightable? _highlightable;
    private Routine? _animationHit;
    private bool _alwaysShow;
    private Color _teamColor = Color.White;
    private List<Foreground>? _foreground;

    public UIItemType ItemType => UIItemType.ItemLoginContext;

    public void Initialize(params object?[] parameters)
    {
        SetTarget(parameters.Get<IHighlightable>());
        _bar = GetComponent<HitPointsContext>();
        _bar?.Init(parameters.Get<IDamageHandler>());
        _alwaysShow = parameters.Get<bool>();
        Listen(StaticType.UI);
        Object.SetActive(_alwaysShow);
    }

    public void DestroySelf() => Object.Destroy();

    public void SetTarget(IHighlightable? highlightable)
    {
        _highlightable = highlightable;
        SetTarget(highlightable?.Pivot);
        if (highlightable == null || label == null) return;
        label.Value = highlightable.Label;
        if (ExtensionsBase.Instance<ITeamManager>(StaticType.TeamManager) is { } teams) label.Color = _teamColor = Color.Lerp(teams.GetColor(highlightable.Team), Color.White, Paleness);
    }

    public void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Highlighted when !_alwaysShow:
                Object.SetActive(_highlightable != null && parameters.Get<IHighlightable>() == _highlightable);
                break;
            case Message.Hit when IsOwn(parameters.Get<Transform>()) && Object.ActiveInHierarchy && _animationHit is not { IsDone: false }:
                _animationHit = StartRoutine(Flash());
                break;
        }
    }

    protected override void OnFrame()
    {
        if (target is { Object.IsDestroyed: true })
        {
            DestroySelf();
            return;
        }

        base.OnFrame();
        // Who is out has no name until he is back, and another camera sees everybody elsewhere.
        if (_bar?.hp?.FillAmount <= 0 || mainCamera is { IsActive: false } || IsBehindOwnFigure() || IsBeforeText() || (!_alwaysShow && IsCovered())) canvasGroup?.Alpha = 0;
    }

    /// <summary>Names of those who stand together are piled up, the later ones on top.</summary>
    protected override Vector2 Arrange(Vector2 wanted)
    {
        foreach (var other in Object.Parent!.Children)
        {
            if (other == Object) break;
            if (!other.ActiveInHierarchy || other.GetComponent<LoginContext>() is not { canvasGroup.Alpha: > 0 } name) continue;
            var gap = Vector2.Abs(wanted - name.Rect.AnchoredPosition);
            if (gap.X < Room.X && gap.Y < Room.Y) wanted.Y = name.Rect.AnchoredPosition.Y + Room.Y;
        }

        return wanted;
    }

    /// <summary>There it would look like the player's own name.</summary>
    private bool IsBehindOwnFigure()
    {
        if (GameManager?.CurrentTransform is not { } own || !mainCamera.Exists() || !canvasScaler.Exists()) return false;
        var (feet, crown, place) = (PlaceOf(own.Position, mainCamera, canvasScaler), PlaceOf(own.Position + Crown, mainCamera, canvasScaler), Rect.AnchoredPosition);
        return MathF.Abs(place.X - crown.X) < HalfFigure && place.Y > feet.Y && place.Y < crown.Y;
    }

    private bool IsBeforeText()
    {
        _foreground ??= World.FindAll<Foreground>(includeInactive: true);
        foreach (var item in _foreground)
            if (item.Exists() && item.IsCoveredBy(Rect, Room)) return true;
        return false;
    }

    /// <summary>A name over a wall would tell who is behind it.</summary>
    private bool IsCovered() => target != null && mainCamera.Exists()
        && World.Physics.Line(mainCamera.Transform.Position, target.Position, World.Layers.Mask("Default", "Terrain"), triggers: false);

    protected override void OnDisable() => label?.Color = _teamColor;

    /// <summary>All hits pass the interface.</summary>
    private bool IsOwn(Transform? hit) => hit != null && _highlightable?.Pivot.Object.Root == hit.Object.Root;

    /// <summary>The name turns white and back.</summary>
    private IEnumerator Flash()
    {
        for (var age = 0f; age < 2 * FlashSeconds; age += World.Time.Delta)
        {
            label?.Color = Color.Lerp(_teamColor, Color.White, 1 - MathF.Abs((age / FlashSeconds) - 1));
            yield return null;
        }

        label?.Color = _teamColor;
    }
}
