using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>A weapon for the skirmish that waits until the player has so many stars.</summary>
public class Prize
{
    /// <summary>Name of the weapon.</summary>
    [ContentKey("text")]
    public string weapon = "";

    public int stars;

    public static List<Prize> All => World.Current.Resources.LoadAll<Prize>("Prizes");
}

/// <summary>Keeps a weapon's tile closed until the player has enough stars.</summary>
public class WeaponLock : Component
{
    private const float Pale = 0.45f;

    /// <summary>Name of the weapon; without one the tile is always open.</summary>
    public string weapon = "";

    public SceneObject? icon;

    /// <summary>Shown while it is closed.</summary>
    public SceneObject? closed;

    public Text? needed;

    protected override void OnStart()
    {
        if (Prize.All.Find(prize => prize.weapon == weapon) is not { } prize || GetComponent<Toggle>() is not { } toggle) return;
        // Whoever holds it already keeps it.
        toggle.Interactable = toggle.IsOn || Trial.StarsOfAll >= prize.stars;
        if (toggle.Interactable) return;
        closed?.SetActive(true);
        needed?.Value = $"{prize.stars}";
        if (icon?.GetComponent<Image>() is { } picture) picture.Alpha = Pale;
    }
}
