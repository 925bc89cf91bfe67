namespace Game.Screens;

/// <summary>A character in a scene. While others speak, the character is dark and has no name tag.</summary>
public sealed class StoryCharacter : Component
{
    private static readonly Color SilentTint = new(0.42f, 0.42f, 0.58f);

    public Image figure;
    public SceneObject nameTag;

    public void Speak(bool isSpeaking)
    {
        figure.color = isSpeaking ? Color.White : SilentTint;
        nameTag.SetActive(isSpeaking);
    }
}
