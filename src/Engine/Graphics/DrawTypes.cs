using System.Numerics;
using System.Runtime.InteropServices;

namespace Varnok.Engine;

/// <summary>One corner as the graphics card reads it: pixels from the lower left, pixel of the page, premultiplied colour.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct DrawVertex(Vector2 Position, Vector2 Texture, uint Color);

/// <summary>
/// A run of quads that share page and clip. Clip -1 is none. Page 0 stands for any shared page (plain quads only need
/// its white spot); a page below 0 is one large picture.
/// </summary>
public record struct DrawCommand(int Page, int Clip, int First, int Count);

/// <summary>
/// A rounded rectangle outside of which nothing shows. <see cref="ToLocal"/> leads from pixels to its own units around
/// its centre; <see cref="Bounds"/> are the pixels that it and all clips around it can touch.
/// </summary>
public readonly record struct DrawClip(Matrix3x2 ToLocal, Vector2 Half, float Radius, float Softness, float PixelsPerUnit, Rect Bounds);
