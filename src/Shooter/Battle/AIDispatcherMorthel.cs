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

    private static EntitiesContainer? Entities => ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities);

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message != Message.CreateRoom || ExtensionsBase.Instance<IConnector>(StaticType.Connector) is not { } room) return;
        var count = Math.Min(maxBotsCount, room.MaxPlayersCount - 1);
        var kinds = Kinds().Where(kind => !playersOnly.Contains(kind)).ToList();
        var weapon = Entities?.ChosenWeapon?.PrefabBattle is { } own && !playersOnly.Contains(own) ? own : kinds.RandomElement();
        for (var i = 0; i < count; i++)
        {
            if (i % 2 == 1) weapon = kinds.RandomElement();
            if (room.SpawnWithTeam(true, weapon ?? "") is { } unit) GiveBrain(unit);
        }
    }

    /// <summary>All there are, or where weapons are bought, those that are sold to somebody of the player's rank.</summary>
    private static IEnumerable<string> Kinds() => ExtensionsBase.GetDatas<DataWeapons>(ReferenceType.Weapons) is { } weapons
        ? weapons.All.Select(static weapon => weapon.Reference?.prefab ?? "")
        : Entities?.ShopEntities.Where(static goods => goods is { Group: ItemGroup.Weapons, State: not ItemShopState.Locked, PrefabBattle.Length: > 0 }).Select(static goods => goods.PrefabBattle) ?? [];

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
