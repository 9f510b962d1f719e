using Varnok.Engine;

namespace Varnok;

/// <summary>How somebody moves who holds a weapon of a class.</summary>
public class WeaponAnimatorController
{
    public AnimatorController? animatorController;
    public WeaponClass weaponClass = WeaponClass.AssaultRifle;

    public WeaponClass WeaponClass => weaponClass;
    public AnimatorController? AnimatorController => animatorController;
}

public interface IWeaponStorage
{
    /// <summary>What is known of the weapon of that name, or null.</summary>
    IWeaponData? GetSettings(string name);
}

/// <summary>Knows all kinds of weapons by name. Each is read once.</summary>
public class WeaponStorage : StaticBehaviour, IWeaponStorage
{
    private const string Folder = "weapons/";

    /// <summary>Kinds that are written to files when the game starts, if wanted, and all that were read.</summary>
    public List<WeaponSettings> weapons = [];

    public List<WeaponAnimatorController> controllers = [];
    public bool createSettings;

    private readonly Dictionary<string, IWeaponData> _weaponsDictionary = [];
    private Dictionary<WeaponClass, WeaponAnimatorController>? _controllersDictionary;

    public override StaticType StaticType => StaticType.WeaponStorage;

    /// <summary>Of two rows for a class the later one counts.</summary>
    public Dictionary<WeaponClass, WeaponAnimatorController> ControllersDictionary
    {
        get
        {
            if (_controllersDictionary != null) return _controllersDictionary;
            _controllersDictionary = [];
            foreach (var row in controllers) _controllersDictionary[row.weaponClass] = row;
            return _controllersDictionary;
        }
    }

    private static IJsonParcer? Parcer => ExtensionsBase.Instance<IJsonParcer>(StaticType.JsonParcer);

    public virtual IWeaponData? GetSettings(string name)
    {
        if (_weaponsDictionary.TryGetValue(name, out var known)) return known;
        Log.Info($"Get weapon from json: {name}", this);
        if (Read(name) is not { } record)
        {
            Log.Error($"Weapon '{name}' is NULL!", this);
            return null;
        }

        if (ControllersDictionary.TryGetValue(record.weaponClass, out var row)) record.AnimatorController = row.animatorController;
        weapons.Add(record);
        _weaponsDictionary[name] = record;
        return record;
    }

    protected override void OnStart()
    {
        if (!createSettings) return;
        foreach (var record in weapons) Parcer?.SaveData(record, AssetBundleType.Weapons, record.name);
    }

    /// <summary>The game's own weapons, then those that came later. The names are those of objects, which may come from anywhere.</summary>
    private WeaponSettings? Read(string name)
    {
        if (name.Length == 0 || name.AsSpan().IndexOfAny("/\\.") >= 0) return null;
        if (World.Content.Find("tables", Folder + name, ".json") != null) return World.Resources.Load<WeaponSettings>(Folder + name);
        return Parcer?.GetData<WeaponSettings>(AssetBundleType.Weapons, name);
    }
}
