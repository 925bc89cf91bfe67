using System.Numerics;

namespace Engine;

/// <summary>A visible part of a screen: it fills a mesh in its own rectangle's space, in layout pixels.</summary>
public abstract class Graphic : Component
{
    public Color color = Color.White;
    public bool raycastTarget = true;

    /// <summary>Triangles as the window draws them, rebuilt when something changed.</summary>
    public UIMesh Mesh { get; } = new();
    /// <summary>The picture whose pixels the mesh shows; null is plain white.</summary>
    public virtual Picture? Picture => null;
}

/// <summary>A list of triangles of a screen: three vertices each. The picture coordinates run from 0 to 1, top to bottom.</summary>
public sealed class UIMesh
{
    public readonly List<UIVertex> Vertices = [];
    /// <summary>Raised by one on every change, so that the window knows when to read it again.</summary>
    public int Version;
}

public struct UIVertex
{
    public Vector3 Position;
    public Vector2 UV;
    public Color Color;
}
