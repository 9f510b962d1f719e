using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Leads to an epoch. It pulses when something arrives there, and warns when the board there is full.</summary>
public class ItemLevelLink : UIBase, IUIItem, ISubscriber
{
    private const float PulseSize = 1.5f;
    private const float PulseTime = 0.3f;

    /// <summary>Shown while the board is full.</summary>
    public RectTransform? warningPlace;

    public Image? epochIcon;

    /// <summary>Shown without an epoch.</summary>
    public Sprite? nullableIcon;

    /// <summary>Shown while the epoch is the present one.</summary>
    public RectTransform? markerPlacer;

    public Button? relatedButton;

    [ContentKey("sound")]
    public int soundOnButtonClick = 12;

    private DataEpochPentrix? _epoch;
    private DataEpochsPentrix? _epochs;

    public UIItemType ItemType => UIItemType.ItemLevelLink;

    /// <summary>-1 without an epoch.</summary>
    public long EpochNumber => _epoch?.Epoch ?? -1;

    /// <summary>Takes the epoch, and whether the link only shows it.</summary>
    public void Initialize(params object?[] parameters)
    {
        var isPicture = parameters.Get<bool>();
        UpdateItem(parameters.Get<DataEpochPentrix>(), isPicture);
        if (!isPicture) ExtensionsBase.Reaction(StaticType.UI, Message.EntitiesInited, this);
    }

    public void UpdateItem(DataEpochPentrix? epoch, bool disableButton)
    {
        Unfollow();
        _epoch = epoch;
        Follow(_epoch, UpdateData);
        relatedButton?.Enabled = !disableButton;
        UpdateData();
    }

    public void UpdateData()
    {
        _epochs ??= GetDatas<DataEpochsPentrix>(ReferenceType.Epochs);
        if (_epoch == null) epochIcon?.Sprite = nullableIcon;
        else epochIcon.Show(_epoch.Reference?.Icon);
        markerPlacer?.Object.SetActive(_epoch is { IsCurrent: true });
        Object.SetActive(_epoch is not { Available: false });
        UpdateWarning();
    }

    public void UpdateWarning() => warningPlace?.Object.SetActive(_epoch is { DataSlots.Free: 0 });

    public void OnItemClick()
    {
        if (_epoch == null || _epochs == null) return;
        if (!_epoch.IsCurrent) ExtensionsBase.Reaction(StaticType.UI, Message.RequestADS, RequestADSType.Interstitial, "epoch");
        _epochs.Current = _epoch;
        Sounds?.Play(soundOnButtonClick);
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.IncomeCollected && _epoch != null && parameters.Get<bool>() && parameters.Get<long>() == EpochNumber)
            Transform.TweenScale(null, Vector3.One, new Vector3(PulseSize), PulseTime, TweenMode.PingPong, 1);
    }

    public void DestroySelf() => Object.Destroy();

    public override void Init()
    {
        base.Init();
        relatedButton.OnPress(OnItemClick);
        Listen(StaticType.UI);
    }
}
