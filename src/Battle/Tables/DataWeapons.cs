using Varnok.Engine;

namespace Varnok;

/// <summary>The player's weapons.</summary>
public class DataWeapons : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Weapons;

    /// <summary>The weapon in use.</summary>
    public ReferenceWeapon? Current => Items.OfType<DataWeapon>().FirstOrDefault(static weapon => weapon.Used)?.Reference;

    public ReferenceWeapon? Random => (Items.RandomElement() as DataWeapon)?.Reference;

    public override Data? Create(JsonMap dictionary) => new DataWeapon(dictionary);

    public override Data? Create(IReference row) => row is ReferenceWeapon weapon ? new DataWeapon(NextId(), weapon) : null;
}
