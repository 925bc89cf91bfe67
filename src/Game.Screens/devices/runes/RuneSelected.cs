namespace Game.Screens;

/// <summary>Hides a selection mark when the mouse button is released.</summary>
public sealed class RuneSelected : Component
{
    protected override void Update()
    {
        if (Input.Released(Key.MouseLeft)) Object.Hide();
    }
}
