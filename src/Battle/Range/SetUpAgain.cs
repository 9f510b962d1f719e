using Varnok.INTERACTIVES;

namespace Varnok.RANGE;

/// <summary>Whoever uses it finds everything as it was at first.</summary>
public class SetUpAgain : InteractiveReactor
{
    private UnitRespawner[] _things = [];

    public override void Use(int playerId)
    {
        base.Use(playerId);
        foreach (var thing in _things) thing.Respawn();
        // The display is told how many there were before a use.
        foreach (var kind in World.FindAll<Fuse>().GroupBy(static fuse => fuse.kind)) ExtensionsBase.Reaction(StaticType.UI, kind.Key, kind.Count() + 1);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _things = [.. World.FindAll<UnitRespawner>()];
    }
}
