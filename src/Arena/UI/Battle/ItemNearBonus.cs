using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Leads to the power-up that is nearest to the player's leader.</summary>
public class ItemNearBonus : UIBase, IUIItem
{
    private const float Interval = 2;

    public Image? image;

    /// <summary>What it is, once it is in sight.</summary>
    public Text? title;

    public Vector2 offsetDown = new(128);
    public Vector2 offsetUp = new(128);

    /// <summary>Size of the upper left corner, which the board covers.</summary>
    public Vector2 corner;

    public RectTransform? rotator;

    /// <summary>Shown while there is something to lead to.</summary>
    public SceneObject? enabler;

    /// <summary>Share of the screen at its edge where a power-up is not yet in sight.</summary>
    private const float Margin = 0.04f;
    private const float NameMargin = 12;

    private PlayerHaslow? _player;
    private SceneObject? _currentBonus;

    public UIItemType ItemType => UIItemType.ItemNearBonus;

    public void Initialize(params object?[] parameters)
    {
        _player = parameters.Get<PlayerHaslow>();
        StartRoutine(Search());
    }

    public void DestroySelf() => Object.Destroy();

    /// <summary>It waits at the edge of the screen, pointing beyond it.</summary>
    public bool IsAtEdge => enabler is { ActiveSelf: true } && rotator is { Object.ActiveSelf: true };

    /// <summary>Goes with what it leads to.</summary>
    public void Place()
    {
        var isThere = _currentBonus.Exists() && _player.Exists();
        enabler?.SetActive(isThere);
        if (!isThere || ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera) is not { } camera) return;
        var target = _currentBonus!.GetComponent<BonusHaslow>()?.Root ?? _currentBonus.Transform;
        var (seen, size) = (target.Position.From3DToUI(camera), Object.Parent!.Rect.Rect.Size);
        // Below the board it would be hidden.
        var isCovered = seen.X * size.X < corner.X && seen.Y * size.Y > size.Y - corner.Y;
        var isInSight = !isCovered && seen is { X: > Margin and < 1 - Margin, Y: > Margin and < 1 - Margin };
        title?.Object.SetActive(isInSight);
        image?.Object.SetActive(!isInSight);
        rotator?.Object.SetActive(!isInSight);
        var place = EdgePlacement.Of(seen, size, offsetDown, offsetUp, 0, corner);
        rotator?.LocalEuler = new Vector3(0, 0, place.Angle);
        Rect.AnchoredPosition = isInSight ? Inside(seen * size, size.X) : place.Position;
    }

    /// <summary>Its name ends before the edge of the screen.</summary>
    private Vector2 Inside(Vector2 place, float width)
    {
        var half = ((title?.Layout.Size.X ?? 0) / 2) + NameMargin;
        return place with { X = Math.Clamp(place.X, MathF.Min(half, width / 2), MathF.Max(width - half, width / 2)) };
    }

    private IEnumerator Search()
    {
        while (_player is { Root: { Object.IsDestroyed: false } root })
        {
            if (GameManager?.GetNearBonus(root.Position) is var nearest && nearest != _currentBonus)
            {
                _currentBonus = nearest;
                if (nearest?.GetComponent<BonusHaslow>() is { Sprite: { } sprite } bonus)
                {
                    image?.Sprite = sprite;
                    title?.Value = bonus.title.Translate();
                }
            }

            yield return new WaitSeconds(Interval);
        }
    }
}
