using System.Numerics;

namespace Engine;

/// <summary>Triangles in main memory. The window keeps its own copy under <see cref="Device"/>.</summary>
public sealed class Mesh
{
    public required string Name { get; init; }
    public required Vector3[] Positions { get; init; }
    /// <summary>Four signed bytes for each vertex: x, y, z from -127 to 127, and one unused.</summary>
    public byte[]? Normals { get; init; }
    /// <summary>The smooth direction in which an outline grows, in four bytes like a normal.</summary>
    public byte[]? Outlines { get; init; }
    public Vector2[]? UVs { get; init; }
    /// <summary>Second coordinates, for light maps.</summary>
    public Vector2[]? UVs2 { get; init; }
    /// <summary>R, g, b, a from 0 to 255. Alpha is the finish: matte, satin, gloss, glowing.</summary>
    public byte[]? Colors { get; init; }
    /// <summary>Four joint numbers and four weights (0 to 255) for each vertex.</summary>
    public byte[]? Joints { get; init; }
    public byte[]? Weights { get; init; }
    public required ushort[] Indices { get; init; }
    public Vector3 Min { get; init; }
    public Vector3 Max { get; init; }
    public object? Device { get; set; }
}
