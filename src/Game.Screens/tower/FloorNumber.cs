namespace Game.Screens;

/// <summary>Shows the number of a floor with pictures of digits, and hides those that aren't needed.</summary>
public static class FloorNumber
{
    public static void Show(int floor, Image hundreds, Image tens, Image ones)
    {
        Show(hundreds, floor / 100, floor >= 100);
        Show(tens, floor / 10 % 10, floor >= 10);
        Show(ones, floor % 10, isNeeded: true);
    }

    private static void Show(Image picture, int digit, bool isNeeded)
    {
        picture.Object.SetActive(isNeeded);
        if (isNeeded) ImageUtil.SetSprite(picture, "num_" + Texts.Of(digit));
    }
}
