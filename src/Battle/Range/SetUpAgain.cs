using Varnok.INTERACTIVES;

namespace Varnok.RANGE;

/// <summary>Whoever uses it finds everything as it was at first.</summary>
public class SetUpAgain : InteractiveReactor
{
    private UnitRespawner[] _things = [];

    public override void Use(int playerId)
    {
        base.Use(playerId);
        var used = _things.Select(static thing => thing.GetComponent<Fuse>()).Where(static fuse => fuse is { IsLit: true }).Select(static fuse => fuse!.kind).ToHashSet();
        foreach (var thing in _things) thing.Respawn();
        // The display is told how many there were before a use, and shows none of which nobody has used one.
        foreach (var kind in World.FindAll<Fuse>().GroupBy(static fuse => fuse.kind))
            if (used.Contains(kind.Key)) ExtensionsBase.Reaction(StaticType.UI, kind.Key, kind.Count() + 1);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _things = [.. World.FindAll<UnitRespawner>()];
    }
}
