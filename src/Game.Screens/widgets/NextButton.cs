namespace Game.Screens;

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

    /// <summary>
    /// Makes a plain button gold, but only while it can do its work. A blue one tells what is missing when it is pressed; where nothing
    /// can be done about it, <paramref name="plain"/> is "button_off". A <see cref="LateKey"/> on it works only while it is gold.
    /// </summary>
    public static void Gild(SceneObject button, bool isNext, string plain = "button_blue")
    {
        Dress(button, isNext ? "button_gold" : plain);
        foreach (var text in button.GetAllInChildren<Text>(true)) text.color = isNext ? OnGold : Color.White;
        if (button.Get<LateKey>() is { } key) key.Enabled = isNext;
    }

    /// <summary>Greys a plain button while it can only refuse. Pressed, it still says why.</summary>
    public static void Dull(SceneObject button, bool isDull, string plain = "button_blue") => Dress(button, isDull ? "button_off" : plain);

    private static void Dress(SceneObject button, string look)
    {
        ImageUtil.SetSprite(button.Get<Image>()!, look);
        button.Get<UButton>()!.pressedSprite = ImageUtil.GetSprite(look + "_down");
    }
}
