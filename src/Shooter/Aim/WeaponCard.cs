/*
 * Show and Choose both look the weapon up by weaponID and do nothing when it or its row is
 * missing. Show paints the card by ownership and the current weapon; Choose takes an owned one,
 * arms the battle and only then raises Chosen.
 */
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>A weapon in the menu: chosen, free to choose, or still to be won.</summary>
public class WeaponCard : VelmoreBase
{
    [ContentKey("row")]
    public string weaponID = "";

    public Image? back;
    public Image? icon;
    public SceneObject? locked;
    public Sprite? usual;
    public Sprite? chosen;

    public event Action? Chosen;

    private static DataWeaponKelbrin? Find(string id) => ExtensionsBase.GetData<DataWeaponKelbrin>(ReferenceType.Weapons, id);

    public void Show()
    {
        if (Find(weaponID) is not { Reference: { } row } record) return;
        var owns = Campaign.Owns(row);
        icon?.Color = owns ? Color.White : Color.White.WithAlpha(0.35f);
        locked?.SetActive(!owns);
        back?.Sprite = record.IsCurrent ? chosen : usual;
    }

    public void Choose()
    {
        if (Find(weaponID) is not { Reference: { } row } record) return;
        if (!Campaign.Owns(row))
        {
            // Wins are named first: with 5 asked for and 3 won, the text says 5. Once enough are
            // won, it names the stars instead.
            ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, row.wins > Campaign.Won ? "aim_locked".Translate().Format(row.wins) : "aim_locked_stars".Translate().Format(row.stars));
            return;
        }

        Campaign.Take(record);
        ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager)?.Arm();
        Chosen?.Invoke();
    }
}
