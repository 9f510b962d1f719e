/*
 * Turns a draw list into calls of OpenGL. Draw first flushes what raylib has gathered, lets the
 * stage renderer draw the views, if there are any, and then uploads the quads in portions, into a
 * few vertex buffers in turn. Run draws the part of a command that lies in the current portion,
 * with the program, clip and page it needs. The constructor prepares the buffers and their fixed
 * indices, so it needs an open window and the thread that draws.
 */
using System.Numerics;
using Raylib_cs;

namespace Varnok.Engine;

/// <summary>Draws lists in the window: one upload and one call for each run of quads.</summary>
public sealed unsafe class RaylibRenderer : IRenderer
{
    /// <summary>No more than a 16-bit index reaches.</summary>
    private const int QuadsAtOnce = 8192;

    /// <summary>
    /// Uploads go round these buffers, so the card can still read the previous portions while the
    /// next one is written.
    /// </summary>
    private const int Buffers = 3;

    /// <summary>
    /// The window's xy is 2 / size, which takes 0..size to -1..1: in a window 800 wide, x = 600
    /// becomes 0.5. The pixel is a place on the page in texels, divided here by the page's size.
    /// The local position is the same point in the clip's own frame, which the clipped program
    /// needs.
    /// </summary>
    private const string Vertex = """
        #version 330
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 pixel;
        layout(location = 2) in vec4 color;
        uniform vec4 window;
        uniform vec4 toLocalX;
        uniform vec4 toLocalY;
        uniform sampler2D page;
        out vec2 at;
        out vec4 tint;
        out vec2 local;
        void main()
        {
            at = pixel / vec2(textureSize(page, 0));
            tint = color;
            local = vec2(dot(toLocalX.xyz, vec3(position, 1.0)), dot(toLocalY.xyz, vec3(position, 1.0)));
            gl_Position = vec4(position * window.xy - 1.0, 0.0, 1.0);
        }
        """;

    /// <summary>
    /// All four channels are multiplied, so for the premultiplied blending the tint must be
    /// premultiplied as well.
    /// </summary>
    private const string Plain = """
        #version 330
        in vec2 at;
        in vec4 tint;
        uniform sampler2D page;
        out vec4 result;
        void main() { result = texture(page, at) * tint; }
        """;

    /// <summary>
    /// Computes the distance to a rounded rectangle, negative inside; shape holds half the size and
    /// the radius. With half (50, 20) and radius 5, the point (52, 0) gives over = (7, -15) and a
    /// distance of 7 - 5 = 2. With a rim of (0.5, 1) the edge itself is covered by half, and this
    /// point not at all.
    /// </summary>
    private const string Clipped = """
        #version 330
        in vec2 at;
        in vec4 tint;
        in vec2 local;
        uniform sampler2D page;
        uniform vec4 shape;
        uniform vec4 rim;
        out vec4 result;
        void main()
        {
            vec2 over = abs(local) - shape.xy + shape.z;
            float outside = length(max(over, 0.0)) + min(max(over.x, over.y), 0.0) - shape.z;
            result = texture(page, at) * tint * clamp(rim.x - outside * rim.y, 0.0, 1.0);
        }
        """;

    private readonly TextureImages _images = new();
    private readonly ShaderProgram _plain = new(Vertex, Plain);
    private readonly ShaderProgram _clipped = new(Vertex, Clipped);
    private readonly uint[] _arrays = new uint[Buffers];
    private readonly uint[] _vertices = new uint[Buffers];
    /// <summary>
    /// Made when the first list with views arrives.
    /// </summary>
    private StageRenderer? _stage;
    private int _next;

    internal RaylibRenderer()
    {
        var indices = new ushort[QuadsAtOnce * 6];
        for (var quad = 0; quad < QuadsAtOnce; quad++)
        {
            // Two triangles share the corners 0 and 2; quad 1 gets 4, 5, 6, 4, 6, 7. The pattern
            // never changes, so the indices are loaded once.
            ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
            for (var i = 0; i < 6; i++) indices[(quad * 6) + i] = (ushort)((quad * 4) + corners[i]);
        }

        fixed (ushort* data = indices)
        {
            for (var i = 0; i < Buffers; i++)
            {
                _arrays[i] = Rlgl.LoadVertexArray();
                // The vertex array remembers the buffer, the attributes and the indices set while
                // it is enabled. Draw therefore enables just the array, and the index buffer must
                // be loaded before the array is disabled.
                Rlgl.EnableVertexArray(_arrays[i]);
                _vertices[i] = Rlgl.LoadVertexBuffer(null, QuadsAtOnce * 4 * sizeof(DrawVertex), true);
                // These offsets must match DrawVertex: two floats of position at 0, two of pixel
                // at 8, and four color bytes at 16, which the card scales to 0..1.
                Rlgl.SetVertexAttribute(0, 2, Rlgl.FLOAT, false, sizeof(DrawVertex), 0);
                Rlgl.EnableVertexAttribute(0);
                Rlgl.SetVertexAttribute(1, 2, Rlgl.FLOAT, false, sizeof(DrawVertex), 8);
                Rlgl.EnableVertexAttribute(1);
                Rlgl.SetVertexAttribute(2, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(DrawVertex), 16);
                Rlgl.EnableVertexAttribute(2);
                Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false);
                Rlgl.DisableVertexArray();
            }
        }

