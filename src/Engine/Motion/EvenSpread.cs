namespace Engine;

/// <summary>Spreads numbered things evenly between 0 and 1, however many there are, and in no visible order.</summary>
public static class EvenSpread
{
    private const float GoldenRatio = 0.618034f;

    public static float At(int index) => index * GoldenRatio % 1;
}
