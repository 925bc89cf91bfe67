namespace Engine;

/// <summary>A soft round shadow on the ground below the object.</summary>
public sealed class BlobShadow : Component
{
    private static readonly List<BlobShadow> Shown = [];

    public float radius = 0.75f;

    public static IReadOnlyList<BlobShadow> Live => Shown;

    internal static void Reset() => Shown.Clear();

    protected internal override void Join() => Shown.Add(this);
    protected internal override void Leave() => Shown.Remove(this);
}
