namespace Game.Screens;

/// <summary>One floor of the tower in its list.</summary>
public sealed class EndlessItem : Component
{
    private const int IconSize = 55;

    public Text txt_Curlevel;
    /// <summary>Shown instead of <see cref="txt_Curlevel"/> while the floor is selected.</summary>
    public Text txt_Selectlevel;
    public Text txt_LevelFight;
    public Image bossIcon;
    public RewardItem[] rewardItem = [];
    public SceneObject obj_Lock;
    public SceneObject obj_Confirm;
    public SceneObject obj_Select;

    public int level { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public void Init(StageProduceItem dataItem)
    {
        level = dataItem.data.level;
        ShowRewards(dataItem);
        txt_Curlevel.text = txt_Selectlevel.text = Texts.Of(level) + Language.Of("层");
        var floor = new Endless(level);
        var hasBoss = Array.IndexOf(EndlessPanel.Instance!.bossImg, level) >= 0;
        bossIcon.Object.SetActive(hasBoss);
        if (hasBoss) ImageUtil.SetSprite(bossIcon, floor.bossImg);
        txt_LevelFight.text = Language.Label(Language.Of("推荐战力："), Texts.Of(floor.levelFight));
        txt_LevelFight.Object.Hide();
    }

    public void MarkPassed(bool isPassed)
    {
        obj_Confirm.SetActive(isPassed);
        obj_Lock.SetActive(isPassed);
    }

    public void Select() => SetSelected(true);

    public void Refresh() => SetSelected(false);

    public void OnClick()
    {
        if (EndlessPanel.Instance!.CanSelect(level)) EndlessPanel.Instance.SelectFloor(this);
    }

    private void SetSelected(bool isSelected)
    {
        obj_Select.SetActive(isSelected);
        txt_Curlevel.Object.SetActive(!isSelected);
        txt_LevelFight.Object.SetActive(isSelected);
    }

    /// <summary>Floors that were passed before pay less, and their rewards are drawn each time.</summary>
    private void ShowRewards(StageProduceItem row)
    {
        List<int> items;
        if (Profile.IsSecDay() && level <= Profile.savePassEndlessChapter)
        {
            Profile.secChallenge = true;
            items = row.GetDropResult(isClear: false).ConvertAll(static drop => drop.itemId);
            Profile.secChallenge = false;
        }
        else
        {
            items = row.FirstDropItemList.ConvertAll(static item => item.id);
        }
        for (var i = 0; i < rewardItem.Length; i++)
        {
            rewardItem[i].Object.SetActive(i < items.Count);
            if (i >= items.Count) continue;
            rewardItem[i].Init(items[i], num: -1, "", IconSize, scaleToSize: true);
            rewardItem[i].passTip?.SetActive(IsSpecial(items[i]));
        }
    }

    private static bool IsSpecial(int item)
        => ItemRange.IsRune(item) || item == (int)ItemIdEnum.钻石 || Profile.PlayerPieceIds.Contains(item);
}
