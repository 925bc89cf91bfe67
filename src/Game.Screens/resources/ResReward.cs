namespace Game.Screens;

/// <summary>The reward of a resource level: an item and its count.</summary>
public sealed class ResReward : Component
{
    public Image frame;
    public Image Icon;
    public Text NumTxt;

    public RewardAttr curReward { get; set; } = new();

    /// <summary>Shows each reward in a row of its own, copied from this one.</summary>
    public void ShowAll(List<RewardAttr> rewards, List<ResReward> rows, Transform parent)
        => rows.Fill(this, parent, rewards, static (row, reward) =>
        {
            row.curReward = reward;
            row.Init();
        });

    public void Init()
    {
        var row = UDataManager.GetValueById<UDataItem>(curReward.itemId);
        ImageUtil.SetSprite(frame, PictureNames.Frame(row?.stars ?? 1));
        ImageUtil.SetSprite(Icon, row?.icon ?? "");
        NumTxt.text = "X" + Texts.Of(curReward.num);
    }
}
