namespace Game.Screens;

/// <summary>The icon of a buff or debuff.</summary>
public sealed class UIBuffItem : Component
{
    public Image buffIcon;
    public SceneObject obj_up;
    public SceneObject obj_down;
}
