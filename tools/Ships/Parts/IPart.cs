using Varnok.Ships.Drawing;

namespace Varnok.Ships.Parts;

/// <summary>A piece of a ship. A picture is 200 units wide and high, the sea begins at 168, the bow is on the right.</summary>
public interface IPart
{
    void Draw(Canvas canvas);
}
