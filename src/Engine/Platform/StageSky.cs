/*
 * Draws the sky as one triangle over the whole picture, coloured by how steeply each pixel looks
 * up. Draw turns the camera's matrix round so that the vertex shader can find the direction of
 * view, and Make builds the triangle at the first call. The program and the triangle are then kept
 * for later views.
 */
using System.Numerics;
using Raylib_cs;

namespace Varnok.Engine;

/// <summary>Fills what no body covers with the sky: the fog's colour at the horizon, the camera's background above.</summary>
internal sealed unsafe class StageSky
{
    /// <summary>
    /// A corner is taken back into the world at the near and the far end of the depth, and the
    /// difference is the direction of view. Each end needs its own division by w first. The
    /// triangle itself lies at the farthest depth.
    /// </summary>
    private const string Vertex = """
        #version 330
        layout(location = 0) in vec2 position;
        uniform mat4 toWorld;
        out vec3 way;
        void main()
        {
            vec4 near = toWorld * vec4(position, -1.0, 1.0);
            vec4 far = toWorld * vec4(position, 1.0, 1.0);
            way = far.xyz / far.w - near.xyz / near.w;
            gl_Position = vec4(position, 1.0, 1.0);
        }
        """;

    /// <summary>
    /// Directions at or below the horizon get the fog's colour alone. The top colour is reached
    /// where the height of the direction is 1 / 1.6 = 0.625, and `up * (2 - up)` makes the change
    /// quick at first and slow at the end.
    /// </summary>
    private const string Fragment = """
        #version 330
        in vec3 way;
        uniform vec4 horizon;
        uniform vec4 top;
        out vec4 result;
        void main()
        {
            float up = clamp(way.y * inversesqrt(dot(way, way)) * 1.6, 0.0, 1.0);
            result = vec4(mix(horizon.rgb, top.rgb, up * (2.0 - up)), 1.0);
        }
        """;

    private readonly ShaderProgram _program = new(Vertex, Fragment);
    private uint _array;

    public void Draw(StageList list, in StageView view)
    {
        // A matrix that cannot be inverted gives no directions, so no sky is drawn.
        if (!Matrix4x4.Invert(StageShaders.ForCard(view.ToPicture), out var toWorld)) return;
        if (_array == 0) Make();
        _program.Use();
        _program.Set("toWorld", toWorld);
        _program.Set("horizon", StageShaders.ToVector(list.Light.Fog));
        _program.Set("top", StageShaders.ToVector(view.Background));
        // The triangle must show whichever way its corners run; culling is switched on again
        // below.
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.EnableBackfaceCulling();
    }

    private void Make()
    {
        _array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_array);
        // The corners (-1, -1), (3, -1) and (-1, 3) cover the whole square from -1 to 1, as the
        // long side just passes through (1, 1).
        var corners = stackalloc float[] { -1, -1, 3, -1, -1, 3 };
        Rlgl.LoadVertexBuffer(corners, 6 * sizeof(float), false);
        // The layout is stored in the vertex array bound above, so Draw only has to bind that
        // array again.
        Rlgl.SetVertexAttribute(0, 2, Rlgl.FLOAT, false, 2 * sizeof(float), 0);
        Rlgl.EnableVertexAttribute(0);
    }
}
