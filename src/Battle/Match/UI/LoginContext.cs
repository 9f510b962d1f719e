using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Name and hit points over a unit, seen while the player looks at it. It flashes when the unit is hit.</summary>
public class LoginContext : ItemContext, IUIItem, ISubscriber
{
    private const float FlashSeconds = 0.1f;

    /// <summary>Of the team's colour: dark letters can't be read before a dark wall.</summary>
    private const float Paleness = 0.45f;

    public Text? label;

    private HitPointsContext? bar;
    private IHighlightable? highlightable;
    private Routine? animationHit;
    private bool alwaysShow;
    private Color teamColor = Color.White;

    public string Description
    {
        get => $"[LoginContext] {Object.Name}";
        set => Object.Name = value;
    }

    public UIItemType ItemType => UIItemType.ItemLoginContext;

    public void Initialize(params object?[] parameters)
    {
        SetTarget(parameters.Get<IHighlightable>());
        bar = GetComponent<HitPointsContext>();
        bar?.Init(parameters.Get<IDamageHandler>());
        alwaysShow = parameters.Get<bool>();
        ExtensionsBase.AddSubscriber(StaticType.UI, this);
        Object.SetActive(alwaysShow);
    }

    public void DestroySelf() => Object.Destroy();

    public void SetTarget(IHighlightable? highlightable)
    {
        this.highlightable = highlightable;
        SetTarget(highlightable?.Pivot);
        if (highlightable == null || label == null) return;
        label.Value = highlightable.Label;
        if (ExtensionsBase.Instance<ITeamManager>(StaticType.TeamManager) is { } teams) label.Color = teamColor = Color.Lerp(teams.GetColor(highlightable.Team), Color.White, Paleness);
    }

    public void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Highlighted when !alwaysShow:
                Object.SetActive(highlightable != null && parameters.Get<IHighlightable>() == highlightable);
                break;
            case Message.Hit when IsOwn(parameters.Get<Transform>()) && Object.ActiveInHierarchy && animationHit is not { IsDone: false }:
                animationHit = StartRoutine(Flash());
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
        // Who is out has no name until he is back.
        if (bar?.hp?.FillAmount <= 0) canvasGroup?.Alpha = 0;
    }

    protected override void OnDisable() => label?.Color = teamColor;

    protected override void OnDestroy() => ExtensionsBase.RemoveSubscriber(StaticType.UI, this);

    /// <summary>All hits pass the interface.</summary>
    private bool IsOwn(Transform? hit) => hit != null && highlightable?.Pivot.Object.Root == hit.Object.Root;

    /// <summary>The name turns white and back.</summary>
    private IEnumerator Flash()
    {
        for (var age = 0f; age < 2 * FlashSeconds; age += World.Time.Delta)
        {
            label?.Color = Color.Lerp(teamColor, Color.White, 1 - MathF.Abs((age / FlashSeconds) - 1));
            yield return null;
        }

        label?.Color = teamColor;
    }
}
