using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One of the four corners of a drawn shape, as the window hands it on.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct EffectCorner
{
    public Vector3 Place;
    public Vector2 Uv;
    public uint Tint, Shade;
    public byte Cell, Cut, Glow, Solid;
}
