namespace Game.Framework;

/// <summary>Gives a part of a screen its own sorting order, relative to the template.</summary>
public sealed class UResetPanelChilrenLayer : Component
{
    public int thisLayer;
}
