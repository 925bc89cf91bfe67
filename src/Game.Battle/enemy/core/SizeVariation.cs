namespace Game.Battle;

/// <summary>Makes each copy a little larger or smaller, so that the monsters of a wave don't look the same.</summary>
public sealed class SizeVariation : Component
{
    /// <summary>Maximum difference from the usual size, as a share of it.</summary>
    public float differs;

    private static int copyCount;

    protected override void OnCreated()
    {
        copyCount++;
        var variation = 2 * EvenSpread.At(copyCount) - 1;
        Transform.LocalScale *= 1 + differs * variation;
    }
}
