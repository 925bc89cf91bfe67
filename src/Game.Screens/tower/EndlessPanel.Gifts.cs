namespace Game.Screens;

/// <summary>Two heroes are rewards of the tower. Each is announced a few floors before.</summary>
public sealed partial class EndlessPanel
{
    /// <summary>The index of the tower's first hero gift; those before it belong to the map.</summary>
    private const int FirstGift = 2;
    private const int PreviewFloors = 5;

    private static readonly string[] HeroPromises = ["通关第60关：解锁莫萨卢玛隆", "通关第100关：解锁渥铎卢玛隆"];

    public SceneObject[] obj_Lumaron = [];
    public Text[] txt_Content = [];

    public void CheckLumaronGift()
    {
        var next = HeroGift.Next(FirstGift, obj_Lumaron.Length);
        for (var i = 0; i < obj_Lumaron.Length; i++)
        {
            var floor = HeroGift.Of(FirstGift + i).passChapter;
            var isSeen = FirstGift + i == next && Best >= floor - PreviewFloors;
            obj_Lumaron[i].SetActive(isSeen);
            if (isSeen) rewardBox.Hide();
            txt_Content[i].text = Best >= floor ? HeroGift.Ready : HeroPromises[i];
        }
    }

    public void OnClickGetLumaron()
    {
        if (HeroGift.Next(FirstGift, obj_Lumaron.Length) is >= 0 and var next && HeroGift.Take(next, Best)) CheckLumaronGift();
    }
}
