namespace Engine;

public enum RotationMode
{
    /// <summary>The short way to the wanted angles.</summary>
    Short,
    /// <summary>Through all the degrees from the present angles to the wanted ones, also more than a full turn.</summary>
    Full,
    /// <summary>By the wanted degrees about the object's own axes, on top of the rotation it has.</summary>
    Added,
}
