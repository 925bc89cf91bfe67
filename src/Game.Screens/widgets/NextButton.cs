namespace Game.Screens;

/// <summary>A button that turns gold, and takes the key for it, while it is the next thing to do.</summary>
public sealed class NextButton : Component
{
    private static readonly Color GoldButtonTextColor = new(0.23f, 0.11f, 0);

    /// <summary>The gold look, shown over the plain one.</summary>
    public SceneObject gold;
    public Text[] words = [];

    public void Show(bool isNext)
    {
        gold.SetActive(isNext);
        foreach (var text in words) text.color = isNext ? GoldButtonTextColor : Color.White;
    }

    /// <summary>
    /// Makes a plain button gold while it can do its work. Otherwise it gets the look <paramref name="plainSprite"/>: blue if pressing it tells
    /// what is missing, "button_off" if nothing can be done about it. A <see cref="DelayedHotkey"/> on it only works while it is gold, and not
    /// at all if <paramref name="isRisky"/>: then the player may not want what the button does, and has to click it.
    /// </summary>
    public static void Highlight(SceneObject button, bool isNext, string plainSprite = "button_blue", bool isRisky = false)
    {
        SetSprite(button, isNext ? "button_gold" : plainSprite);
        foreach (var text in button.GetAllInChildren<Text>(withHidden: true)) text.color = isNext ? GoldButtonTextColor : Color.White;
        if (button.Get<DelayedHotkey>() is { } key) key.Enabled = isNext && !isRisky;
    }

    /// <summary>Greys out a plain button while it can't do its work. When pressed, it still tells why.</summary>
    public static void GreyOut(SceneObject button, bool isGrey, string plainSprite = "button_blue")
        => SetSprite(button, isGrey ? "button_off" : plainSprite);

    private static void SetSprite(SceneObject button, string spriteName)
    {
        ImageUtil.SetSprite(button.Get<Image>()!, spriteName);
        button.Get<UButton>()!.pressedSprite = ImageUtil.GetSprite(spriteName + "_down");
    }
}
