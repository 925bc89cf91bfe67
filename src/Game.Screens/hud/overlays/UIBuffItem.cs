namespace Game.Screens;

/// <summary>The sign of an effect that raises or lowers something.</summary>
public sealed class UIBuffItem : Component
{
    public Image buffIcon;
    public SceneObject obj_up;
    public SceneObject obj_down;
}
