using System.Numerics;

namespace Engine;

/// <summary>A soft round shadow on the ground below the object.</summary>
public sealed class BlobShadow : Component
{
    private static readonly List<BlobShadow> Shadows = [];

    public float radius = 0.75f;
    /// <summary>How far behind the object it lies; set to the <see cref="Figure.behind"/> of the figure that casts it.</summary>
    public float behind;

    public static IReadOnlyList<BlobShadow> Live => Shadows;

    /// <summary>The center of the shadow in the drawn frame, interpolated between two steps.</summary>
    public Vector3 DrawnPosition => Transform.DrawnToWorld.Translation - new Vector3(behind, 0, 0);

    internal static void Reset() => Shadows.Clear();

    protected internal override void JoinEngine() => Shadows.Add(this);

    protected internal override void LeaveEngine() => Shadows.Remove(this);
}
