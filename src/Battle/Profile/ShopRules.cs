using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using Varnok.Engine;

namespace Varnok;

/// <summary>What the check of content says about the shop of a shooter.</summary>
internal static class ShopRules
{
    /// <summary>A slot holds the number of a part, or the id of something bought. Below this they are parts.</summary>
    private const int FirstWearable = 1000;

    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "the engine runs it when a game names this assembly")]
    internal static void Register() => ContentCheck.AddRule(static component => component is EntitiesContainer entities ? Problems(entities) : []);

    private static IEnumerable<string> Problems(EntitiesContainer entities)
    {
        foreach (var entity in entities.World.Resources.LoadAll<ShopEntity>(entities.shopEntitiesPath))
        {
            if (entity.ID == 0) yield return $"'{entity.Name}' has no id";
            if (entity.ItemShopType is not (ItemShopType.ItemHelmet or ItemShopType.ItemVest or >= ItemShopType.ItemBags)) continue;
            if (entity.ID < FirstWearable) yield return $"'{entity.Name}' is worn: give it an id from {FirstWearable} on";
        }
    }
}
