namespace Game.Framework;

/// <summary>News that goes over <see cref="UGameEventDispatcher"/>. Its tag decides who hears it.</summary>
public class UGameEvent(string tag)
{
    public readonly string _TAG = tag;
}
