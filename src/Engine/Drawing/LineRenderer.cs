using System.Numerics;

namespace Engine;

/// <summary>A band through points, always turned to the camera.</summary>
public class LineRenderer : Renderer
{
    public Vector3[] points = [];
    /// <summary>Whether the points are places in the world instead of the object's own space.</summary>
    public bool inWorld = true;
    public float startWidth = 0.1f;
    public float endWidth = 0.1f;
    public Color startColor = Color.White;
    public Color endColor = Color.White;

    public virtual int PointCount => points.Length;

    /// <summary>A point in the world.</summary>
    public virtual Vector3 PointAt(int index) => inWorld ? points[index] : Vector3.Transform(points[index], DrawnToWorld);
}
