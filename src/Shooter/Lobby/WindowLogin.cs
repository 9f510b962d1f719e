using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Asks for the player's name. Whoever has chosen one goes on by himself when the game starts.</summary>
public class WindowLogin : Window
{
    private const int LeastLength = 3;

    /// <summary>Kept while the game runs, never stored.</summary>
    private static readonly PerWorld<string> Remembered = new();

    /// <summary>Each scene has a window of its own: what one has done counts for the next.</summary>
    private static readonly PerWorld<bool> WasShown = new();

    /// <summary>Whoever is in only comes back to change his name.</summary>
    private static readonly PerWorld<bool> IsIn = new();

    public InputField? loginInputField;
    public InputField? passwordInputField;
    public Toggle? rememberPassword;
    public Button? toBattleButton;

    [ContentKey("row")]
    public string dataLoginId = "strings.login";

    private string _password = "";
    private DataString? _dataString;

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
        get => _password;
        set
        {
            _password = value;
            if (rememberPassword is { IsOn: true }) Remembered.Value = value;
            SignInStatus();
        }
    }

    private DataString? Record => _dataString ??= GetData<DataString>(ReferenceType.Strings, dataLoginId);

    private string? UsualName => Record?.Reference?.defaultValue;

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
        // The tick tells of its change, and would keep what is not yet written here.
        _password = Remembered.Value ?? "";
        rememberPassword?.IsOn = SaveKey.RememberPassword.Get(1) == 1;
        loginInputField?.Value = PlayerName.Friendly(Login);
        Password = rememberPassword is { IsOn: true } ? Remembered.Value ?? "" : "";
        passwordInputField?.Value = _password;
        var isFirst = !WasShown.Value;
        WasShown.Value = true;
        if (isFirst && HasName && (!PlayerName.IsGiven(Login) || SaveKey.Login.Get("") == Login)) StartRoutine(SignInSoon());
    }

    /// <summary>A name that the game gave is shown in the player's language, but not kept so.</summary>
    public void SetLogin(string value)
    {
        if (value != PlayerName.Friendly(Login)) Login = value;
    }

    public void SetPassword(string value) => Password = value;

    public void SetRemember()
    {
        var keeps = rememberPassword is { IsOn: true };
        SaveKey.RememberPassword.Set(keeps ? 1 : 0);
        Remembered.Value = keeps ? _password : null;
    }

    /// <summary>The other services learn only from the second message that somebody plays.</summary>
    public void SignIn()
    {
        IsIn.Value = true;
        // Also the name that everybody begins with may be kept.
        SaveKey.Login.Set(Login);
        Pages.Open(Page.Base);
        Event(Message.SignIn);
    }

    public void SignInStatus() => toBattleButton?.Interactable = HasName && (IsIn.Value || _password.Length >= LeastLength);

    protected override void OnStart()
    {
        base.OnStart();
        loginInputField?.BeginEdit += MakeRoom;
        loginInputField?.EndEdit += NameAgain;
        passwordInputField?.Submit += _ => toBattleButton?.Press();
    }

    /// <summary>The back key goes on with the name as it stands.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (OnScreen && World.Input.KeyPressed(Key.Escape) && toBattleButton is { Interactable: true }) toBattleButton.Press();
    }

    /// <summary>The name that everybody begins with makes room for one that is typed.</summary>
    private void MakeRoom()
    {
        if (PlayerName.IsGiven(Login)) loginInputField!.Value = "";
    }

    /// <summary>It comes back if none is.</summary>
    private void NameAgain(string typed)
    {
        if (typed.Length > 0) return;
        Login = UsualName ?? "";
        loginInputField!.Value = PlayerName.Friendly(Login);
    }

    private IEnumerator SignInSoon()
    {
        yield return null;
        SignIn();
    }
}
