using Varnok.Engine;

namespace Varnok.UI;

/// <summary>How hard, how fast and how far a weapon shoots: enough to compare several at a glance.</summary>
public class WeaponBars : UIBase
{
    // What the best weapons have. A root keeps the smaller ones apart.
    private const float MostDamage = 80;
    private const float MostShots = 1200;
    private const float MostReach = 300;

    public Image? damage;
    public Image? shots;
    public Image? reach;

    /// <summary>What is no weapon has no bars, and false comes back.</summary>
    public bool Tell(string weapon)
    {
        var settings = weapon.Length == 0 ? null : ExtensionsBase.Instance<IWeaponStorage>(StaticType.WeaponStorage)?.GetSettings(weapon)?.Settings;
        Object.SetActive(settings != null);
        if (settings == null) return false;
        Fill(damage, SettingName.Damage, MostDamage);
        Fill(shots, SettingName.RPM, MostShots);
        Fill(reach, SettingName.Scope, MostReach);
        return true;

        void Fill(Image? bar, SettingName name, float most) => bar?.FillAmount = MathF.Sqrt(Math.Clamp((settings[name]?.current ?? 0) / most, 0, 1));
    }
}
