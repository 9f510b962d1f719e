using Varnok.Engine;

namespace Varnok.UI;

/// <summary>How many fight. A battle begins from here as it does in the lobby, where the choice counts from then on.</summary>
public class WindowGlobalMap : Window
{
    /// <summary>Carries what asks for the battle, a <see cref="ButtonToBattle"/>.</summary>
    public Button? startBattleButton;

    /// <summary>On each card, seen on that of the last choice.</summary>
    public SceneObject[] marks = [];

    private const string ModeKey = "_TeamSize";

    /// <summary>What the last battle was begun with.</summary>
    public static GameMode LastMode(GameMode first) => (GameMode)World.Current.Preferences.Get(ModeKey, (int)first);

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.ToMatchMaker) startBattleButton?.GetComponent<ButtonToBattle>()?.ToBattle();
        if (message == Message.ToBattle && parameters.Get<bool>()) World.Preferences.Set(ModeKey, (int)parameters.Get<GameMode>());
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        var last = LastMode(GameMode.Solo);
        foreach (var mark in marks) mark.SetActive(mark.Parent?.GetComponentInChildren<ButtonToBattle>()?.gameMode == last);
    }
}
