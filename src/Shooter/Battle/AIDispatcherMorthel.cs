using Varnok.Engine;

namespace Varnok;

/// <summary>Fills a new room with bots. Each has one of the player's kinds of weapons.</summary>
public class AIDispatcherMorthel : AIDispatcherBase
{
    public int maxBotsCount = 9;

    /// <summary>Weapons that only players know how to use.</summary>
    public List<string> playersOnly = [];

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message != Message.CreateRoom || ExtensionsBase.Instance<IConnector>(StaticType.Connector) is not { } room) return;
        var count = Math.Min(maxBotsCount, room.MaxPlayersCount - 1);
        var kinds = Kinds().Where(kind => !playersOnly.Contains(kind)).ToList();
        for (var i = 0; i < count; i++)
            if (room.SpawnWithTeam(true, kinds.RandomElement() ?? "") is { } unit) GiveBrain(unit);
    }

    /// <summary>All there are, or where weapons are bought, those that are sold to somebody of the player's rank.</summary>
    private static IEnumerable<string> Kinds() => GetDatas<DataWeapons>(ReferenceType.Weapons) is { } weapons
        ? weapons.All.Select(static weapon => weapon.Reference?.prefab ?? "")
        : ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.ShopEntities.Where(static goods => goods is { Group: ItemGroup.Weapons, State: not ItemShopState.Locked, PrefabBattle.Length: > 0 }).Select(static goods => goods.PrefabBattle) ?? [];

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
