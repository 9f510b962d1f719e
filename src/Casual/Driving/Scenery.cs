using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>Houses or gardens beside the road: others each time, and now and then the other way round.</summary>
public class Scenery : Component
{
    public Template[] looks = [];

    protected override void OnCreate()
    {
        var scene = looks.RandomElement()?.Create(Object);
        if (scene == null || World.Random.Range(0, 2) == 0) return;
        foreach (var item in scene.Children)
        {
            var (place, turn) = (item.Transform.LocalPosition, item.Transform.LocalEuler);
            item.Transform.LocalPosition = place with { X = -place.X };
            item.Transform.LocalEuler = turn with { Y = -turn.Y };
        }
    }
}
