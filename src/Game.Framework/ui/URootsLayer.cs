namespace Game.Framework;

/// <summary>On a root of screens: the highest sorting order in use.</summary>
public sealed class URootsLayer : Component
{
    public int rootsLayer;
}
