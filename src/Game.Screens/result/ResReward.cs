namespace Game;

/// <summary>What a resource level brings: one kind of thing, and how many.</summary>
public sealed class ResReward : Component
{
    public Image Icon;
    public Text NumTxt;

    public RewardAttr curReward { get; set; } = new();

    /// <summary>Shows each reward in a row of its own, copied from this one.</summary>
    public void ShowAll(List<RewardAttr> rewards, List<ResReward> rows, Transform parent)
    {
        while (rows.Count < rewards.Count) rows.Add(Object.Copy(parent).Get<ResReward>()!);
        for (var i = 0; i < rows.Count; i++)
        {
            rows[i].Object.SetActive(i < rewards.Count);
            if (i >= rewards.Count) continue;
            rows[i].curReward = rewards[i];
            rows[i].Init();
        }
    }

    public void Init()
    {
        ImageUtil.SetSprite(Icon, UDataManager.GetValueById<UDataItem>(curReward.itemId)?.icon ?? "");
        NumTxt.text = "X" + Texts.Of(curReward.num);
    }
}
