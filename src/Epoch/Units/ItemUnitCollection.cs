using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A creature in the book. Seeing a new one for the first time brings a gem.</summary>
public class ItemUnitCollection : UIBase, IUIItem
{
    private const float CollectTime = 1.3f;

    public Image? unitIcon;

    /// <summary>Stands there until the player has the creature.</summary>
    public Image? unitHiddenImage;

    /// <summary>Without it the gem comes as soon as the creature is seen.</summary>
    public Button? collectButton;

    /// <summary>Marks a new creature.</summary>
    public RectTransform? warningPlace;

    /// <summary>Plays while the gem is collected.</summary>
    public Component? collectAnimator;

    public ReferenceGetter gemResource = new(ReferenceType.Resources, "resources.pentrix.gems");

    [ContentKey("sound")]
    public int soundCollect = 18;

    private RectTransform? _parentRect;
    private DataUnitPentrix? _data;
    private bool _startedAnimation;

    public UIItemType ItemType => UIItemType.ItemUnitCollection;

    /// <summary>Takes the creature and the area in which the book is seen.</summary>
    public void Initialize(params object?[] parameters)
    {
        _data = parameters.Get<DataUnitPentrix>();
        _parentRect = parameters.Get<RectTransform>();
        Follow(_data, UpdateSlot);
        unitIcon.Show(_data?.Reference?.Icon);
        unitHiddenImage.Show(_data?.Reference?.Icon);
        UpdateSlot();
    }

    public void UpdateSlot()
    {
        var isOwned = _data is { OwnNumber: > 0 };
        unitIcon?.Object.SetActive(isOwned);
        unitHiddenImage?.Object.SetActive(!isOwned);
        if (!_startedAnimation) warningPlace?.Object.SetActive(isOwned && !_data!.Showed);
    }

    public void DestroySelf() => Object.Destroy();

    public override void Init()
    {
        base.Init();
        collectButton.OnPress(Collect);
        collectAnimator?.Enabled = false;
    }

    protected override void OnFrame()
    {
        if (collectButton == null) Collect();
    }

    protected override void OnDisable()
    {
        _startedAnimation = false;
        collectAnimator?.Enabled = false;
        warningPlace?.Object.SetActive(false);
    }

    protected override void OnEnable() => UpdateSlot();

    private void Collect()
    {
        if (_data is not { OwnNumber: > 0, Showed: false } unit || _startedAnimation || !IsSeen) return;
        _startedAnimation = true;
        unit.Showed = true;
        unit.Send();
        if (gemResource.GetData<DataResource>() is { } gems)
        {
            gems.Increment(1);
            Sounds?.Play(soundCollect);
        }

        collectAnimator?.Enabled = true;
        StartRoutine(EndLater());
    }

    private IEnumerator EndLater()
    {
        yield return new WaitSeconds(CollectTime);
        _startedAnimation = false;
        collectAnimator?.Enabled = false;
        UpdateSlot();
    }

    private bool IsSeen
    {
        get
        {
            if (_parentRect == null) return true;
            var middle = _parentRect.ToLocal(Rect.ToWorld(new Vector3(Rect.Rect.Center, 0)));
            return middle.Y >= _parentRect.Rect.Min.Y && middle.Y <= _parentRect.Rect.Max.Y;
        }
    }
}
