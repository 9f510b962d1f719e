namespace Varnok;

/// <summary>Holds the bot: what it does in an attack is up to its game. No game uses it.</summary>
public class Attack : AIActionBase
{
    public override AIAction ActionType => AIAction.Attack;

    public override string ToString() => "{Action::Attack}";
}
