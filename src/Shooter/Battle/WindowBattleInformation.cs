using Varnok.Engine;

namespace Varnok.UI;

/// <summary>One line that stays until another, or none, takes its place.</summary>
public class WindowBattleInformation : Window
{
    public Text? label;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message != Message.BattleInformation) return;
        var text = parameters.Str();
        label?.Object.SetActive(text != null);
        label?.Value = text ?? "";
    }
}
