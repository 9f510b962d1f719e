/*
 * Builds the shader programs that draw runs in sun and shade or write their depth alone, and hands
 * them the light and camera. All vertex shaders share one text for placing a corner, and
 * `invariant` there lets a depth pass and a colour pass agree exactly. UseDepth sets what it needs
 * on each call. Use sets the many values of a colour program once for each view and then only
 * switches programs, so BeginView has to come before the first run of another camera.
 */
using System.Numerics;

namespace Varnok.Engine;

/// <summary>The programs that light bodies: in the sun a colour is warmer, in the shade cooler, with a soft step between.</summary>
internal sealed class StageShaders
{
    private const string Version = "#version 330\n";

    /// <summary>Puts a corner in its place in the world.</summary>
    private const string Placing = """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec4 normal;
        layout(location = 2) in vec4 info;
        layout(location = 3) in vec4 placeX;
        layout(location = 4) in vec4 placeY;
        layout(location = 5) in vec4 placeZ;
        layout(location = 6) in vec2 rows;
        layout(location = 7) in vec4 tint;
        uniform mat4 toPicture;
        uniform sampler2D poses;
        invariant gl_Position;

        vec4 pose(int at) { return texelFetch(poses, ivec2(at & 1023, at >> 10), 0); }

        vec3 place(inout vec3 facing)
        {
            vec4 at = vec4(position, 1.0);
            #ifdef POSED
            int bone = int(rows.x) + int(info.x) * 3;
            vec4 boneX = pose(bone), boneY = pose(bone + 1), boneZ = pose(bone + 2);
            at = vec4(dot(boneX, at), dot(boneY, at), dot(boneZ, at), 1.0);
            facing = vec3(dot(boneX.xyz, facing), dot(boneY.xyz, facing), dot(boneZ.xyz, facing));
            #endif
            return vec3(dot(placeX, at), dot(placeY, at), dot(placeZ, at));
        }

        """;

    /// <summary>
    /// The strength of light is worked out here for each corner; the fragment shader only blends.
    /// `sunny` and `shady` carry the finished colour in full sun and full shade, `shady.a` how far
    /// the side faces the sun, and `inShadow.w` how deep the corner lies in the fog. The tint is
    /// doubled, so a tint of 0.5 leaves a colour as it is. The place looked up in the shadow map is
    /// moved out along the normal, so that a side is not darkened by its own depth.
    /// </summary>
    private const string Vertex = Placing + """
        uniform sampler2D colors;
        uniform mat4 toShadow;
        uniform vec4 toSun;
        uniform vec4 sun;
        uniform vec4 shade;
        uniform vec4 reach;
        uniform vec4 ahead;
        out vec4 sunny;
        out vec4 shady;
        out vec4 inShadow;

        void main()
        {
            vec3 facing = normal.xyz;
            vec3 world = place(facing);
            // A stretched body's normals are stretched the other way.
            facing = normalize(vec3(dot(cross(placeY.xyz, placeZ.xyz), facing), dot(cross(placeZ.xyz, placeX.xyz), facing), dot(cross(placeX.xyz, placeY.xyz), facing)));
            vec3 color = texelFetch(colors, ivec2(int(info.y), int(rows.y)), 0).rgb * tint.rgb * 2.0;
            float open = info.z / 255.0, glow = info.w / 255.0;
            vec3 cool = shade.rgb * (1.0 + 0.14 * facing.y) * open;
            vec3 warm = sun.rgb * (0.5 + 0.5 * open);
            // What loses light must not lose its colour as well: a yellow wall in a blue shade would be grey.
            vec3 dim = max(color + (color - dot(color, vec3(0.3, 0.5, 0.2))) * clamp((color.r - color.b) * 1.5, 0.0, 0.35), 0.0);
            sunny = vec4(color * mix(warm, vec3(1.0), glow), tint.a);
            shady = vec4(mix(dim * cool, color, glow), dot(facing, toSun.xyz));
            inShadow = vec4((toShadow * vec4(world + facing * reach.z, 1.0)).xyz, (dot(ahead, vec4(world, 1.0)) - reach.x) * reach.y);
            gl_Position = toPicture * vec4(world, 1.0);
        }
        """;

    /// <summary>
    /// `rim` fades shadows out at the border of the map: 0.45 from its middle gives 0.45 * 20 - 9 =
    /// 0, and 0.5 or more gives 1, which is fully lit. SOFT averages nine neighbouring lookups and
    /// rounds the step between shade and sun. Fog grows with the square, so halfway through its
    /// range it covers a quarter. The colour is multiplied by its alpha on the way out, which the
    /// blending has to expect.
    /// </summary>
    private const string Fragment = """
        in vec4 sunny;
        in vec4 shady;
        in vec4 inShadow;
        uniform sampler2DShadow shadows;
        uniform vec4 fog;
        uniform vec4 reach;
        out vec4 result;
        void main()
        {
            #ifdef SOFT
            float lit = 0.0;
            for (int y = -1; y <= 1; y++)
                for (int x = -1; x <= 1; x++) lit += texture(shadows, inShadow.xyz + vec3(vec2(x, y) * reach.w, 0.0));
            lit /= 9.0;
            #else
            float lit = texture(shadows, inShadow.xyz);
            #endif
            vec2 rim = abs(inShadow.xy - 0.5);
            lit = max(lit, clamp(max(rim.x, rim.y) * 20.0 - 9.0, 0.0, 1.0));
            float facing = clamp(shady.a * 1.6 + 0.06, 0.0, 1.0), far = clamp(inShadow.w, 0.0, 1.0);
            #ifdef SOFT
            facing *= facing * (3.0 - 2.0 * facing);
            #endif
            result = vec4(mix(mix(shady.rgb, sunny.rgb, lit * facing), fog.rgb, far * far) * sunny.a, sunny.a);
        }
        """;

