namespace Engine;

/// <summary>
/// A component that fades everything below it, such as a canvas group. Tweens use it rather than a graphic on the same object.
/// </summary>
public interface IFadeable
{
    float Alpha { get; set; }
}
