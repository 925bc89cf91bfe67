namespace Game.Battle;

/// <summary>Makes each copy a little larger or smaller, so that the monsters of a wave don't look the same.</summary>
public sealed class SizeVariation : Component
{
    /// <summary>Maximum difference from the usual size, as a share of it.</summary>
    public float differs;

    /// <summary>The fractions of its multiples spread evenly between 0 and 1, however many copies there are.</summary>
    private const float GoldenRatio = 0.618034f;

    private static int copyCount;

    protected override void OnCreated()
    {
        copyCount++;
        var variation = 2 * (copyCount * GoldenRatio % 1) - 1;
        Transform.LocalScale *= 1 + differs * variation;
    }
}
