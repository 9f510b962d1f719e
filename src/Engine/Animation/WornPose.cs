/*
 * Poses a garment's skeleton after its wearer's by bone name, and works it out again only when the
 * pairing or the wearer's Version changes.
 */
namespace Varnok.Engine;

/// <summary>How clothes stand on somebody who moves.</summary>
internal sealed class WornPose
{
    private Pose? _pose;
    private Pose? _wearer;
    private int _version;
    private int[] _bones = [];

    /// <summary>Null while the wearer stands at rest.</summary>
    public Pose? On(Pose? wearer, Skeleton skeleton)
    {
        if (wearer == null) return null;
        // Skeletons are compared by reference here. The -1 matches no Version, as a new Pose
        // already stands at 1, so a new pairing always reaches Wear.
        if (_pose?.Skeleton != skeleton || _wearer != wearer)
        {
            (_pose, _wearer, _version) = (new Pose(skeleton), wearer, -1);
            // A bone the wearer lacks gets -1, and Wear lets it follow its parent.
            _bones = [.. skeleton.Bones.ToArray().Select(bone => wearer.Skeleton.Find(bone.Name))];
        }

        if (_version == wearer.Version) return _pose;
        _version = wearer.Version;
        _pose.Wear(wearer, _bones);
        return _pose;
    }
}
