namespace Game.Framework;

/// <summary>On a root of the screens: the highest sorting order that they use so far.</summary>
public sealed class URootsLayer : Component
{
    public int rootsLayer;
}
