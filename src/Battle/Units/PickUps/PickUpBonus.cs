using Varnok.Engine;

namespace Varnok;

/// <summary>Changes the settings of whoever touches it, and is gone. Without a type of its own it is what its name says.</summary>
public class PickUpBonus : PickUpBase
{
    public ImpactType type;
    public BuffInteractorType interactorType;

    /// <summary>The dead take nothing.</summary>
    public override bool Interact(Collider collider, bool force)
    {
        if (collider.Object.GetComponentInParent<IHitPointsSystem>() is { HitPoints.Minimum: true }) return false;
        if (collider.Object.GetComponentsInChildren<IBuffInteractor>().Find(receiver => receiver.Type == interactorType) is not { } receiver) return false;
        if (ImpactFactory.CreateImpact(type, GetComponent<ISettingsContainer>()?.GetSettings()) is not { } impact) return false;
        receiver.Interact(impact);
        return true;
    }

    protected override void OnStart()
    {
        base.OnStart();
        setActiveAfterInteract = true;
        if (type != ImpactType.None) return;
        if (ExtensionsBase.Instance<PickUpStorage>(StaticType.PickUpStorage)?.GetSettings(Object.Name) is not { } row) return;
        (type, interactorType) = (row.type, row.interactor);
        GetComponent<SettingsContainer>()?.SetSettings(row.settings);
    }
}
