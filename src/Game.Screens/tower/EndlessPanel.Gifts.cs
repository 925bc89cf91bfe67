namespace Game.Screens;

/// <summary>Two heroes are rewards of the tower. Each is announced a few floors before.</summary>
public sealed partial class EndlessPanel
{
    /// <summary>The index of the tower's first hero gift; those before it belong to the map.</summary>
    private const int FirstGiftIndex = 2;
    private const int PreviewFloors = 5;

    private static readonly string[] HeroUnlockHints = ["通关第60关：解锁莫萨卢玛隆", "通关第100关：解锁渥铎卢玛隆"];

    public SceneObject[] obj_Lumaron = [];
    public Text[] txt_Content = [];

    public void CheckLumaronGift()
    {
        var nextGift = HeroGift.FindUnclaimed(FirstGiftIndex, obj_Lumaron.Length);
        for (var i = 0; i < obj_Lumaron.Length; i++)
        {
            var floor = HeroGift.Of(FirstGiftIndex + i).passChapter;
            var isShown = FirstGiftIndex + i == nextGift && BestFloor >= floor - PreviewFloors;
            obj_Lumaron[i].SetActive(isShown);
            if (isShown) rewardBox.Hide();
            txt_Content[i].text = BestFloor >= floor ? HeroGift.ReadyText : HeroUnlockHints[i];
        }
    }

    public void OnClickGetLumaron()
    {
        var nextGift = HeroGift.FindUnclaimed(FirstGiftIndex, obj_Lumaron.Length);
        if (nextGift >= 0 && HeroGift.Claim(nextGift, BestFloor)) CheckLumaronGift();
    }
}
