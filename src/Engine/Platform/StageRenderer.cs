/*
 * Draws a StageList in a fixed order: data to the card, the shadow map, then each view, optionally
 * through a SmoothFrame. Bodies come in runs that share a mesh; Load keeps each mesh on the card,
 * and Draw points the instance attributes at the run's part of this frame's buffer. Within a view,
 * solid bodies come first, then the sky, the see-through bodies and the flat pictures. The
 * graphics state is shared by all these steps, so each one has to leave it as the next expects.
 */
using System.Numerics;
using Raylib_cs;

namespace Varnok.Engine;

/// <summary>Draws what the cameras of the three-dimensional scene see: one call for all bodies that share a mesh.</summary>
internal sealed unsafe class StageRenderer(TexturePages pages)
{
    private const int Buffers = 3;

    private readonly Dictionary<ModelMesh, (uint Array, int Count)> _meshes = [];
    /// <summary>
    /// One buffer for each of three frames in turn, so that new instances do not overwrite those
    /// the card may still be reading. _next is the one in use, for the shadows and all views alike.
    /// </summary>
    private readonly uint[] _instances = new uint[Buffers];
    private readonly int[] _capacity = new int[Buffers];
    private readonly StagePoses _poses = new();
    private readonly StageShaders _shaders = new();
    private readonly StageSky _sky = new();
    private readonly StagePictures _pictures = new();
    private readonly SmoothFrame _smooth = new();
    private ShadowMap? _shadows;
    private uint _colors;
    private int _colorVersion;
    private int _next;

    public void Draw(StageList list, Vector2 size)
    {
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        // The game's space is left-handed, so what this library takes for the back of a triangle is its front.
        Rlgl.SetCullFace(0);
        Rlgl.DisableColorBlend();
        Upload(list);
        DrawShadows(list, size);
        // This has to follow the shadows, because ShadowMap.End binds the window and would undo
        // the framebuffer that Begin binds.
        var isSmooth = list.Quality > 0 && _smooth.Begin(size);
        foreach (ref readonly var view in list.Views) Draw(list, view);
        if (isSmooth) _smooth.End();

        // From here on the state is put back for flat drawing: blending on, culling of back faces
        // chosen but switched off, no depth test.
        Rlgl.DisableVertexArray();
        Rlgl.EnableColorBlend();
        Rlgl.SetCullFace(1);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
    }

    private void DrawShadows(StageList list, Vector2 size)
    {
        // The map is made even when no run casts a shadow, since Use binds its texture for every
        // body. On the first call _shadows is null, which also counts as a different size.
        if (_shadows?.Size != list.ShadowPixels)
        {
            _shadows?.Dispose();
            _shadows = new ShadowMap(list.ShadowPixels);
        }

        if (list.Shadow.RunCount == 0) return;
        _shadows.Begin();
        foreach (ref readonly var run in list.Runs.Slice(list.Shadow.FirstRun, list.Shadow.RunCount))
        {
            _shaders.UseDepth(run, list.Shadow.ToShadow);
            Rlgl.ActiveTextureSlot(1);
            Rlgl.EnableTexture(_poses.Texture);
            Draw(run);
        }

        ShadowMap.End(size);
    }

    private void Draw(StageList list, in StageView view)
    {
        Clear(view);
        _shaders.BeginView();
        foreach (ref readonly var run in list.Runs.Slice(view.FirstRun, view.RunCount))
        {
            if (run.IsClear) continue;
            Use(list, view, run);
            Draw(run);
        }

        // See-through bodies blend with what is already in the picture, so solid bodies and sky
        // must be there before them.
        if (view.Clears == CameraClear.Sky) _sky.Draw(list, view);
        foreach (ref readonly var run in list.Runs.Slice(view.FirstRun, view.RunCount))
        {
            if (!run.IsClear) continue;
            // Changing how colours mix may draw what the library holds back, so the program comes after it.
            Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
            // Depth first, so that the body's own far side does not shine through.
            _shaders.UseDepth(run, view.ToPicture);
            Rlgl.ActiveTextureSlot(1);
            Rlgl.EnableTexture(_poses.Texture);
            Rlgl.ColorMask(false, false, false, false);
            // This pass fills in depth only. The second draw then colours just the nearest
            // surface, which works only if both programs compute the same depth for a point. As
            // the depth stays, a see-through run also hides later runs behind it.
            Draw(run);
            Rlgl.ColorMask(true, true, true, true);
            Use(list, view, run);
            Rlgl.EnableColorBlend();
            Draw(run);
            Rlgl.DisableColorBlend();
        }

        _pictures.Draw(list, view, pages);
    }

    private static void Clear(in StageView view)
    {
        if (view.Clears == CameraClear.Nothing) return;
        var back = view.Background;
        // ClearBackground clears colour and depth together; masking the colour leaves the earlier
        // view's picture and clears depth alone. Depth writing must be on at this point.
        if (view.Clears == CameraClear.Depth) Rlgl.ColorMask(false, false, false, false);
        Raylib.ClearBackground(new Raylib_cs.Color(back.R, back.G, back.B, 1f));
        if (view.Clears == CameraClear.Depth) Rlgl.ColorMask(true, true, true, true);
    }

