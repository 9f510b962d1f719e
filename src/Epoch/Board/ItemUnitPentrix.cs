using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI.PENTRIX;

/// <summary>
/// A creature on the board, or its egg. It earns by itself and with every tap; taps may make it generous for a moment.
/// </summary>
public partial class ItemUnitPentrix : ItemUnitSarvanes, ISubscriber
{
    private const long HintLevel = 5;
    private const int HintTaps = 5;
    private const float FirstEarning = 10;
    private const float UsualPause = 3;
    private const float IntroTime = 2.85f;
    private const int LevelUpChance = 60;

    private static readonly Vector3 Squashed = new(1.15f, 0.8f, 1);

    /// <summary>Heard at every earning.</summary>
    public SoundEventBase? soundEventOnClick;

    /// <summary>Set once the player knows that creatures can be tapped again and again.</summary>
    public ReferenceGetter tutorialEarnings = new(ReferenceType.Bools, "bools.tutorial.earnings");

    /// <summary>Set once the player knows why a creature may give more.</summary>
    public ReferenceGetter tutorialGenerous = new(ReferenceType.Bools, "bools.tutorial.generous");

    // How the floating amounts are written; see ExtensionMethods.ToFormatNumber.
    public int digitsCount = 3;
    public int dotDigits = 1;
    public bool hideZero = true;

    /// <summary>Plays over the very first creature.</summary>
    public string introItemPath = "Effects/IntroToGame";

    /// <summary>Shown while the creature can be raised for an advertisement.</summary>
    public SceneObject? levelUpImage;

    [ContentKey("sound")]
    public int soundClickOnLevelUp = -1;

    private ItemSlotPentrix? _slot;
    private ItemEpochPanelPentrix? _epochPanel;
    private Routine? _earning;
    private int _clicks;
    private double _earningBoostStart;
    private double _waitingTime = 2;
    private bool _showHand;

    /// <summary>It is carried about itself, not a picture of it.</summary>
    public ItemUnitPentrix() => dragAlpha = 0.9f;

    /// <summary>The creature offers to be raised.</summary>
    public bool LevelUp { get; private set; }

    public ReferenceUnitPentrix? Reference => DataSlot?.DataUnit?.Reference as ReferenceUnitPentrix;

    public DataEpochPentrix? DataEpoch => (DataSlot?.DataUnit as DataUnitPentrix)?.DataEpoch;

    private double EarningBoostEnd => _earningBoostStart + (Reference?.boostTimer ?? 0);

    public override void Initialize(params object?[] parameters)
    {
        _epochPanel = parameters.Get<ItemEpochPanelPentrix>();
        _slot = parameters.Get<ItemSlotPentrix>();
        if (_epochPanel?.DataEpoch?.Reference?.GetIcon("egg") is { } egg && ResourcesLoader?.Load<Sprite>(egg) is { } sprite)
            caseUsual = caseShop = caseGold = caseSpeed = sprite;
        base.Initialize(parameters);
        SetLevelUp(false);
        if (DataSlot?.DataUnit is { OwnNumber: 1, Level: 1 })
        {
            ShowIcons(false);
            Coroutines?.StartStaticCoroutine(this, Intro());
        }
        else
        {
            StartEarning(World.Random.Range(0, FirstEarning));
        }
    }

    /// <summary>Opens the egg. What comes out may offer to be raised.</summary>
    public override bool SetNormal()
    {
        if (base.SetNormal()) CheckOnLevelUp();
        return true;
    }

    public override void OnPointerClick()
    {
        if (State == UnitState.Normal && !IsMerging) Tap();
        base.OnPointerClick();
    }

    /// <summary>One earning: by itself, or by a tap, which may make the creature generous.</summary>
    public void Earn(bool checkBoost, float seconds = 1)
    {
        if (State != UnitState.Normal) return;
        if (_epochPanel?.DataEpoch is { IsCurrent: true }) soundEventOnClick?.Play(Transform, Transform.Position);
        Transform.TweenScale(checkBoost ? OnEndTweenEarnBoost : () => Earning(false, seconds), Transform.LocalScale, Squashed, 0.05f, TweenMode.PingPong, 1);
    }

    public void Earning(bool extraEarn, float k)
    {
        if (IsDestroyed || DataSlot is not { DataUnit: not null } slot) return;
        var amount = ExtensionMethods.Round(slot.Earning(k), 0);
        if (IsActive && amount >= 1) UIItemType.ItemContextPlayer.Create(Rect, amount.ToFormatNumber(digitsCount, dotDigits, hideZero), extraEarn);
        Transform.LocalScale = Vector3.One;
    }

