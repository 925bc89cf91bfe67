namespace Engine;

/// <summary>A component that fades as a whole, such as a group of widgets. Tweens prefer it to the pictures on the same object.</summary>
public interface IFades
{
    float Alpha { get; set; }
}
