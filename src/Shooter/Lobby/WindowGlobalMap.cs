using Varnok.Engine;

namespace Varnok.UI;

/// <summary>How many fight. A battle begins from here as it does in the lobby.</summary>
public class WindowGlobalMap : Window
{
    /// <summary>Carries what asks for the battle, a <see cref="ButtonToBattle"/>.</summary>
    public Button? startBattleButton;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.ToMatchMaker) startBattleButton?.GetComponent<ButtonToBattle>()?.ToBattle();
    }
}
