using System.Numerics;

namespace Engine;

/// <summary>A soft round shadow on the ground below the object.</summary>
public sealed class BlobShadow : Component
{
    private static readonly List<BlobShadow> Shown = [];

    internal Passage Passage;

    public float radius = 0.75f;
    /// <summary>How far behind the object it lies: as far as its figure is drawn.</summary>
    public float behind;

    public static IReadOnlyList<BlobShadow> Live => Shown;

    /// <summary>Its middle as the picture shows it.</summary>
    public Vector3 Drawn => Passage.Place(Transform).Translation - new Vector3(behind, 0, 0);

    internal static void Reset() => Shown.Clear();

    protected internal override void Join()
    {
        Passage.Forget();
        Shown.Add(this);
    }

    protected internal override void Leave() => Shown.Remove(this);
}
