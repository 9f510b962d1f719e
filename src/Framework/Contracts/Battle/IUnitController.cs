using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>What drives a unit: by the player's input, by a bot's brain, or by what comes from elsewhere.</summary>
public interface IUnitController
{
    float Speed { get; set; }

    /// <summary>The unit's brain, or none.</summary>
    IAI? AI { get; set; }

    bool Enabled { get; set; }

    /// <summary>The player of this device controls the unit.</summary>
    bool IsMine { get; }

    Transform Transform { get; }
    string Name { get; }
    IWeaponSwitcher? WeaponSwitcher { get; }
    int Team { get; }
    ISettingsContainer SettingsContainer { get; }

    /// <summary>The wanted movement: x sideways, z forward.</summary>
    void SetAxis(float x, float z);

    /// <summary>Goes to a side of the world; zero stops. Who steers by another frame than the world's turns it.</summary>
    void SetDirection(Vector3 way) => SetAxis(way.X, way.Z);

    void AddSubscriberToWeapons(ISubscriber subscriber);
}
