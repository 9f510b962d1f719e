using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Asks for the player's name. Whoever has chosen one goes on by himself when the game starts.</summary>
public class WindowLogin : Window
{
    private const int LeastLength = 3;

    /// <summary>Kept while the game runs, never stored.</summary>
    private static readonly PerWorld<string> Remembered = new();

    public InputField? loginInputField;
    public InputField? passwordInputField;
    public Toggle? rememberPassword;
    public Button? toBattleButton;

    [ContentKey("row")]
    public string dataLoginId = "strings.login";

    private string password = "";
    private DataString? dataString;
    private bool wasShown;

    public string Login
    {
        get => Record?.Value ?? "";
        set
        {
            Record?.Set(value);
            SignInStatus();
        }
    }

    public string Password
    {
        get => password;
        set
        {
            password = value;
            if (rememberPassword is { IsOn: true }) Remembered.Value = value;
            SignInStatus();
        }
    }

    private DataString? Record => dataString ??= GetData<DataString>(ReferenceType.Strings, dataLoginId);

    private bool HasName => Login.Trim().Length >= LeastLength;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow([]);
        Load();
    }

    public void Load()
    {
        // Earlier versions kept it readable for everybody.
        Saves.Delete(SaveKey.Password);
        rememberPassword?.IsOn = SaveKey.RememberPassword.Get(1) == 1;
        loginInputField?.Value = Login;
        Password = rememberPassword is { IsOn: true } ? Remembered.Value ?? "" : "";
        passwordInputField?.Value = password;
        var isFirst = !wasShown;
        wasShown = true;
        if (isFirst && HasName && Login != Record?.Reference?.defaultValue) StartRoutine(SignInSoon());
    }

    public void SetLogin(string value) => Login = value;

    public void SetPassword(string value) => Password = value;

    public void SetRemember()
    {
        var keeps = rememberPassword is { IsOn: true };
        SaveKey.RememberPassword.Set(keeps ? 1 : 0);
        Remembered.Value = keeps ? password : null;
    }

    /// <summary>The other services learn only from the second message that somebody plays.</summary>
    public void SignIn()
    {
        Event(Message.RequestPage, Page.Base);
        Event(Message.SignIn);
    }

    public void SignInStatus() => toBattleButton?.Interactable = HasName && password.Length >= LeastLength;

    private IEnumerator SignInSoon()
    {
        yield return null;
        SignIn();
    }
}
