using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>All weapons side by side, on every page before a level: which one the player takes is his choice.</summary>
public class WeaponShelf : Component
{
    public List<WeaponCard> cards = [];

    /// <summary>Tells the name and the use of the weapon that was touched last, else of the chosen one.</summary>
    public Text? about;

    /// <param name="touched">Tells about this one.</param>
    public void Show(ReferenceWeaponKelbrin? touched = null)
    {
        foreach (var card in cards) card.Show();
        about?.Value = (touched ?? Campaign.Weapon?.Reference) is { } row ? "aim_about".Translate().Format(row.name.Translate(), row.description.Translate()) : "";
    }

    public void Take(ReferenceWeaponKelbrin? weapon) => cards.Find(card => card.weaponID == weapon?.id)?.Choose();

    protected override void OnStart()
    {
        foreach (var card in cards) card.Asked += Show;
    }
}
