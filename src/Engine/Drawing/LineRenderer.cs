using System.Numerics;

namespace Engine;

/// <summary>A band through points that always faces the camera.</summary>
public class LineRenderer : Renderer
{
    public Vector3[] points = [];
    /// <summary>Whether the points are given in the world instead of in the object's own space.</summary>
    public bool inWorld = true;
    public float startWidth = 0.1f;
    public float endWidth = 0.1f;
    public Color startColor = Color.White;
    public Color endColor = Color.White;

    public virtual int PointCount => points.Length;

    /// <summary>A point in the world.</summary>
    public virtual Vector3 PointAt(int index) => inWorld ? points[index] : Vector3.Transform(points[index], DrawnToWorld);
}
