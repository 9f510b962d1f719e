using System.Numerics;

namespace Varnok.Engine;

/// <summary>The programs that light bodies: in the sun a colour is warmer, in the shade cooler, with a soft step between.</summary>
internal sealed class StageShaders
{
    private const string Vertex = """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec4 normal;
        layout(location = 2) in vec4 info;
        layout(location = 3) in vec4 placeX;
        layout(location = 4) in vec4 placeY;
        layout(location = 5) in vec4 placeZ;
        layout(location = 6) in vec2 rows;
        layout(location = 7) in vec4 tint;
        uniform mat4 toPicture;
        uniform sampler2D colors;
        uniform sampler2D poses;
        uniform vec4 toSun;
        uniform vec4 sun;
        uniform vec4 shade;
        uniform vec4 fog;
        uniform vec4 reach;
        uniform vec4 eye;
        out vec4 shown;

        vec4 pose(int at) { return texelFetch(poses, ivec2(at & 1023, at >> 10), 0); }

        void main()
        {
            vec4 at = vec4(position, 1.0);
            vec3 facing = normal.xyz;
            #ifdef POSED
            int bone = int(rows.x) + int(info.x) * 3;
            vec4 boneX = pose(bone), boneY = pose(bone + 1), boneZ = pose(bone + 2);
            at = vec4(dot(boneX, at), dot(boneY, at), dot(boneZ, at), 1.0);
            facing = vec3(dot(boneX.xyz, facing), dot(boneY.xyz, facing), dot(boneZ.xyz, facing));
            #endif
            vec3 world = vec3(dot(placeX, at), dot(placeY, at), dot(placeZ, at));
            // A stretched body's normals are stretched the other way.
            facing = normalize(vec3(dot(cross(placeY.xyz, placeZ.xyz), facing), dot(cross(placeZ.xyz, placeX.xyz), facing), dot(cross(placeX.xyz, placeY.xyz), facing)));
            vec4 color = texelFetch(colors, ivec2(int(info.y), int(rows.y)), 0);
            float lit = smoothstep(-0.15, 0.55, dot(facing, toSun.xyz));
            vec3 light = mix(shade.rgb * (1.0 + 0.12 * facing.y), sun.rgb, lit) * (info.z / 255.0);
            light = mix(light, vec3(1.0), info.w / 255.0);
            float far = clamp((distance(world, eye.xyz) - reach.x) * reach.y, 0.0, 1.0);
            shown = vec4(mix(color.rgb * tint.rgb * 2.0 * light, fog.rgb, far * far * (3.0 - 2.0 * far)) * tint.a, tint.a);
            gl_Position = toPicture * vec4(world, 1.0);
        }
        """;

    private const string Fragment = """
        #version 330
        in vec4 shown;
        out vec4 result;
        void main() { result = shown; }
        """;

    public ShaderProgram Posed { get; } = new("#version 330\n#define POSED\n" + Vertex, Fragment);
    public ShaderProgram Still { get; } = new("#version 330\n" + Vertex, Fragment);

    public void Light(ShaderProgram program, in StageLight light, in StageView view)
    {
        program.Set("toPicture", ForCard(view.ToPicture));
        program.Set("colors", 0);
        program.Set("poses", 1);
        program.Set("toSun", new Vector4(light.ToSun, 0));
        program.Set("sun", ToVector(light.Sun));
        program.Set("shade", ToVector(light.Shade));
        program.Set("fog", ToVector(light.Fog));
        program.Set("reach", new Vector4(light.FogStart, 1 / MathF.Max(0.01f, light.FogEnd - light.FogStart), 0, 0));
        program.Set("eye", new Vector4(view.Eye, 1));
    }

    /// <summary>The card's depth runs from -1 to 1, the game's from 0 to 1.</summary>
    public static Matrix4x4 ForCard(Matrix4x4 toPicture) => toPicture * new Matrix4x4(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    public static Vector4 ToVector(Color color) => new(color.R, color.G, color.B, color.A);
}
