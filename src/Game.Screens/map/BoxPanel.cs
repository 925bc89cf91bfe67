using System.Numerics;

namespace Game.Screens;

/// <summary>The contents of a planet's star box. An earned box is opened here, once.</summary>
public sealed class BoxPanel : Component
{
    public RewardItem[] rewardItems = [];
    public Image img_starTiao;
    public StarBox[] img_box = [];
    public SceneObject obj_getBtn;
    /// <summary>Only closes the panel; shown while there are too few stars.</summary>
    public SceneObject obj_confirmBtn;
    public SceneObject obj_haveGetBtn;
    public SoundClip? ac_openBox;

    /// <summary>How much larger the box is drawn whose contents are shown.</summary>
    private const float SelectedScale = 1.4f;

    public int boxIndex { get; private set; }
    /// <summary>Their counts are masked in memory.</summary>
    public List<RewardAttr> rewardAttrs { get; } = [];

    private static DataManager Profile => DataManager.Instance;

    public void OnClickBox(int index)
    {
        boxIndex = index;
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        Object.Show();
        img_starTiao.fillAmount = SelectLevelPanel.Instance!.img_starTiao.fillAmount;
        ShowRewards(GetContents());
        var isEarned = StarBox.IsEarned(boxIndex, img_starTiao.fillAmount);
        var isClaimed = Profile.IsLevelBoxGet(boxIndex);
        obj_confirmBtn.SetActive(!isEarned);
        obj_haveGetBtn.SetActive(isEarned && isClaimed);
        obj_getBtn.SetActive(isEarned && !isClaimed);
        RefreshBoxes();
    }

    public void OnClickGetReward()
    {
        if (Profile.IsLevelBoxGet(boxIndex)) return;
        SoundManager.self.SetEffectAC(ac_openBox);
        Profile.SetLevelBoxGet(boxIndex);
        foreach (var reward in rewardAttrs) Claims.Give(reward.itemId, MethodExtension.Decode(reward.num));
        GetNewPanel.Show(rewardAttrs, isEncoded: true, callBack: null);
        obj_getBtn.Hide();
        obj_haveGetBtn.Show();
        RefreshBoxes();
        SelectLevelPanel.Instance!.RefreshBox();
    }

    private string GetContents()
    {
        if (ConfigData.Instance.levelBoxConfigData.GetValueOrDefault(Profile.selectPlanetI) is not { } row) return "";
        return (Profile.gameDiffculty, boxIndex) switch
        {
            (GameDiffculty.easy, 0) => row.box1,
            (GameDiffculty.easy, 1) => row.box2,
            (GameDiffculty.easy, 2) => row.box3,
            (GameDiffculty.hard, 0) => row.box1Diff,
            (GameDiffculty.hard, 1) => row.box2Diff,
            (GameDiffculty.hard, 2) => row.box3Diff,
            _ => "",
        };
    }

    /// <summary>Shows rewards that are written as "item,count;item,count".</summary>
    private void ShowRewards(string contents)
    {
        rewardAttrs.Clear();
        var entries = contents.Split(';', StringSplitOptions.RemoveEmptyEntries);
        for (var i = 0; i < rewardItems.Length; i++)
        {
            rewardItems[i].Object.SetActive(i < entries.Length);
            if (i >= entries.Length) continue;
            var parts = entries[i].Split(',');
            var item = Texts.ToInt(parts[0]);
            var count = Texts.ToInt(parts[1]);
            rewardItems[i].Show(item, count);
            rewardAttrs.Add(new RewardAttr(item, MethodExtension.Encode(count)));
        }
    }

    private void RefreshBoxes()
    {
        for (var i = 0; i < img_box.Length; i++)
        {
            img_box[i].Refresh(i, img_starTiao.fillAmount);
            img_box[i].Transform.LocalScale = new Vector3(i == boxIndex ? SelectedScale : 1);
        }
    }
}
