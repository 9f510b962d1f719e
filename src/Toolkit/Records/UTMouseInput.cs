using System.Numerics;

namespace UTTools;

/// <summary>A way of the pointer: where it began and where it is. No game uses it.</summary>
public sealed class UTMouseInput(int button, Vector3 start, Vector3 current)
{
    public Vector3 start = start;
    public Vector3 current = current;
    public int button = button;

    public override string ToString() => FormattableString.Invariant($"{{Mouse: {button} {current} {start}");
}
