using Varnok.Engine;

namespace Varnok.DROMLET;

public enum SceneryKind
{
    Houses = 0,
    Yard = 1,
    Tree = 2,
}

/// <summary>Something beside the road, as the level's land has it: another each time, and now and then the other way round.</summary>
public class Scenery : Component
{
    public SceneryKind kind;

    protected override void OnCreate()
    {
        if (Object.GetComponentInParent<Land>() is not { } land) return;
        var looks = kind switch { SceneryKind.Houses => land.houses, SceneryKind.Yard => land.yards, _ => land.trees };
        var scene = looks.RandomElement()?.Create(Object);
        if (scene == null || kind == SceneryKind.Tree || World.Random.Range(0, 2) == 0) return;
        foreach (var item in scene.Children)
        {
            var (place, turn) = (item.Transform.LocalPosition, item.Transform.LocalEuler);
            item.Transform.LocalPosition = place with { X = -place.X };
            item.Transform.LocalEuler = turn with { Y = -turn.Y };
        }
    }
}
