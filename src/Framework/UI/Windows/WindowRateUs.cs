using Varnok.Engine;

namespace Varnok;

/// <summary>Asks the player to rate the game with up to five stars. Who likes it is led to the store.</summary>
public class WindowRateUs : Window
{
    private const string Android = "Android";

    /// <summary>A star counts while its picture is switched on.</summary>
    public List<Image> rateStars = [];

    public Button? okButton;
    public Button? cancelButton;
    public int soundOnButtonClick = 12;

    /// <summary>The player's switch that is set once the game was rated.</summary>
    public string rateUsId = "bools.rateUs";

    // The game's pages in the stores, for Android and for all others. An empty address opens nothing.
    public string playGoogleUrl = "";
    public string iTunesUrl = "";

    /// <summary>Cancelling closes the window; otherwise the game hears of it and decides.</summary>
    public bool closeOnCancel;

    /// <summary>The window asks for stars.</summary>
    public bool withStars = true;

    private DataBool? _dataRateUs;

    private int Stars => rateStars.Count(static star => star.Enabled);

    /// <summary>Chooses the first stars; the picker's buttons call it.</summary>
    public void Choose(int stars)
    {
        for (var i = 0; i < rateStars.Count; i++) rateStars[i].Enabled = i < stars;
        okButton?.Interactable = stars > 0 || !withStars;
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Choose(0);
        ExtensionsBase.Reaction(StaticType.UI, Message.PauseGame, true, true);
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        ExtensionsBase.Reaction(StaticType.UI, Message.PauseGame, false, false);
    }

    public override void Init()
    {
        base.Init();
        okButton.OnPress(OnOk);
        cancelButton.OnPress(OnCancel);
    }

    private void OnOk()
    {
        var stars = Stars;
        if (stars == 0 && withStars) return;
        var android = DevelopmentInfo?.Platform == Android;
        if (stars == rateStars.Count || !android || !withStars) Open(android ? playGoogleUrl : iTunesUrl);
        if (soundOnButtonClick >= 0) Sounds?.Play(soundOnButtonClick);
        _dataRateUs ??= GetData<DataBool>(ReferenceType.Bools, rateUsId);
        _dataRateUs?.Set(true);
        Event(Message.Rate, stars);
        Analytics?.SendEvent("rateUs", new Dictionary<string, object> { ["rate"] = stars });
        Close();
    }

    private void OnCancel()
    {
        if (closeOnCancel) Close();
        else Event(Message.CancelPage, true);
    }

    private void Open(string address)
    {
        if (address.Length > 0) World.Device.OpenAddress(address);
    }
}
