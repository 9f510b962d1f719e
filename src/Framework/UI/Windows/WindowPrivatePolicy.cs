using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Asks for consent to the privacy terms before the first game.</summary>
public class WindowPrivatePolicy : Window
{
    public Button? buttonAgree;
    public Button? buttonUrl;

    /// <summary>Address of the terms, which the game's content gives; without one the button is hidden.</summary>
    public string url = "";

    public string dataPrivacyBoolId = "bools.privacyPolicy";

    private DataBool? _policyData;
    private Page _nextPage;

    /// <summary>Nothing leads past the question but the answer, the back key included.</summary>
    public WindowPrivatePolicy() => pageOnClose = Page.None;

    public DataBool? PolicyData => _policyData ??= GetData<DataBool>(ReferenceType.Bools, dataPrivacyBoolId);

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _nextPage = parameters.Get<Page>(1);
        Object.SetAsLastSibling();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        buttonAgree.OnPress(OnAggree);
        if (buttonUrl == null) return;
        buttonUrl.Object.SetActive(url.Length > 0);
        buttonUrl.OnPress(OnURL);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Show(false);
    }

    /// <summary>The loading screen, which hears of it, keeps the consent and goes on.</summary>
    private void OnAggree()
    {
        if (PolicyData is { Value: false }) Event(Message.Reload);
        ExtensionsBase.Reaction(StaticType.UI, Message.PrivatePolicyAgreed);
        if (_nextPage != Page.None) Pages.Open(_nextPage);
    }

    private void OnURL() => World.Device.OpenAddress(url);
}