    public void SetLevelUp(bool value)
    {
        LevelUp = value;
        levelUpImage?.SetActive(value);
    }

    /// <summary>
    /// Lets the creature offer to be raised, if it is well below the best one, can be raised without a choice, and nobody
    /// else in the epoch offers it.
    /// </summary>
    public void CheckOnLevelUp()
    {
        if (_epochPanel == null || _epochPanel.Slots.Exists(static cell => cell.Unit is { LevelUp: true })) return;
        if (State != UnitState.Normal || Reference is not { NextUnit: not null } row || DataTutorial is { IsCompleted: false }) return;
        if (Payer is not { } payer || !row.priceLevelUpAds.Check(payer)) return;
        if (row.level >= GetDatas<DataUnitsPentrix>(ReferenceType.Units)?.MaxLevel - 1 || row.level % ReferenceEpochPentrix.Levels == 0) return;
        if (World.Random.Range(0, 100) < LevelUpChance) SetLevelUp(true);
    }

    protected override void OnStart() => Listen(StaticType.UI);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Coroutines?.StopStaticCoroutine(this);
        HideHand();
    }

    /// <summary>An egg lies there at once, and waits for a tap.</summary>
    protected override void CheckHidden() => Landed = true;

    private void Tap()
    {
        _clicks++;
        if (LevelUp)
        {
            Pages.Open(Page.UnitFreeUpgrade, DataSlot);
            SetLevelUp(false);
            if (soundClickOnLevelUp >= 0) Sounds?.Play(soundClickOnLevelUp);
            return;
        }

        if (_clicks < 2 || !CheckDistance(this, Near, isAsked: false))
        {
            Earn(true);
            _slot?.Touch();
        }

        if (_clicks <= HintTaps || !_showHand) return;
        tutorialEarnings.GetData<DataBool>()?.Set(true);
        HideHand();
    }

    private void HideHand()
    {
        if (_showHand) ExtensionsBase.Reaction(StaticType.UI, Message.ShowHand, false);
        _showHand = false;
    }

    private void OnEndTweenEarnBoost()
    {
        if (IsDestroyed || Reference is not { } row) return;
        var now = ExtensionMethods.CurrentTime();
        var isGenerous = now - _earningBoostStart < row.boostTimer;
        if (!isGenerous && now - EarningBoostEnd > _waitingTime && row.boostProbability.CheckRandom())
        {
            _earningBoostStart = now;
            _waitingTime = World.Random.Range(1f, 3f);
            isGenerous = true;
            Explain();
        }

        Earning(isGenerous, isGenerous ? (float)row.boostBonus : 1);
        ExtensionsBase.Reaction(StaticType.UI, Message.Earnings);
    }

    /// <summary>The first time that a creature is generous the player is told why.</summary>
    private void Explain()
    {
        if (DataTutorial is { IsCompleted: false } || tutorialGenerous.GetData<DataBool>() is not { Value: false } flag) return;
        flag.Set(true);
        Pages.Queue(now: MainPage.IsOpen, Page.BoostEarning);
    }

    private void StartEarning(float pause) => _earning ??= Coroutines?.StartStaticCoroutine(this, EarnAgain(pause));

    private IEnumerator EarnAgain(float pause)
    {
        yield return null;
        yield return null;
        if (this.Exists() && DataSlot?.DataUnit?.Level == HintLevel && DataEpoch is { IsCurrent: true } && tutorialEarnings.GetData<DataBool>() is { Value: false })
        {
            ExtensionsBase.Reaction(StaticType.UI, Message.ShowHand, Transform, true);
            _showHand = true;
        }

        for (; ; pause = Reference?.earningTimer.RandomValue() ?? UsualPause)
        {
            yield return new WaitSeconds(pause);
            if (!this.Exists()) yield break;
            Earn(false, pause);
        }
    }

    /// <summary>The first creature of all comes with a show.</summary>
    private IEnumerator Intro()
    {
        if (ResourcesLoader?.Load<Template>(introItemPath)?.Create(Object) is { } show) show.Transform.LocalPosition = Vector3.Zero;
        yield return new WaitSeconds(IntroTime);
        if (!this.Exists()) yield break;
        ShowIcons(true);
        _earning = null;
        // Whoever is alone there shows at once that creatures earn.
        StartEarning(UsualPause);
        ExtensionsBase.Reaction(StaticType.UI, Message.Button);
    }

    private void ShowIcons(bool shown)
    {
        icon0?.Enabled = shown;
        icon1?.Enabled = shown;
        levelGameObject?.SetActive(shown);
    }
}
