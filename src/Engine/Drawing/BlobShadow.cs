using System.Numerics;

namespace Engine;

/// <summary>A soft round shadow on the ground below the object.</summary>
public sealed class BlobShadow : Component
{
    private static readonly List<BlobShadow> Shown = [];

    public float radius = 0.75f;
    /// <summary>How far behind the object it lies; set to the <see cref="Figure.behind"/> of the figure that casts it.</summary>
    public float behind;

    public static IReadOnlyList<BlobShadow> Live => Shown;

    /// <summary>The middle of the shadow in the drawn frame, interpolated between two steps.</summary>
    public Vector3 Drawn => Transform.Drawn.Translation - new Vector3(behind, 0, 0);

    internal static void Reset() => Shown.Clear();

    protected internal override void Join() => Shown.Add(this);

    protected internal override void Leave() => Shown.Remove(this);
}
