/*
 * Offers the start of a run and the upgrade of the enclosure. Init looks up the money and
 * enclosure data and follows both, so a change in either redraws the upgrade button. AfterShow
 * decides which of the two start buttons is visible; both send the same ToBattle message.
 */
using Varnok.Engine;
using Varnok.QUORLAND;

namespace Varnok.UI.TANVEL;

/// <summary>Starts the run, and lets the pen grow.</summary>
public class WindowMainMenuAmbrel : Window
{
    private const float PaleAlpha = 0.5f;

    public Button? gameStart;

    /// <summary>Takes the place of the start button after a won level.</summary>
    public Button? gameNext;

    public Button? upgradeEnclosureButton;
    public Text? enclosurePrice;
    public CanvasGroup? upgradeButtonCG;
    public Button? nameButton;

    public ReferenceGetter? money;
    public ReferenceGetter? enclosure;

    [ContentKey("sound")]
    public int upgradeSound = -1;

    private DataResource? _money;
    private DataEnclosureTanvel? _enclosure;

    public override void Init()
    {
        base.Init();
        gameStart.OnPress(OnStartGameClick);
        gameNext.OnPress(OnStartGameClick);
        nameButton.OnPress(static () => Pages.Open(Page.EditUserName, Page.Base));
        upgradeEnclosureButton.OnPress(() =>
        {
            // The sound plays only if Upgrade reports success; a negative upgradeSound means
            // silence.
            if (_enclosure?.Upgrade(Payer!) == true && upgradeSound >= 0) Sounds?.Play(upgradeSound);
        });
        _money = money?.GetData<DataResource>();
        _enclosure = enclosure?.GetData<DataEnclosureTanvel>();
        Follow(_money, UpdateEnclosureUpgrade);
        Follow(_enclosure, UpdateEnclosureUpgrade);
        ShowStart(isNext: false);
        UpdateEnclosureUpgrade();
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        // The result window passes true when it opens this page, the fail window passes no flag;
        // true swaps gameStart for gameNext.
        ShowStart(parameters.Get<bool>());
        UpdateEnclosureUpgrade();
    }

    public void OnStartGameClick() => ExtensionsBase.Reaction(StaticType.UI, Message.ToBattle);

    public void UpdateEnclosureUpgrade()
    {
        // Without an enclosure row or a payer there is no price to work out, so the button stays
        // as it was.
        if (_enclosure is not { Reference: { } row } || Payer is not { } payer) return;
        upgradeEnclosureButton?.Object.SetActive(!_enclosure.IsFinished);
        var amount = row.price.GetAmount(payer);
        // Missing money data compares as false. With a price of 100, 99 coins give a pale, locked
        // button and 100 a usable one.
        var isEnough = _money?.Value >= amount;
        upgradeEnclosureButton?.Interactable = isEnough;
        upgradeButtonCG?.Alpha = isEnough ? 1 : PaleAlpha;
        enclosurePrice?.Value = amount.ToFormatNumber(6, 0, false);
    }

    private void ShowStart(bool isNext)
    {
        gameStart?.Object.SetActive(!isNext);
        gameNext?.Object.SetActive(isNext);
    }
}
