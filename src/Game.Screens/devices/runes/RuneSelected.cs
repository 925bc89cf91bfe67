namespace Game.Screens;

/// <summary>A mark that goes when the player presses anything else.</summary>
public sealed class RuneSelected : Component
{
    protected override void Update()
    {
        if (Input.Released(Key.MouseLeft)) Object.Hide();
    }
}
