namespace Game.Screens;

/// <summary>The bubble of a message in the laboratory.</summary>
public sealed class DialogItem : Component
{
    public Text txt_Content;
}
