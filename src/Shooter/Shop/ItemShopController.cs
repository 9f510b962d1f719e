using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>The shop behind its windows: buys, sells and puts into use what the player has agreed to, and tells of new goods.</summary>
public class ItemShopController : StaticBehaviour
{
    private const int Nothing = -1;
    private const float NewsSeconds = 6;
    private const float NewsDelay = 0.3f;

    /// <summary>The preference with the player's experience at the last look.</summary>
    private const string Seen = "newsSeen";

    private readonly HashSet<ShopEntity> _told = [];
    private List<ShopEntity>? _shopEntities;

    public override StaticType StaticType => StaticType.ItemShopController;

    /// <summary>What was dealt with last.</summary>
    public ShopEntity? DetailedEntity { get; private set; }

    public List<ShopEntity> ShopEntities => _shopEntities ??= ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.ShopEntities ?? [];

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.EntitiesInited:
                Take(parameters.Get<List<ShopEntity>>());
                break;
            case Message.AddToStackNew when !parameters.Get<bool>() && DetailedEntity is { } entity:
                Event(Message.AddToStackNew, entity.ID, entity.ItemShopType, true);
                break;
            case Message.ItemShopOperation when parameters.Get<bool>() && parameters.Get<bool>(1):
                ItemOperation(parameters.Get<ShopEntity>(), parameters.Get<ItemOperationType>());
                break;
            case Message.RefreshShopItemStats when parameters.Get<MessageType>() == MessageType.Request:
                TellNews();
                break;
        }
    }

    public void ItemOperation(ShopEntity? entity, ItemOperationType operation)
    {
        if (entity == null)
        {
            Log.Info("[ItemShopController] item is empty for Buy process!", this);
            return;
        }

        DetailedEntity = entity;
        switch (operation)
        {
            case ItemOperationType.Buy when entity.IsBuyAvailable():
                entity.Buy();
                Event(Message.SelectItem, MessageType.Answer, entity, true);
                // No slot was waiting for it.
                if (entity.State == ItemShopState.Available && HasRoom(entity)) Use(entity);
                break;
            case ItemOperationType.Sell:
                entity.Sell();
                if (entity.State == ItemShopState.Priced) TakeOff(entity);
                break;
            case ItemOperationType.Set:
                Use(entity);
                break;
            case ItemOperationType.Unlock:
                entity.Unlock();
                break;
        }

        ReselectEntities();
        Event(Message.RefreshShopItemStats, MessageType.Answer);
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
    }

    /// <summary>
    /// Each thing is asked for in its own slot only: slots for clothes hold the numbers of parts, which may be the same as a
    /// weapon's id.
    /// </summary>
    private static bool IsInUse(ShopEntity entity) => entity.Slot == WeaponSlot.Primary
        ? ExtensionsBase.Instance<IStackController>(StaticType.StackController)?.GetSlotID(entity.ID) >= 0
        : ExtensionsBase.Instance<IProfile>(StaticType.Profile)?.GetWeaponIdInSlot(entity.Slot) == entity.ID;

    private void Take(List<ShopEntity>? entities)
    {
        if (entities == null)
        {
            Log.Info("[ItemShopController] no Items come to shop window!", this);
            return;
        }

        _shopEntities = entities;
        DetailedEntity = entities.FirstOrDefault();
        Log.Info($"[ItemShopController] Entities inited! Count {entities.Count}", this);
    }

    /// <summary>Clothes are worn at once, a weapon takes no other one's place.</summary>
    private static bool HasRoom(ShopEntity entity) => entity.Group == ItemGroup.Items || (entity.Slot == WeaponSlot.Primary
        ? ExtensionsBase.Instance<IStackController>(StaticType.StackController)?.GetSlotID(Nothing) >= 0
        : ExtensionsBase.Instance<IProfile>(StaticType.Profile)?.GetWeaponIdInSlot(entity.Slot) == Nothing);

    private void Use(ShopEntity entity)
    {
        Log.Info($"Entity '{entity.Name}' select!", this);
        PutOn(entity);
        entity.Select();
    }

    private void PutOn(ShopEntity entity)
    {
        if (entity.Slot == WeaponSlot.Primary) Event(Message.AddToStackNew, entity.ID, entity.ItemShopType, true);
        else Event(Message.WeaponChase, entity.ID, entity.ItemShopType, entity.Slot, 0);
    }

    private void TakeOff(ShopEntity entity)
    {
        if (entity.Slot != WeaponSlot.Primary && IsInUse(entity)) Event(Message.WeaponChase, Nothing, entity.ItemShopType, entity.Slot, 0);
        Event(Message.EntitySell, entity.ID);
        if (entity.Slot == WeaponSlot.Primary) CloseGap();
    }

    /// <summary>A battle takes the weapons up to the first empty place, so those behind it move up.</summary>
    private void CloseGap()
    {
        if (ExtensionsBase.Instance<IStackController>(StaticType.StackController) is not { } stack) return;
        for (var place = 1; place < stack.StackBase.Count; place++)
            if (stack.GetWeaponID(place - 1) == Nothing && stack.GetWeaponID(place) is var next and not Nothing)
                Event(Message.WeaponChase, next, ItemShopType.ItemPrimary, WeaponSlot.Primary, place - 1);
    }

    /// <summary>What is in no slot any more is owned, but not in use.</summary>
    private void ReselectEntities()
    {
        foreach (var entity in ShopEntities)
            if (!IsInUse(entity)) entity.Deselect();
    }

    /// <summary>A higher rank opens goods. Each is told of once.</summary>
    private void TellNews()
    {
        List<string> news = [];
        foreach (var entity in ShopEntities)
        {
            entity.SetEntityStatus();
            if (entity.IsNew && _told.Add(entity)) news.Add(entity.Title.Translate());
        }

        // Who came along since the last look, maybe in the last match before the game was closed, is as new.
        var seen = World.Preferences.Get(Seen, (int)Unit.Experience);
        World.Preferences.Set(Seen, (int)Unit.Experience);
        var people = (ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.Units ?? []).FindAll(unit => unit.Cost.GetCost(ValutaName.Point) is var cost && cost > seen && cost <= Unit.Experience);
        var lines = people.Select(static unit => "news_unit".Translate().Format(unit.Name.Translate()));
        if (news.Count > 0) StartRoutine(Tell("iComgratulates", string.Join("\n", lines.Prepend("iCongratulateMessage".Translate().Format(string.Join(", ", news)))), "icons/shop"));
        else if (people.Count > 0) StartRoutine(Tell(people[0].Name, string.Join("\n", lines), "Textures/Units/" + people[0].Icon));
    }

    /// <summary>In the lobby, when the player has come in: the pages that signing in turns would close it.</summary>
    private IEnumerator Tell(string header, string text, string icon)
    {
        yield return new WaitSeconds(NewsDelay);
        while (UI?.CurrentPage != Page.Base) yield return null;
        Event(Message.Warning, new WarningMsg(header, text, icon, NewsSeconds), Page.Base);
    }
}
