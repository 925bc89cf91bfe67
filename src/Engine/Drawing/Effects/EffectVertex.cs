using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of a quad, in the layout of the window's vertex buffer.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct EffectVertex
{
    public Vector3 Position;
    public Vector2 Uv;
    public uint Tint, Shade;
    public byte Cell, Cut, Glow, Solid;
}
