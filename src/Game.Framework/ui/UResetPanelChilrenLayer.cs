namespace Game.Framework;

/// <summary>Gives a part of a screen a sorting order of its own, counted as in the template.</summary>
public sealed class UResetPanelChilrenLayer : Component
{
    public int thisLayer;
}
