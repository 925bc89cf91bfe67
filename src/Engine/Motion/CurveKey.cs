namespace Engine;

/// <summary>A point of a curve. Without a slope the line runs straight to the neighbour.</summary>
public readonly record struct CurveKey(float Time, float Value, float? SlopeBefore = null, float? SlopeAfter = null);
