namespace Game.Screens;

/// <summary>The bubble of one such line.</summary>
public sealed class DialogItem : Component
{
    public Text txt_Content;
}
