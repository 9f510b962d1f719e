using Varnok.Engine;

namespace Varnok;

/// <summary>A weapon that can be used.</summary>
public interface IWeaponBehaviour
{
    IWeaponData? WeaponData { get; set; }
    ISettingsContainer SettingsContainer { get; }

    /// <summary>Who shoots.</summary>
    int PerformerId { get; set; }

    void SetParent(Transform? parent, bool worldPositionStays);

    void AddSubscriberToWeapon(ISubscriber subscriber);

    /// <summary>Fills the magazine and ends a reload.</summary>
    void Refresh();

    void SetActive(bool value);
}
