using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Varnok.Engine;

/// <summary>A small program on the graphics card, with its values by name.</summary>
internal sealed unsafe class ShaderProgram
{
    private readonly Dictionary<string, int> _places = [];

    public ShaderProgram(string vertex, string fragment)
    {
        fixed (byte* v = Encoding.UTF8.GetBytes(vertex + '\0'))
        fixed (byte* f = Encoding.UTF8.GetBytes(fragment + '\0'))
            Id = Rlgl.LoadShaderCode((sbyte*)v, (sbyte*)f);
    }

    public uint Id { get; }

    public void Use() => Rlgl.EnableShader(Id);

    public void Set(string name, Vector4 value) => Rlgl.SetUniform(PlaceOf(name), &value, (int)ShaderUniformDataType.Vec4, 1);

    /// <summary>The slot of a texture.</summary>
    public void Set(string name, int slot) => Rlgl.SetUniform(PlaceOf(name), &slot, (int)ShaderUniformDataType.Int, 1);

    public void Set(string name, Matrix4x4 value)
    {
        // The card reads columns where the game's matrices have rows, which is the very turn that it needs.
        Rlgl.SetUniformMatrix(PlaceOf(name), Matrix4x4.Transpose(value));
    }

    private int PlaceOf(string name)
    {
        if (_places.TryGetValue(name, out var place)) return place;
        fixed (byte* text = Encoding.UTF8.GetBytes(name + '\0')) place = Rlgl.GetLocationUniform(Id, (sbyte*)text);
        return _places[name] = place;
    }
}
