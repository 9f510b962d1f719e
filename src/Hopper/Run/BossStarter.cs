using Varnok.Engine;

namespace Varnok;

/// <summary>Wakes the boss and shows whom it holds when the hero comes to their island.</summary>
public class BossStarter : VelmoreBase
{
    public const string PlayerTag = "Player";

    public SceneObject? boss;
    public SceneObject? salvableUnit;

    public void ActivateBoos() => Show(boss);

    public void ActivateSalvableUnit() => Show(salvableUnit);

    protected override void OnTriggerEnter(Collider other)
    {
        if (!BossIsland.IsPlayer(other)) return;
        ActivateBoos();
        ActivateSalvableUnit();
    }

    private static void Show(SceneObject? item)
    {
        if (item is { IsDestroyed: false }) item.SetActive(true);
    }
}
