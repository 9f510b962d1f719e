using System.Collections;
using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>A chest that can be opened again after a while.</summary>
public class WindowOpenChest : Window
{
    private const int AchievementOfChests = 8;
    private const int SoundOfOpening = 15;
    private const int Vibration = 400;

    public Button? openChestButton;
    public Button? closeButton;
    public ParticleEffect? Coins;
    public Image? chestImage;

    /// <summary>What was in it, shown in the button's place.</summary>
    public SceneObject? found;
    public Text? foundText;

    /// <summary>The first one is the closed chest.</summary>
    public List<Sprite> chestOpenSprites = [];

    public int goldAmount = 75;

    private RequirementTimeResource? _requirementChest;

    public override void Init()
    {
        base.Init();
        openChestButton.OnPress(Open);
        closeButton.OnPress(() => Pages.Open(Page.Result));
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        ExtensionsBase.Reaction(StaticType.UI, Message.HidePanels, true);
        _requirementChest = parameters.Get<RequirementTimeResource>();
        if (parameters.Get<int>() is var gold and not 0) goldAmount = gold;
        if (chestOpenSprites.Count > 0) chestImage?.Sprite = chestOpenSprites[0];
        openChestButton?.Object.SetActive(true);
        found?.SetActive(false);
        if (parameters.Get<Page>(1) is var back and not Page.None) pageOnClose = back;
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        ExtensionsBase.Reaction(StaticType.UI, Message.HidePanels, false);
        Event(Message.CheckAddMoney, true);
    }

    public void SpawnCoins() => Coins?.Play();

    public void UpdateData() { }

    private void Open()
    {
        Log.Info("OnTweenOpenChestButton", this);
        if (_requirementChest is not { Left: <= 0 } || openChestButton is not { Object.ActiveSelf: true }) return;
        openChestButton.Object.SetActive(false);
        StartRoutine(Opening(_requirementChest));
    }

    /// <summary>The gold is the player's at once: he may leave before the coins have flown.</summary>
    private IEnumerator Opening(RequirementTimeResource requirement)
    {
        if (Payer is { } payer) requirement.Update(payer);
        GetData<DataResource>(ReferenceType.Resources, "resources.gold")?.Increment(goldAmount);
        Event(Message.AchieveIncrement, AchievementOfChests);
        yield return new WaitSeconds(0.3f);
        Event(Message.SoundRequest, SoundOfOpening);
        Sounds?.Play(SoundOfOpening);
        foundText?.Value = DeviceText.Whole(goldAmount);
        found?.SetActive(true);
        StartRoutine(Frames());
        yield return new WaitSeconds(0.1f);
        SpawnCoins();
        StartRoutine(Count(goldAmount));
        yield return new WaitSeconds(3);
        Pages.Open(pageOnClose);
    }

    private IEnumerator Frames()
    {
        VibrationSystem?.Vibrate(Vibration);
        foreach (var sprite in chestOpenSprites.Skip(1))
        {
            yield return new WaitSeconds(0.04f);
            chestImage?.Sprite = sprite;
        }
    }

    private IEnumerator Count(double amount)
    {
        Event(Message.CheckAddMoney, amount);
        for (var sent = 0; sent < amount; sent++)
        {
            Event(Message.AddMoney, 1, false, true, true);
            yield return new WaitSeconds(0.01f);
        }
    }
}
