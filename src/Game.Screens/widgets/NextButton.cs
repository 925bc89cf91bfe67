namespace Game;

/// <summary>A button that turns gold, and takes the key for it, while it is the next thing to do.</summary>
public sealed class NextButton : Component
{
    private static readonly Color OnGold = new(0.23f, 0.11f, 0);

    /// <summary>Lies over the plain one.</summary>
    public SceneObject gold;
    public Text[] words = [];

    public void Show(bool isNext)
    {
        gold.SetActive(isNext);
        foreach (var text in words) text.color = isNext ? OnGold : Color.White;
    }
}
