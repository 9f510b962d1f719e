using Varnok.Engine;
using Varnok.QUORLAND;

namespace Varnok.UI.TANVEL;

/// <summary>A part of the garden that can grow, and its button.</summary>
public class EnclosureOffer
{
    public Button? button;
    public Text? price;
    public CanvasGroup? look;
    public ReferenceGetter? enclosure;

    public DataEnclosureTanvel? Record => enclosure?.GetData<DataEnclosureTanvel>();
}

/// <summary>Starts the run, and lets the pen grow.</summary>
public class WindowMainMenuAmbrel : Window
{
    private const float PaleAlpha = 0.75f;

    public Button? gameStart;

    /// <summary>Takes the place of the start button after a won level.</summary>
    public Button? gameNext;

    public Button? upgradeEnclosureButton;
    public Text? enclosurePrice;
    public CanvasGroup? upgradeButtonCG;
    public Button? nameButton;

    /// <summary>Opens the daily gifts, for who has won some levels.</summary>
    public SceneObject? gift;

    public ReferenceGetter? money;
    public ReferenceGetter? enclosure;

    /// <summary>What else can grow there.</summary>
    public EnclosureOffer[] others = [];

    [ContentKey("sound")]
    public int upgradeSound = -1;

    private DataResource? _money;
    private EnclosureOffer[] _offers = [];

    public override void Init()
    {
        base.Init();
        gameStart.OnPress(OnStartGameClick);
        gameNext.OnPress(OnStartGameClick);
        nameButton.OnPress(static () => Pages.Open(Page.EditUserName, Page.Base));
        _money = money?.GetData<DataResource>();
        Follow(_money, UpdateEnclosureUpgrade);
        _offers = [new EnclosureOffer { button = upgradeEnclosureButton, price = enclosurePrice, look = upgradeButtonCG, enclosure = enclosure }, .. others];
        foreach (var offer in _offers)
        {
            offer.button.OnPress(() =>
            {
                if (offer.Record?.Upgrade(Payer!) == true && upgradeSound >= 0) Sounds?.Play(upgradeSound);
            });
            Follow(offer.Record, UpdateEnclosureUpgrade);
        }

        ShowStart(isNext: false);
        UpdateEnclosureUpgrade();
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        ShowStart(parameters.Get<bool>());
        UpdateEnclosureUpgrade();
    }

    public void OnStartGameClick() => ExtensionsBase.Event(StaticType.UI, Message.ToBattle);

    public void UpdateEnclosureUpgrade()
    {
        if (Payer is not { } payer) return;
        foreach (var offer in _offers)
        {
            if (offer.Record is not { Reference: { } row } record) continue;
            offer.button?.Object.SetActive(!record.IsFinished);
            var amount = row.price.GetAmount(payer);
            var isEnough = _money?.Value >= amount;
            offer.button?.Interactable = isEnough;
            offer.look?.Alpha = isEnough ? 1 : PaleAlpha;
            offer.price?.Value = amount.ToFormatNumber(6, 0, false);
        }
    }

    private void ShowStart(bool isNext)
    {
        gameStart?.Object.SetActive(!isNext);
        gameNext?.Object.SetActive(isNext);
        gift?.SetActive(ExtensionsBase.Instance<DailyBonusController>(StaticType.DailyBonus)?.IsExperienced == true);
    }
}
