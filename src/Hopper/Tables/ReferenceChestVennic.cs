/*
 * Describes chests and finds them by kind or by id. A row bundles the price, the time requirement,
 * the prizes and the numbers of its hop; the table keeps one lookup for each of the two keys, and
 * both search the same items.
 */
namespace Varnok;

/// <summary>A chest that waits on an island.</summary>
public class ReferenceChestVennic : Reference
{
    public enum ChestType
    {
        None = 0,
        Weapon = 1,
        KingGift = 2,
        KingGiftx2 = 3,
        SmallGold = 4,
        BigGold = 5,
        Quest = 6,
        QuestSecond = 7,
        Steel = 8,
        Ghost = 9,
        Epic = 10,
        Uncommon = 11,
        Initial = 12,
        Rusty = 13,
    }

    /// <summary>
    /// Created with the row, like the prizes and the time requirement, so a row that sets no price
    /// still has an object here and not null.
    /// </summary>
    public ReferencePriceResource price = new();
    public ChestType typeChest;

    /// <summary>The prizes: one box is drawn from.</summary>
    public ReferenceLootBoxes lootBoxes = new();
    public RequirementTimeResource timeRequirement = new();

    /// <summary>A chest hops on the spot: every so often, and with this upward speed.</summary>
    public float jumpDelay;
    public float jumpForce;

    public ReferencePriceResource Price => price;
    public ChestType TypeChest => typeChest;
    public ReferenceLootBoxes LootBoxes => lootBoxes;
    public RequirementTimeResource TimeRequirement => timeRequirement;
    public float JumpDelay => jumpDelay;
    public float JumpForce => jumpForce;
}

public class ReferenceChestsVennic() : ReferenceTable<ReferenceChestVennic>(ReferenceType.Chests)
{
    private readonly RowLookup<ReferenceChestVennic.ChestType, ReferenceChestVennic> _chests = new(static row => row.TypeChest);
    private readonly RowLookup<string, ReferenceChestVennic> _chestsId = new(static row => row.Id);

    /// <summary>
    /// A null or empty id returns null before the lookup is asked, so callers can pass an unset id
    /// as it is.
    /// </summary>
    public ReferenceChestVennic? GetChest(string? chestId) => string.IsNullOrEmpty(chestId) ? null : _chestsId.Find(items, chestId);

    public ReferenceChestVennic? GetChest(ReferenceChestVennic.ChestType chestType) => _chests.Find(items, chestType);
}