        Rehearse();
    }

    public IImages Images => _images;

    public string CardName => field ??= GraphicsCard.ReadName();

    /// <summary>A window that is put away may say that it has no size; it keeps its last one here.</summary>
    public Vector2 Size
    {
        get
        {
            var size = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
            return field = size is { X: >= 1, Y: >= 1 } ? size : field;
        }
    }

    /// <summary>True while pictures that were wanted are not there yet.</summary>
    public bool IsWaiting => _images.IsWaiting;

    /// <summary>True if this frame shows a gap where a picture belongs.</summary>
    internal bool HasGaps => _images.HasGaps;

    /// <summary>Lets each frame wait for all of its pictures, for runs whose frames are kept.</summary>
    public void WaitForPictures() => _images.Waits = true;

    /// <summary>Between two frames: takes in pictures that have become ready.</summary>
    public void BeginFrame() => _images.BeginFrame();

    public void Draw(DrawList list)
    {
        // What raylib has gathered must reach the window first, or it would appear later, on top
        // of this list.
        Rlgl.DrawRenderBatchActive();
        if (list.Stage.Views.Length > 0) (_stage ??= new StageRenderer(_images.Pages)).Draw(list.Stage, list.Size);
        BeginQuads();
        var commands = list.Commands;
        var command = 0;
        for (var start = 0; start < list.QuadCount; start += QuadsAtOnce)
        {
            var count = Math.Min(QuadsAtOnce, list.QuadCount - start);
            _next = (_next + 1) % Buffers;
            Rlgl.EnableVertexArray(_arrays[_next]);
            fixed (DrawVertex* data = list.Vertices.Slice(start * 4, count * 4))
                Rlgl.UpdateVertexBuffer(_vertices[_next], data, count * 4 * sizeof(DrawVertex), 0);
            // Commands must be in the order of their first quad. With 10000 quads, a run of 500
            // from 8000 is drawn as 192 quads at 8000 in the first portion and as 308 at 0 in the
            // second.
            for (; command < commands.Length && commands[command].First < start + count; command++)
            {
                var run = commands[command];
                var first = Math.Max(run.First, start);
                var last = Math.Min(run.First + run.Count, start + count);
                Run(list, run, first - start, last - first);
                // Leaves without stepping on, so that the next portion takes up the rest of this
                // same run.
                if (run.First + run.Count > start + count) break;
            }
        }

        EndQuads();
    }

    private static void BeginQuads()
    {
        // Quads cover each other in list order and may face either way, so depth and facing must
        // not drop any.
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.ActiveTextureSlot(0);
    }

    private static void EndQuads()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableScissorTest();
        // Back to raylib's usual blending for whatever it draws next.
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    /// <summary>Draws a quad without size by each program: drivers translate one when it is first used, and then a window that opens would wait.</summary>
    private void Rehearse()
    {
        BeginQuads();
        Rlgl.EnableVertexArray(_arrays[0]);
        Rlgl.EnableTexture(_images.Pages.TextureOf(0));
        foreach (var program in (ReadOnlySpan<ShaderProgram>)[_plain, _clipped])
        {
            program.Use();
            Rlgl.DrawVertexArrayElements(0, 6, null);
        }

        EndQuads();
    }

    /// <summary>
    /// Here first and count are quads within the uploaded portion, not within the list.
    /// </summary>
    private void Run(DrawList list, in DrawCommand run, int first, int count)
    {
        var program = run.Clip < 0 ? _plain : _clipped;
        program.Use();
        program.Set("window", new Vector4(2 / list.Size.X, 2 / list.Size.Y, 0, 0));
        if (run.Clip < 0)
        {
            Rlgl.DisableScissorTest();
        }
        else
        {
            var clip = list.ClipAt(run.Clip);
            var from = clip.Bounds.Min;
            var to = clip.Bounds.Max;
            int x = (int)MathF.Floor(from.X), y = (int)MathF.Floor(from.Y);
            Rlgl.EnableScissorTest();
            // The scissor is rounded outwards, so that it does not cut pixels the shader shows in
            // part: 10.4 to 20.2 becomes x = 10 with a width of 11.
            Rlgl.Scissor(x, y, (int)MathF.Ceiling(to.X) - x, (int)MathF.Ceiling(to.Y) - y);
            // Each vector holds one column of the matrix, so that a dot product with (x, y, 1)
            // gives one local coordinate.
            program.Set("toLocalX", new Vector4(clip.ToLocal.M11, clip.ToLocal.M21, clip.ToLocal.M31, 0));
            program.Set("toLocalY", new Vector4(clip.ToLocal.M12, clip.ToLocal.M22, clip.ToLocal.M32, 0));
            // A radius above the shorter half side is cut to it: half (50, 20) with radius 30 uses
            // 20, which makes the short ends round.
            program.Set("shape", new Vector4(clip.Half, MathF.Min(clip.Radius, MathF.Min(clip.Half.X, clip.Half.Y)), 0));
            // A hard rim is one pixel wide, around the edge; a soft one lies inside.
            program.Set("rim", clip.Softness > 0 ? new Vector4(0, 1 / clip.Softness, 0, 0) : new Vector4(0.5f, clip.PixelsPerUnit, 0, 0));
        }

        Rlgl.EnableTexture(_images.Pages.TextureOf(run.Page));
        // Six indices make a quad, so both the start and the count are multiplied.
        Rlgl.DrawVertexArrayElements(first * 6, count * 6, null);
    }
}
