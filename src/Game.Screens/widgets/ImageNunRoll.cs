namespace Game.Screens;

/// <summary>A number written with pictures of digits. The first image is the last digit.</summary>
public sealed class ImageNunRoll : Component
{
    /// <summary>The beginning of the pictures' names.</summary>
    public string NumSpriteName = "num_";
    public Image[] numImages = [];
    /// <summary>The separators after every third digit, from the right.</summary>
    public Text[] commas = [];
    /// <summary>The number that was shown last.</summary>
    public int curNum;

    public void Show(int num)
    {
        curNum = num;
        var digits = Texts.Of(num);
        for (var i = 0; i < numImages.Length; i++)
        {
            numImages[i].Object.SetActive(i < digits.Length);
            if (i < digits.Length) ImageUtil.SetSprite(numImages[i], NumSpriteName + digits[^(i + 1)]);
        }
        for (var i = 0; i < commas.Length; i++) commas[i].Object.SetActive(digits.Length > 3 * (i + 1));
    }
}
