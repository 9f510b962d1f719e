using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Fills a new room with bots. Each has one of the player's kinds of weapons, and for each there is one among the opponents:
/// the first one's is the player's own.
/// </summary>
public class AIDispatcherMorthel : AIDispatcherBase
{
    public int maxBotsCount = 9;

    /// <summary>Weapons that only players know how to use.</summary>
    public List<string> playersOnly = [];

    private DataWeapons? _weapons;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message != Message.CreateRoom || ExtensionsBase.Instance<IConnector>(StaticType.Connector) is not { } room) return;
        _weapons ??= ExtensionsBase.GetDatas<DataWeapons>(ReferenceType.Weapons);
        var count = Math.Min(maxBotsCount, room.MaxPlayersCount - 1);
        var weapon = _weapons?.Current is { } own && !playersOnly.Contains(own.prefab) ? own : Draw();
        for (var i = 0; i < count; i++)
        {
            if (i % 2 == 1) weapon = Draw();
            if (room.SpawnWithTeam(true, weapon?.prefab ?? "") is { } unit) GiveBrain(unit);
        }
    }

    private ReferenceWeapon? Draw() => _weapons?.All.Select(static weapon => weapon.Reference).Where(weapon => weapon != null && !playersOnly.Contains(weapon.prefab)).ToList().RandomElement();

    private void GiveBrain(SceneObject unit)
    {
        var brain = new AIMorthel(unit) { Main = true };
        unit.GetComponent<IUnitController>()?.AI = brain;
        brain.AddAction(AIStatus.Calmness, ActionsFactory.CreateSearch(true, 0.01f, brain));
        Log.Info("Create Search", this);
        unit.GetOrAdd<ColliderInfo>().Init();
        unit.GetOrAdd<NetObjectsDisabler>().Init();
    }
}
