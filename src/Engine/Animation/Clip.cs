namespace Engine;

/// <summary>An animation of joints, or of fields of the objects below an animator.</summary>
public abstract class Clip
{
    public required string Name { get; init; }
    /// <summary>In seconds.</summary>
    public required float Length { get; init; }
}
