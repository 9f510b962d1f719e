using System.Collections;
using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// What stands on a place of the board: a closed box, or a ship that can be dragged, merged and sent to sea. Gestures
/// change the place's record; the board's cell hears of that and refreshes or replaces this item.
/// </summary>
public partial class ItemUnitSarvanes : UIBase, IUIItem, IDraggableObject, IDroppableObject
{
    private const float FallTime = 1;
    private const float OpeningDelay = 4.5f;
    private const float AtSeaAlpha = 0.3f;
    private const float HitAlpha = 0.001f;

    public Image? caseImage;

    /// <summary>Two copies of the ship, which part and meet again in a merge.</summary>
    public Image? icon0;
    public Image? icon1;

    public Text? level;

    /// <summary>The badge with the level.</summary>
    public SceneObject? levelGameObject;

    public Button? mainButton;
    public Button? returnButton;
    public CanvasGroup? canvasGroup;

    public Sprite? caseUsual;
    public Sprite? caseShop;
    public Sprite? caseGold;
    public Sprite? caseSpeed;

    // Numbers of sounds and effects.
    public int soundMerge = 1;
    public int effectMerge = 1;
    public int effectMergeHighlighter = 13;
    public int soundOpenCase = 5;
    public int effectOpenCase = 5;
    public int soundLandingCase = 8;
    public int effectLandingCase = 8;
    public int soundReturnUnit = 9;
    public int soundPutUnitToWay = 2;

    public Canvas? canvas;

    /// <summary>Where the mark of ships that fit the dragged one is put; without it there is none.</summary>
    public Transform? effectParent;

    protected float dragAlpha = 0.5f;

    private ParticleEffect? _highlighter;
    private long _currentLevel;
    private Routine? _timer;

    public UIItemType ItemType => UIItemType.ItemUnit;

    /// <summary>The place whose content is shown.</summary>
    public DataSlot? DataSlot { get; private set; }

    /// <summary>What was shown at the last refresh.</summary>
    public string UnitId { get; private set; } = "";

    /// <summary>While true, nothing can be dropped here.</summary>
    public bool DenyMerge { get; set; }

    public virtual string Icon => DataSlot?.DataUnit?.Reference?.Icon ?? "";

    public virtual DraggableObjectType Type => DraggableObjectType.Unit;

    public virtual RectTransform RectTransform => Rect;

    /// <summary>A closed box can be opened from now on.</summary>
    protected bool Landed { get; set; }

    protected UnitState State => DataSlot?.State ?? UnitState.None;

    public virtual void Initialize(params object?[] parameters)
    {
        DataSlot = parameters.Get<DataSlot>();
        returnButton?.Click += OnReturnClick;
        mainButton?.Click += OnReturnClick;
        Object.Name = "ItemUnitSarvanes";
        MakeHighlighter();
        UpdateInfo();
        if (DragAndDrop is not { } drag) return;
        drag.OnSetDraggable += OnSetDraggable;
        WhenDestroyed(() => drag.OnSetDraggable -= OnSetDraggable);
    }

    public virtual void DestroySelf() => Object.Destroy();

    /// <summary>Shows the record anew; a closed box falls again.</summary>
    public void UpdateInfo()
    {
        if (DataSlot?.DataUnit?.Reference is not { } unit) return;
        UnitId = DataSlot.UnitId;
        if (_currentLevel != unit.Level)
        {
            _currentLevel = unit.Level;
            level?.Value = _currentLevel.ToString(CultureInfo.InvariantCulture);
        }

        var closed = State == UnitState.Hidden;
        Prepare(caseImage, closed);
        Prepare(icon0, !closed);
        Prepare(icon1, !closed);
        if (caseImage != null && CaseSprite(DataSlot.BoxType) is { } box) caseImage.Sprite = box;
        icon0.Show(unit.Icon);
        icon1.Show(unit.Icon);
        canvasGroup?.Alpha = State == UnitState.Busy ? AtSeaAlpha : 1;
        returnButton?.Object.SetActive(State == UnitState.Busy);
        levelGameObject?.SetActive(State == UnitState.Normal);
        CheckHidden();
    }

    /// <summary>Sends the ship to sea. Who calls this has made sure that there is room.</summary>
    public void PutIntoWay()
    {
        DataSlot?.SetState(UnitState.Busy);
        Sounds?.Play(soundPutUnitToWay);
        ExtensionsBase.Reaction(StaticType.UI, Message.PutUnitToWay);
    }

    /// <summary>Brings the ship back from sea.</summary>
    public virtual void OnReturnClick()
    {
        if (State != UnitState.Busy) return;
        Sounds?.Play(soundReturnUnit);
        DataSlot?.SetState(UnitState.Normal);
        ExtensionsBase.Reaction(StaticType.UI, Message.ReturnUnit);
    }

    public virtual void OnPointerClick() => SetNormal();

    /// <summary>Opens a box that has landed.</summary>
    public virtual bool SetNormal()
    {
        if (!Landed || State != UnitState.Hidden) return false;
        DataSlot?.SetState(UnitState.Normal);
        Sounds?.Play(soundOpenCase);
        Effects?.Play(effectOpenCase, Transform.Position, Quaternion.Identity);
        ExtensionsBase.Reaction(StaticType.UI, Message.OpenBox);
        return true;
    }

    protected override void OnDestroy()
    {
        Transform.StopAllTweens();
        icon0?.Transform.StopAllTweens();
        icon1?.Transform.StopAllTweens();
        caseImage?.Transform.StopAllTweens();
        DragAndDrop?.EndDragObject(this);
        Effects?.PutIntoPool(effectMergeHighlighter, _highlighter);
        OnMerge();
    }

    /// <summary>A closed box falls onto its place from above the screen.</summary>
    protected virtual void CheckHidden()
    {
        if (State != UnitState.Hidden || caseImage == null) return;
        Landed = false;
        var height = World.UI.Screen.Size.Y / caseImage.Transform.WorldScale.Y;
        caseImage.Transform.StopAllTweens();
        caseImage.Transform.TweenPosition(StartToNormal, new Vector3(0, height, 0), Vector3.Zero, FallTime, TweenMode.OneWay, 1, 0);
    }

    private void StartToNormal()
    {
        StopRoutine(_timer);
        Landed = true;
        ExtensionsBase.Reaction(StaticType.UI, Message.LandingBox);
        Sounds?.Play(soundLandingCase);
        Effects?.Play(effectLandingCase, Transform.Position, Quaternion.Identity);
        if (DataTutorial is not { IsCompleted: false }) _timer = StartRoutine(OpenLater());
    }

    private IEnumerator OpenLater()
    {
        yield return new WaitSeconds(OpeningDelay);
        SetNormal();
    }

    private static void Prepare(Image? image, bool shown)
    {
        if (image == null) return;
        image.Object.SetActive(shown);
        image.AlphaHitThreshold = HitAlpha;
    }

    private Sprite? CaseSprite(UnitBoxType type) => type switch
    {
        UnitBoxType.Shop => caseShop,
        UnitBoxType.Gold => caseGold,
        UnitBoxType.Speed => caseSpeed,
        _ => caseUsual,
    };
}
