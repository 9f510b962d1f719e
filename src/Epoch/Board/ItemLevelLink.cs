using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Leads to an epoch. It pulses when something arrives there, and warns when the board there is full.</summary>
public class ItemLevelLink : UIBase, IUIItem, ISubscriber
{
    private const float PulseSize = 1.5f;
    private const float PulseTime = 0.3f;

    /// <summary>Seconds between two pulses while somebody waits there.</summary>
    private const float CallPause = 2.5f;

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

    /// <summary>Shows who waits in the epoch while the player is elsewhere: an egg, or one of a pair.</summary>
    public Image? call;

    /// <summary>Set once the guide has told where creatures go that leave their epoch.</summary>
    public ReferenceGetter tutorialEpochs = new(ReferenceType.Bools, "bools.tutorial.epochs");

    [ContentKey("text")]
    public string leftKey = "tutorials.epochs.text";

    private DataEpochPentrix? _epoch;
    private DataEpochsPentrix? _epochs;
    private float _untilCall;
    private bool _isPointedAt;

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
        if (_isPointedAt)
        {
            _isPointedAt = false;
            ExtensionsBase.Reaction(StaticType.UI, Message.ShowHand, false);
            if (UI?.CurrentPage == Page.CharacterMessage) Pages.Open(Page.Base);
        }

        Sounds?.Play(soundOnButtonClick);
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.IncomeCollected || _epoch == null || !parameters.Get<bool>() || parameters.Get<long>() != EpochNumber) return;
        Pulse();
        if (relatedButton is { Enabled: true }) TellOnce();
    }

    public void DestroySelf() => Object.Destroy();

    protected override void OnFrame()
    {
        if ((_untilCall -= World.Time.Delta) > 0) return;
        _untilCall = CallPause;
        var caller = relatedButton is { Enabled: true } && _epoch is { Available: true, IsCurrent: false } epoch ? epoch.CallerIcon : "";
        var isCalling = caller.Length > 0;
        call?.Object.SetActive(isCalling && warningPlace is not { Object.ActiveSelf: true });
        if (isCalling) call.Show(caller);
        if (isCalling) Pulse();
    }

    private void Pulse() => Transform.TweenScale(null, Vector3.One, new Vector3(PulseSize), PulseTime, TweenMode.PingPong, 1);

    /// <summary>The first creature that goes to another epoch: the guide says where it is, and the hand shows the way.</summary>
    private void TellOnce()
    {
        if (_epoch is not { IsCurrent: false } || !MainPage.IsOpen || DataTutorial is { IsCompleted: false } || tutorialEpochs.GetData<DataBool>() is not { Value: false } flag) return;
        flag.Set(true);
        _isPointedAt = true;
        Pages.Open(Page.CharacterMessage, leftKey);
        ExtensionsBase.Reaction(StaticType.UI, Message.ShowHand, Transform, true);
    }

    public override void Init()
    {
        base.Init();
        relatedButton.OnPress(OnItemClick);
        Listen(StaticType.UI);
    }
}
