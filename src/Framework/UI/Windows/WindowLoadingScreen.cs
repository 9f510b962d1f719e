using Varnok.Engine;

namespace Varnok.COMMON;

/// <summary>
/// The first thing that the player sees: follows the reading of the profile, then leads to the question for consent or to
/// the game's first page.
/// </summary>
public class WindowLoadingScreen : Window
{
    public Slider? loadingProgressSlider;
    public Image? fillImage;
    public Text? percentText;

    /// <summary>The switch that keeps the player's consent; a game without it asks for none.</summary>
    public string dataPrivacyBoolId = "bools.privacyPolicy";

    public Page startPage = Page.Base;

    /// <summary>The background, which is let go with the window.</summary>
    public Image? backImage;

    private DataBool? _dataPrivacyPolicy;

    /// <summary>Only the loaded profile leads on: the back key must not open a game that has no records yet.</summary>
    public WindowLoadingScreen() => pageOnClose = Page.None;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.ProfileLoaded:
                ToNext();
                break;
            case Message.PrivatePolicyAgreed:
                _dataPrivacyPolicy?.Set(true);
                ToNext();
                break;
            case Message.LoadingProgress:
                LoadingProgress(parameters.Get<float>());
                break;
        }
    }

    /// <summary>Shows a share of the way, 0 to 1.</summary>
    public virtual void LoadingProgress(float progress)
    {
        loadingProgressSlider?.Value = progress;
        percentText?.Value = $"{(int)(progress * 100)}%";
        fillImage?.FillAmount = progress;
    }

    public virtual void ToNext()
    {
        Log.Info("next", this);
        _dataPrivacyPolicy = GetDatas<DataBools>(ReferenceType.Bools)?.Dictionary.GetValueOrDefault(dataPrivacyBoolId) as DataBool;
        if (_dataPrivacyPolicy is { Value: false })
        {
            Pages.Open(Page.PrivacyPolicy);
            return;
        }

        Log.Info($"call startPage {startPage}", this);
        OpenStartPage();
    }

    protected virtual void OpenStartPage() => Pages.Open(startPage);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        backImage?.Sprite = null;
    }
}
