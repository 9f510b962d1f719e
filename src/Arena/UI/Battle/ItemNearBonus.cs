using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Leads to the power-up that is nearest to the player's leader.</summary>
public class ItemNearBonus : UIBase, IUIItem
{
    private const float Interval = 2;

    public Image? image;
    public Vector2 offsetDown = new(128);
    public Vector2 offsetUp = new(128);

    /// <summary>Size of the upper left corner, which the board covers.</summary>
    public Vector2 corner;

    public RectTransform? rotator;

    /// <summary>Shown while there is something to lead to.</summary>
    public SceneObject? enabler;

    private PlayerHaslow? _player;
    private SceneObject? _currentBonus;

    public UIItemType ItemType => UIItemType.ItemNearBonus;

    public void Initialize(params object?[] parameters)
    {
        _player = parameters.Get<PlayerHaslow>();
        StartRoutine(Search());
    }

    public void DestroySelf() => Object.Destroy();

    protected override void OnFrame()
    {
        var isThere = _currentBonus.Exists() && _player.Exists();
        enabler?.SetActive(isThere);
        if (!isThere || ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera) is not { } camera) return;
        var target = _currentBonus!.GetComponent<BonusHaslow>()?.Root ?? _currentBonus.Transform;
        var place = EdgePlacement.Of(target.Position.From3DToUI(camera), Object.Parent!.Rect.Rect.Size, offsetDown, offsetUp, 0, corner);
        rotator?.LocalEuler = new Vector3(0, 0, place.Angle);
        Rect.AnchoredPosition = place.Position;
    }

    private IEnumerator Search()
    {
        while (_player is { Root: { Object.IsDestroyed: false } root })
        {
            if (GameManager?.GetNearBonus(root.Position) is var nearest && nearest != _currentBonus)
            {
                _currentBonus = nearest;
                if (nearest?.GetComponent<BonusHaslow>()?.Sprite is { } sprite) image?.Sprite = sprite;
            }

            yield return new WaitSeconds(Interval);
        }
    }
}
