/*
 * Draws textured, fogged pictures into the scene, blended over what is there and hidden by nearer
 * bodies. Upload sends the points of all views once a frame, and Draw then runs once for each
 * view, taking that view's runs out of the same buffer. Upload must therefore come first. Draw
 * relies on the depth test being on already, and leaves blending off and depth writing on for the
 * next view.
 */
using System.Numerics;
using Raylib_cs;

namespace Varnok.Engine;

/// <summary>Draws the flat pictures of the three-dimensional scene, with the interface's pages.</summary>
internal sealed unsafe class StagePictures
{
    /// <summary>
    /// Fog is measured from the unmoved position. The nudge goes 0.3% of the way to the eye: 0.03
    /// units for a point 10 units off.
    /// </summary>
    private const string Vertex = """
        #version 330
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 pixel;
        layout(location = 2) in vec4 color;
        uniform mat4 toPicture;
        uniform vec4 eye;
        uniform vec4 ahead;
        uniform vec4 reach;
        uniform sampler2D page;
        out vec2 at;
        out vec4 tint;
        out float far;
        void main()
        {
            at = pixel / vec2(textureSize(page, 0));
            tint = color;
            far = (dot(ahead, vec4(position, 1.0)) - reach.x) * reach.y;
            // A little nearer, so that what lies on a wall or on the ground is not half inside it.
            gl_Position = toPicture * vec4(mix(position, eye.xyz, 0.003), 1.0);
        }
        """;

    /// <summary>
    /// Colours are premultiplied, so the fog is scaled by alpha too; otherwise it would tint the
    /// clear parts of a picture.
    /// </summary>
    private const string Fragment = """
        #version 330
        in vec2 at;
        in vec4 tint;
        in float far;
        uniform vec4 fog;
        uniform sampler2D page;
        out vec4 result;
        void main()
        {
            vec4 color = texture(page, at) * tint;
            float share = clamp(far, 0.0, 1.0);
            result = vec4(mix(color.rgb, fog.rgb * color.a, share * share), color.a);
        }
        """;

    private readonly ShaderProgram _program = new(Vertex, Fragment);
    private readonly uint[] _arrays = new uint[3];
    private readonly uint[] _points = new uint[3];
    private readonly int[] _capacity = new int[3];
    private int _next;

    public void Upload(StageQuads quads)
    {
        var points = quads.Points;
        if (points.Length == 0) return;
        // Taking the three buffers in turn avoids writing into the one that the card may still be
        // reading for the last frame.
        _next = (_next + 1) % _arrays.Length;
        if (points.Length > _capacity[_next]) Make(points.Length * 3 / 2);
        fixed (StagePoint* data = points) Rlgl.UpdateVertexBuffer(_points[_next], data, points.Length * sizeof(StagePoint), 0);
    }

    public void Draw(StageList list, in StageView view, TexturePages pages)
    {
        if (view.QuadsCount == 0) return;
        var light = list.Light;
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        _program.Use();
        _program.Set("toPicture", StageShaders.ForCard(view.ToPicture));
        _program.Set("eye", new Vector4(view.Eye, 1));
        // The fourth part makes the shader's dot product equal to Ahead · (position - Eye), the
        // depth in front of the eye.
        _program.Set("ahead", new Vector4(view.Ahead, -Vector3.Dot(view.Ahead, view.Eye)));
        // With fog from 20 to 60, a depth of 40 gives 0.5, which the shader squares to a quarter
        // fog. The floor of 0.01 prevents a division by zero.
        _program.Set("reach", new Vector4(light.FogStart, 1 / MathF.Max(0.01f, light.FogEnd - light.FogStart), 0, 0));
        _program.Set("fog", StageShaders.ToVector(light.Fog));
        _program.Set("page", 0);
        Rlgl.EnableColorBlend();
        // Pictures are tested against depth but do not write it, so among themselves the order of
        // the runs decides.
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableVertexArray(_arrays[_next]);
        foreach (var (page, first, count) in list.Quads.Runs.Slice(view.FirstQuads, view.QuadsCount))
        {
            Rlgl.EnableTexture(pages.TextureOf(page));
            Rlgl.DrawVertexArray(first, count);
        }

        Rlgl.EnableBackfaceCulling();
        // Without this the next view's clearing would leave the old depths in place.
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
    }

    private void Make(int capacity)
    {
        if (_arrays[_next] != 0)
        {
            Rlgl.UnloadVertexArray(_arrays[_next]);
            Rlgl.UnloadVertexBuffer(_points[_next]);
        }

        _capacity[_next] = capacity;
        _arrays[_next] = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_arrays[_next]);
        _points[_next] = Rlgl.LoadVertexBuffer(null, capacity * sizeof(StagePoint), true);
        Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, false, sizeof(StagePoint), 0);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.SetVertexAttribute(1, 2, Rlgl.FLOAT, false, sizeof(StagePoint), 12);
        Rlgl.EnableVertexAttribute(1);
        Rlgl.SetVertexAttribute(2, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(StagePoint), 20);
        Rlgl.EnableVertexAttribute(2);
    }
}
