using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A pop-up with a header, a text and a picture. It opens by a message and closes itself after the warning's time.</summary>
public class WindowWarning : Window
{
    public Text? header;
    public Text? warningText;
    public Text? aceptButtonText;
    public Button? okButton;
    public Image? icon;

    /// <summary>Shown when a message brings no warning; without it such a message is left to others.</summary>
    public WarningMsg? defaultWarning;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message is not (Message.ShowWarning or Message.Warning)) return;
        if ((parameters.Get<WarningMsg>() ?? defaultWarning) is not { } warning) return;
        // A warning that names no page leaves the player where it came up.
        var page = parameters.Get<Page>() is var named and not Page.None ? named : UI?.CurrentPage ?? Page.None;
        if (page != Page.None) pageOnClose = page;
        Show(warning);
    }

    public void OnClickOk() => Dismiss();

    public void OnClickCancel() => Dismiss();

    protected override void OnStart()
    {
        base.OnStart();
        okButton?.Click += OnClickOk;
    }

    /// <summary>Opened as a page, it shows the warning that came with the request.</summary>
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (parameters.Get<WarningMsg>() is { } warning) Fill(warning);
    }

    /// <summary>The player is back where the warning came up, and the next window may come.</summary>
    private void Dismiss()
    {
        Show(false, Page.AdsError);
        EventsQueue?.SendFromQueue();
    }

    private void Show(WarningMsg warning)
    {
        Fill(warning);
        Show(true, Page.AdsError);
        Object.SetAsLastSibling();
        Close(warning.ShowTime);
    }

    private void Fill(WarningMsg warning)
    {
        warningText?.Value = warning.Message.Translate();
        header?.Value = warning.Header.Translate();
        icon.Show(warning.Icon);
        if (aceptButtonText != null && warning.ButtonMessage.Length > 0) aceptButtonText.Value = warning.ButtonMessage.Translate();
    }
}
