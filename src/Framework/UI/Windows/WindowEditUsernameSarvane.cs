using Varnok.Engine;

namespace Varnok;

/// <summary>Changes the player's name.</summary>
public class WindowEditUsernameSarvane : Window
{
    [ContentKey("row")]
    public string dataStringLoginId = "strings.login";

    public InputField? inputField;
    public Button? exitButton;
    public Button? continueButton;
    public Text? buttonCaption;

    // Styles of the continue button's caption while it can be pressed and while it can't.
    [ContentKey("text style")]
    public string enabledButtonFont = "";

    [ContentKey("text style")]
    public string disabledButtonFont = "";

    /// <summary>Where the window leads, unless the request that opened it says something else.</summary>
    public Page returnToPage;

    private Page _forcedReturnPage;
    private DataString? _dataStringLogin;

    /// <summary>What the rest of the game calls the player, who has not chosen a name at first.</summary>
    private string ShownName => PlayerName.Friendly(_dataStringLogin?.Value ?? "");

    private Page ReturnPage => _forcedReturnPage != Page.None ? _forcedReturnPage : returnToPage;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        continueButton?.Click += TweenContinueButton;
        exitButton?.Click += OnTweenExitButton;
        _dataStringLogin ??= GetData<DataString>(ReferenceType.Strings, dataStringLoginId);
        _forcedReturnPage = parameters.Get<Page>(1);
        if (inputField == null) return;
        inputField.Value = ShownName;
        OnTextChanged(inputField.Value);
        inputField.Activate();
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        continueButton?.Click -= TweenContinueButton;
        exitButton?.Click -= OnTweenExitButton;
    }

    /// <summary>A name can be kept when it is a new one. Blanks around it don't count.</summary>
    public void OnTextChanged(string text)
    {
        var name = text.Trim(' ');
        var isNew = name.Length > 0 && PlayerName.Friendly(name) != ShownName;
        continueButton?.Interactable = isNew;
        var style = isNew ? enabledButtonFont : disabledButtonFont;
        if (buttonCaption != null && style.Length > 0) buttonCaption.Style = style;
    }

    /// <summary>Called when the player has finished writing.</summary>
    public void ClearSpaces()
    {
        inputField?.Value = inputField.Value.Trim(' ');
    }

    /// <summary>Enter keeps the name too.</summary>
    public void OnSubmit()
    {
        if (continueButton is { Interactable: true }) ContinueButtonClick();
    }

    public void TweenContinueButton() => continueButton?.Transform.TweenScale(ContinueButtonClick);

    public void ContinueButtonClick()
    {
        if (inputField == null) return;
        var name = inputField.Value.Trim(' ');
        if (name.Length == 0) return;
        Log.Info($"Changed name to {name}", this);
        _dataStringLogin?.Set(name);
        Event(Message.SetPage, ReturnPage == Page.None ? Page.Career : ReturnPage);
    }

    public void OnTweenExitButton() => exitButton?.Transform.TweenScale(OnExitButton);

    public void OnExitButton() => Event(Message.SetPage, ReturnPage);
}