    /// <summary>
    /// `facing` is passed only because place() asks for it; the turned normal is dropped. The
    /// position must be computed just as in Vertex, or `invariant` no longer guarantees equal
    /// depths.
    /// </summary>
    private const string ShadowVertex = Placing + """
        void main()
        {
            vec3 facing = vec3(0.0);
            gl_Position = toPicture * vec4(place(facing), 1.0);
        }
        """;

    /// <summary>
    /// It writes no colour; the depth is stored without its help.
    /// </summary>
    private const string ShadowFragment = Version + "void main() { }";

    /// <summary>
    /// Index 0 is the still program and 1 the posed one, as Use picks them. `#version` has to be
    /// the first line of a shader, so each `#define` goes between it and the shared text.
    /// </summary>
    private readonly ShaderProgram[] _plain = [new(Version + Vertex, Version + Fragment), new(Version + "#define POSED\n" + Vertex, Version + Fragment)];
    private readonly ShaderProgram[] _soft = [new(Version + Vertex, Version + "#define SOFT\n" + Fragment), new(Version + "#define POSED\n" + Vertex, Version + "#define SOFT\n" + Fragment)];

    private ShaderProgram PosedDepth { get; } = new(Version + "#define POSED\n" + ShadowVertex, ShadowFragment);
    private ShaderProgram StillDepth { get; } = new(Version + ShadowVertex, ShadowFragment);

    /// <summary>Whether the still and the posed program know the present camera.</summary>
    private readonly bool[] _isTold = new bool[2];

    /// <summary>Takes the program that only tells how far away a run is, to the very depth at which the others draw it.</summary>
    public void UseDepth(in StageRun run, in Matrix4x4 toPicture)
    {
        // Nothing is remembered between calls here, so this works with any matrix at any time, for
        // the sun's view as well as a camera's.
        var program = run.IsPosed ? PosedDepth : StillDepth;
        program.Use();
        program.Set("toPicture", ForCard(toPicture));
        program.Set("poses", 1);
    }

    /// <summary>What follows is seen by another camera.</summary>
    public void BeginView() => Array.Clear(_isTold);

    /// <summary>Takes the program for a run and tells it about light and camera, once for each camera.</summary>
    public void Use(StageList list, in StageView view, in StageRun run)
    {
        var kind = run.IsPosed ? 1 : 0;
        var program = (list.Quality == 0 ? _plain : _soft)[kind];
        program.Use();
        // A program keeps its uniforms while others are in use, so a second run of the same kind
        // needs only the switch above. One flag serves both the plain and the soft program of a
        // kind, so the quality has to stay the same within a view.
        if (_isTold[kind]) return;
        _isTold[kind] = true;
        var light = list.Light;
        program.Set("toPicture", ForCard(view.ToPicture));
        // With nothing in the shadow map the matrix is all zeros. Each corner then lands at (0,
        // 0), which is 0.5 from the middle, and the fragment shader's rim makes it fully lit.
        program.Set("toShadow", list.Shadow.RunCount == 0 ? default : list.Shadow.ToShadow * ToTexture);
        // These are texture units: colours in 0, poses in 1, shadows in 2. The textures must be
        // bound to the same numbers; UseDepth also expects the poses in 1.
        program.Set("colors", 0);
        program.Set("poses", 1);
        program.Set("shadows", 2);
        program.Set("toSun", new Vector4(light.ToSun, 0));
        program.Set("sun", ToVector(light.Sun));
        program.Set("shade", ToVector(light.Shade));
        program.Set("fog", ToVector(light.Fog));
        // In order: where fog starts, one over its length, the shift along the normal, and the
        // step between soft shadow lookups. Fog from 40 to 90 gives 1 / 50, so a corner 65 ahead
        // gets 0.5. The lower limit of 0.01 keeps fog that starts and ends at one place from
        // dividing by zero.
        program.Set("reach", new Vector4(light.FogStart, 1 / MathF.Max(0.01f, light.FogEnd - light.FogStart), list.Shadow.Pixel * 2, 1f / list.ShadowPixels));
        // A plane through the eye: its dot product with a place gives the distance straight ahead,
        // not the distance to the eye.
        program.Set("ahead", new Vector4(view.Ahead, -Vector3.Dot(view.Ahead, view.Eye)));
    }

    /// <summary>From -1 to 1 into 0 to 1, with the depth brought a little nearer so that a lit side does not shade itself.</summary>
    private static readonly Matrix4x4 ToTexture = new(0.5f, 0, 0, 0, 0, 0.5f, 0, 0, 0, 0, 1, 0, 0.5f, 0.5f, -0.0005f, 1);

    /// <summary>The card's depth runs from -1 to 1, the game's from 0 to 1.</summary>
    public static Matrix4x4 ForCard(Matrix4x4 toPicture) => toPicture * new Matrix4x4(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    public static Vector4 ToVector(Color color) => new(color.R, color.G, color.B, color.A);
}
