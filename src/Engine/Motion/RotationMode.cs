namespace Engine;

public enum RotationMode
{
    /// <summary>By the smallest rotation that leads to the given angles.</summary>
    Short,
    /// <summary>Through all degrees from the current angles to the given ones, even if these are more than 360.</summary>
    Full,
    /// <summary>By the given degrees about the object's own axes, in addition to its current rotation.</summary>
    Added,
}
