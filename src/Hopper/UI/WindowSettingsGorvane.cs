using Varnok.Engine;

namespace Varnok.VENNIC;

/// <summary>The settings are also the pause of a run. They lead back to where the player was.</summary>
public class WindowSettingsGorvane : Window
{
    public Button? signInButton;
    public Button? leaderBoardButton;
    public Button? achievmentButton;
    public Button? rateUsButton;
    public Button? closeButton;

    /// <summary>Gives up the run that rests. Elsewhere it is hidden.</summary>
    public Button? homeButton;

    /// <summary>Says which of the two the window is now.</summary>
    public Text? title;

    public string rateUsDataId = "bools.rateUs";

    /// <summary>Holds until another page opens the window.</summary>
    public Page savedPageToClose;

    private DataBool? _rateUsData;
    private bool _isClosing;
    private bool _pauses;

    private bool IsPause => savedPageToClose == Page.Battle;

    public override void Init()
    {
        base.Init();
        signInButton.OnPress(() => Event(Message.RequestLogin));
        leaderBoardButton.OnPress(() => Event(Message.RequestLeaderboard));
        achievmentButton.OnPress(() => Event(Message.RequestAchievment));
        closeButton.OnPress(() => Close());
        homeButton.OnPress(() => Event(Message.ToHangar));
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.LastPage) pageOnClose = savedPageToClose = parameters.Get<Page>();
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (parameters.Get<Page>(1) is var back and not Page.None) savedPageToClose = back;
        else if (savedPageToClose != Page.None) pageOnClose = savedPageToClose;
        _rateUsData ??= GetData<DataBool>(ReferenceType.Bools, rateUsDataId);
        rateUsButton?.Object.SetActive(_rateUsData is { Value: false });
        homeButton?.Object.SetActive(IsPause);
        ShowTitle();
        _pauses = true;
        ExtensionsBase.Reaction(StaticType.UI, Message.PauseGame, true, true);
    }

    public void ShowTitle() => title?.Value = (IsPause ? "pause_title" : "settings_title").Translate();

    /// <summary>Another page may take the window's place; the pause ends then too.</summary>
    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        if (!_isClosing) EndPause();
    }

    public override void Close(float timeout = -1, params object?[] parameters)
    {
        _isClosing = true;
        base.Close(timeout);
        _isClosing = false;
        EndPause();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Object.SiblingIndex = Math.Max(0, Object.SiblingIndex - 1);
    }

    private void EndPause()
    {
        if (!_pauses) return;
        _pauses = false;
        ExtensionsBase.Reaction(StaticType.UI, Message.PauseGame, false, false);
    }
}
