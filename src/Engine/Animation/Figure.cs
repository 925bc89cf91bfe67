using System.Numerics;

namespace Engine;

/// <summary>A skinned model in the world. An animation machine poses its joints; the window reads them.</summary>
public sealed class Figure : Renderer
{
    public Model? model;

    /// <summary>Where each joint is, seen from the model's own origin.</summary>
    public Matrix4x4[] Joints { get; internal set; } = [];
    /// <summary>What the window multiplies each vertex with: inverse bind, then joint.</summary>
    public Matrix4x4[] SkinMatrices { get; internal set; } = [];
}
