using System.Numerics;
using Raylib_cs;

namespace Varnok.Engine;

/// <summary>Draws the three-dimensional scene, lit by one sun.</summary>
internal sealed unsafe class StageRenderer
{
    private const string Vertex = """
        #version 330
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec3 normal;
        uniform mat4 toPicture;
        uniform mat4 turn;
        out vec3 facing;
        void main()
        {
            facing = (turn * vec4(normal, 0.0)).xyz;
            gl_Position = toPicture * vec4(position, 1.0);
        }
        """;

    private const string Fragment = """
        #version 330
        in vec3 facing;
        uniform vec4 color;
        uniform vec4 toSun;
        uniform vec4 sun;
        uniform vec4 ambient;
        out vec4 result;
        void main()
        {
            float lit = max(dot(normalize(facing), toSun.xyz), 0.0);
            result = vec4(color.rgb * (ambient.rgb + sun.rgb * lit), color.a);
        }
        """;

    private readonly ShaderProgram _program = new(Vertex, Fragment);
    private readonly Dictionary<MeshShape, (uint Array, int Count)> _meshes = [];

    public void Draw(Stage stage, Vector2 size)
    {
        if (stage.Camera is not { } camera) return;
        var back = camera.Background;
        Raylib.ClearBackground(new Raylib_cs.Color(back.R, back.G, back.B, 1f));
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        // The game's space is left-handed, so what this library takes for the back of a triangle is its front.
        Rlgl.SetCullFace(0);
        Rlgl.DisableColorBlend();

        _program.Use();
        var light = stage.Light;
        _program.Set("toSun", new Vector4(light == null ? Vector3.Normalize(new Vector3(-1, 2, -1)) : -light.Transform.Forward, 0));
        _program.Set("sun", ToVector(light?.Color ?? Color.White));
        _program.Set("ambient", ToVector(light?.Ambient ?? Color.Clear));
        var view = camera.ViewProjection(size.X / size.Y);
        for (var i = 0; i < stage.Meshes.Count; i++)
        {
            var mesh = stage.Meshes[i];
            var world = mesh.Transform.World;
            if (!Matrix4x4.Invert(world, out var inverse)) continue;
            _program.Set("toPicture", world * view);
            _program.Set("turn", Matrix4x4.Transpose(inverse));
            _program.Set("color", ToVector(mesh.Color));
            var (array, count) = Load(mesh.Shape);
            Rlgl.EnableVertexArray(array);
            Rlgl.DrawVertexArrayElements(0, count, null);
        }

        Rlgl.DisableVertexArray();
        Rlgl.EnableColorBlend();
        Rlgl.SetCullFace(1);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
    }

    private (uint Array, int Count) Load(MeshShape shape)
    {
        if (_meshes.TryGetValue(shape, out var known)) return known;
        var data = MeshData.Of(shape);
        var array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (MeshVertex* vertices = data.Vertices) Rlgl.LoadVertexBuffer(vertices, data.Vertices.Length * sizeof(MeshVertex), false);
        Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, false, sizeof(MeshVertex), 0);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.SetVertexAttribute(1, 3, Rlgl.FLOAT, false, sizeof(MeshVertex), sizeof(Vector3));
        Rlgl.EnableVertexAttribute(1);
        fixed (ushort* indices = data.Indices) Rlgl.LoadVertexBufferElement(indices, data.Indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
        return _meshes[shape] = (array, data.Indices.Length);
    }

    private static Vector4 ToVector(Color color) => new(color.R, color.G, color.B, color.A);
}