    private void Use(StageList list, in StageView view, in StageRun run)
    {
        // The program is chosen first, then its textures: colours in slot 0, poses in 1, shadows
        // in 2. The depth passes use slot 1 for the poses as well.
        _shaders.Use(list, view, run);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(_colors);
        Rlgl.ActiveTextureSlot(1);
        Rlgl.EnableTexture(_poses.Texture);
        Rlgl.ActiveTextureSlot(2);
        Rlgl.EnableTexture(_shadows!.Texture);
    }

    private void Draw(in StageRun run)
    {
        // Load may bind other buffers while it builds a mesh, so the instance buffer is bound
        // after it.
        var (array, count) = Load(run.Mesh);
        Rlgl.EnableVertexArray(array);
        Rlgl.EnableVertexBuffer(_instances[_next]);
        // The draw call takes no first instance, so the run's start goes into the attribute
        // offsets, which are set anew for each draw. They cover 60 bytes of a StageInstance (48 +
        // 8 + 4) and must change along with its layout.
        var start = run.First * sizeof(StageInstance);
        Instanced(3, 4, Rlgl.FLOAT, false, start);
        Instanced(4, 4, Rlgl.FLOAT, false, start + 16);
        Instanced(5, 4, Rlgl.FLOAT, false, start + 32);
        Instanced(6, 2, Rlgl.FLOAT, false, start + 48);
        Instanced(7, 4, Rlgl.UNSIGNED_BYTE, true, start + 56);
        Rlgl.DrawVertexArrayElementsInstanced(0, count, null, run.Count);
    }

    private static void Instanced(uint place, int parts, int type, bool normalized, int offset)
    {
        Rlgl.SetVertexAttribute(place, parts, type, normalized, sizeof(StageInstance), offset);
        Rlgl.EnableVertexAttribute(place);
        // A divisor of 1 moves on once for each body instead of once for each vertex.
        Rlgl.SetVertexAttributeDivisor(place, 1);
    }

    private void Upload(StageList list)
    {
        _next = (_next + 1) % Buffers;
        var instances = list.Instances;
        if (instances.Length > _capacity[_next])
        {
            if (_instances[_next] != 0) Rlgl.UnloadVertexBuffer(_instances[_next]);
            // Half as much again leaves room to grow: 100 instances make space for 150, and only
            // the 151st needs a new buffer.
            _capacity[_next] = instances.Length * 3 / 2;
            _instances[_next] = Rlgl.LoadVertexBuffer(null, _capacity[_next] * sizeof(StageInstance), true);
        }

        fixed (StageInstance* data = instances)
            if (instances.Length > 0) Rlgl.UpdateVertexBuffer(_instances[_next], data, instances.Length * sizeof(StageInstance), 0);
        _poses.Upload(list.Poses);
        _pictures.Upload(list.Quads);
        UploadColors(list.Colors);
    }

    private void UploadColors(StageColors colors)
    {
        if (_colors == 0) _colors = DataTexture.Make(Model.MostColors, StageColors.MostRows, PixelFormat.UncompressedR8G8B8A8);
        // The colours go to the card only when their version changes, and then only the rows in
        // use, though the texture has room for the most.
        if (_colorVersion == colors.Version) return;
        _colorVersion = colors.Version;
        fixed (uint* pixels = colors.Pixels) Rlgl.UpdateTexture(_colors, 0, 0, Model.MostColors, colors.RowCount, PixelFormat.UncompressedR8G8B8A8, pixels);
    }

    private (uint Array, int Count) Load(ModelMesh mesh)
    {
        // A known mesh returns here, so later changes to its vertices or indices do not reach the
        // card.
        if (_meshes.TryGetValue(mesh, out var known)) return known;
        WorkLog.Begin();
        var array = Rlgl.LoadVertexArray();
        // The array must be bound before the buffers are loaded, since it records the attributes
        // and the index buffer that Draw uses later.
        Rlgl.EnableVertexArray(array);
        fixed (ModelVertex* vertices = mesh.Vertices) Rlgl.LoadVertexBuffer(vertices, mesh.Vertices.Length * sizeof(ModelVertex), false);
        Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, false, sizeof(ModelVertex), 0);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.SetVertexAttribute(1, 4, SignedByte, true, sizeof(ModelVertex), 12);
        Rlgl.EnableVertexAttribute(1);
        // These bytes are not normalized, so a 5 reaches the shader as 5.0; the signed ones above
        // are scaled, 127 becoming 1.
        Rlgl.SetVertexAttribute(2, 4, Rlgl.UNSIGNED_BYTE, false, sizeof(ModelVertex), 16);
        Rlgl.EnableVertexAttribute(2);
        fixed (ushort* indices = mesh.Indices) Rlgl.LoadVertexBufferElement(indices, mesh.Indices.Length * sizeof(ushort), false);
        WorkLog.End("gives bodies to the graphics card");
        return _meshes[mesh] = (array, mesh.Indices.Length);
    }

    private const int SignedByte = 0x1400;
}
