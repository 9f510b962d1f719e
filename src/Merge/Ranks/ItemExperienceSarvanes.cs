using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The player's rank, name and experience. What a merge brings flies here from the board, and the bar grows when it
/// arrives.
/// </summary>
public class ItemExperienceSarvanes : UIBase, IUIItem, ISubscriber
{
    private const float FlightTime = 1;

    public Image? icon;
    public Slider? slider;
    public Text? userName;

    /// <summary>The level. An item with <see cref="expText"/> shows the experience in numbers instead.</summary>
    public Text? userLevelText;
    public Text? expText;

    /// <summary>Another form of the bar: a picture that fills.</summary>
    public Image? fillExpImage;

    [ContentKey("row")]
    public string dataUserNameStringId = "strings.login";

    public int expEffectId = 10;

    private IRank? _rank;
    private DataString? _dataString;

    public int ID { get; set; }

    public UIItemType ItemType => UIItemType.ItemExperience;

    public override string Description
    {
        get => "[ItemExpierence]";
        set => Object.Name = value;
    }

    public void Initialize(params object?[] parameters)
    {
        Object.Name = parameters.Str() ?? ItemType.ToString();
        Object.SiblingIndex = parameters.Int();
    }

    public void DestroySelf() => Object.Destroy();

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.MergeUnit && parameters.Get<Transform>() is { } merged)
        {
            PlayEffect(merged);
        }
        else if (message == Message.RankUp)
        {
            _rank = parameters.Get<IRank>() ?? _rank;
            // The window of the new rank shows first what it has brought.
            GiftFlight.Hold();
            UpdateInfo();
        }
    }

    public void UpdateInfo()
    {
        if (_rank == null) return;
        if (userLevelText != null && expText == null) userLevelText.Value = _rank.Level.ToString(DeviceText.Culture);
        icon.Show(_rank.Icon);
        OnUpdateRank();
        UpdateUserName();
    }

    /// <summary>Shows how much of the way to the next rank is done.</summary>
    public void OnUpdateRank()
    {
        if (_rank?.Expa is not { } experience) return;
        expText?.Value = $"{experience.current.ToFormatNumber()} / {experience.max.ToFormatNumber()}";
        slider?.Value = _rank.Done;
        fillExpImage?.FillAmount = _rank.Done;
    }

    public void UpdateUserName()
    {
        if (userName != null && _dataString != null) userName.Value = PlayerName.Friendly(_dataString.Value);
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        Listen(StaticType.RankSystem);
        _rank = RankSystem?.Current;
        _dataString = GetData<DataString>(ReferenceType.Strings, dataUserNameStringId);
        Follow(_dataString, UpdateUserName);
        UpdateInfo();
    }

    private void PlayEffect(Transform from)
    {
        if (Effects?.Play(expEffectId, from.Position, Quaternion.Identity) is not { } effect)
        {
            OnUpdateRank();
            return;
        }

        var aim = (slider?.Transform ?? Transform).Position;
        var target = effect.Object.Parent?.Transform.ToLocal(aim) ?? aim;
        effect.TweenPosition(() => OnEndEffect(effect), target, FlightTime, TweenMode.OneWay);
    }

    private void OnEndEffect(Transform effect)
    {
        Log.Info($"OnEndEffect: {effect.Object.Name}", this);
        Effects?.PutIntoPool(expEffectId, effect.Object.GetComponent<ParticleEffect>());
        // The player may have left the bay while the stars were under way.
        if (this.Exists()) OnUpdateRank();
    }
}
