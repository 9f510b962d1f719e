namespace Varnok.Engine;

/// <summary>A controller made ready for one skeleton.</summary>
internal sealed class BoundController
{
    public BoundController(AnimatorController controller, Skeleton skeleton)
    {
        Layers = [.. controller.Layers.Select(layer => new BoundLayer(layer, skeleton))];
    }

    public BoundLayer[] Layers { get; }
}

internal sealed class BoundLayer(ControllerLayer layer, Skeleton skeleton)
{
    public ControllerLayer Layer => layer;

    /// <summary>The bone with which the layer begins, or -1 for one that moves all.</summary>
    public int First { get; } = skeleton.Find(layer.From);

    /// <summary>The bone below that one, or -1.</summary>
    public int Carrier => First < 0 ? -1 : skeleton.Bones[First].Parent;

    /// <summary>By state, then by its clips.</summary>
    public BoneFrames[][] Clips { get; } = [.. layer.All.Select(state => state.Clips.Select(c => c.Clip.For(skeleton)).ToArray())];

    /// <summary>The bones that the layer moves.</summary>
    public bool[] Moves { get; } = BonesFrom(layer.From, skeleton);

    private static bool[] BonesFrom(string from, Skeleton skeleton)
    {
        var moves = new bool[skeleton.Bones.Length];
        if (from.Length == 0)
        {
            Array.Fill(moves, true);
            return moves;
        }

        // A simple model may lack the bone: then what the stand-in carries counts, but for the legs.
        var first = skeleton.Find(from);
        var carrier = first < 0 ? skeleton.Find(Array.Find(BoneNames.StandIns, s => s.Missing == from).Carrier ?? "") : -1;
        for (var i = 0; i < moves.Length; i++)
        {
            var bone = skeleton.Bones[i];
            var isLeg = bone.Name == BoneNames.Limbs[0].Upper || bone.Name == BoneNames.Limbs[1].Upper;
            moves[i] = i == first || (bone.Parent >= 0 && (moves[bone.Parent] || (bone.Parent == carrier && !isLeg)));
        }

        return moves;
    }
}
