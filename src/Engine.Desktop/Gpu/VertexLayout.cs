using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Describes the vertex format of a buffer to the graphics card.</summary>
internal static unsafe class VertexLayout
{
    /// <summary>Shaders read the bytes of UNorm4 as 0 to 1, those of SNorm4 as -1 to 1.</summary>
    public enum Part { Float2, Float3, UNorm4, SNorm4, UByte4 }

    // Constants of OpenGL.
    private const int Float = 0x1406, SignedByte = 0x1400, UnsignedByte = 0x1401;

    /// <summary>Maps the parts of the bound buffer, in order, to the vertex shader's inputs 0, 1, 2 and so on.</summary>
    public static void Set(params ReadOnlySpan<Part> parts)
    {
        var vertexSize = 0;
        foreach (var part in parts) vertexSize += SizeOf(part);
        var (location, offset) = (0u, 0);
        foreach (var part in parts)
        {
            var (count, type) = part switch
            {
                Part.Float2 => (2, Float),
                Part.Float3 => (3, Float),
                Part.SNorm4 => (4, SignedByte),
                _ => (4, UnsignedByte),
            };
            var isNormalised = part is Part.UNorm4 or Part.SNorm4;
            Rlgl.SetVertexAttribute(location, count, type, isNormalised, vertexSize, offset);
            Rlgl.EnableVertexAttribute(location);
            location++;
            offset += SizeOf(part);
        }
    }

    private static int SizeOf(Part part) => part switch { Part.Float2 => 8, Part.Float3 => 12, _ => 4 };
}
