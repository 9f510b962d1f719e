namespace Varnok;

/// <summary>Holds the bot: what it does when alarmed is up to its game. No game uses it.</summary>
public class Alarm : AIActionBase
{
    public override AIAction ActionType => AIAction.Alarm;

    public override string ToString() => "{Action::Alarm}";
}
