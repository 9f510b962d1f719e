using Varnok.Engine;

namespace Varnok;

/// <summary>Lets hazards kill the unit that it sits on.</summary>
public class PlayerData : Component, IPlayerData
{
    public void Suicide()
    {
        if (GetComponent<IHitPointsSystem>() is { } system) system.Damage(-1, ColliderType.None, system.HitPoints.current);
    }
}
