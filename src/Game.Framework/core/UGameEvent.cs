namespace Game.Framework;

/// <summary>An event for the <see cref="UGameEventDispatcher"/>. Its tag determines who receives it.</summary>
public class UGameEvent(string tag)
{
    public readonly string _TAG = tag;
}
