using Varnok.Engine;

namespace Varnok;

/// <summary>What is known of a kind of weapon: a file of its name in "tables/weapons".</summary>
public class WeaponSettings : IWeaponData
{
    public string name = "";
    public int id = -1;
    public WeaponClass weaponClass = WeaponClass.AssaultRifle;
    public Settings? settings;
    public string icon = "";

    private Sprite? _iconSprite;

    public WeaponSettings() { }

    public WeaponSettings(string name) => this.name = name;

    public int Id => id;
    public string Name => name;
    public WeaponClass WeaponClass => weaponClass;
    public Settings? Settings => settings;

    /// <summary>How its holder moves. The storage knows one for each class, which counts.</summary>
    public AnimatorController? AnimatorController { get; set; }

    public Sprite? IconSprite =>
        _iconSprite ??= ExtensionsBase.Instance<IAssetBundlesLoader>(StaticType.AssetBundlesLoader)?.Get<Sprite>(AssetBundleType.WeaponsTextures, icon);

    /// <summary>From a map as downloaded lists have it: the class by its name or its number.</summary>
    public void Load(Dictionary<string, object?> dictionary)
    {
        Log.Info($"Try load '{name}' from dictionary: '{dictionary.Count}'");
        id = ExtensionsBase.Extract<int>(dictionary, "id");
        weaponClass = ExtensionsBase.Extract<WeaponClass>(dictionary, "weaponClass");
        settings = new Settings(ExtensionsBase.Extract<List<object?>>(dictionary, "settings") ?? []);
    }
}
