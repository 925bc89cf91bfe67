namespace Game;

/// <summary>What a resource level brings: one kind of thing, and how many.</summary>
public sealed class ResReward : Component
{
    public Image Icon;
    public Text NumTxt;

    public RewardAttr curReward { get; set; } = new();

    public void Init()
    {
        ImageUtil.SetSprite(Icon, UDataManager.GetValueById<UDataItem>(curReward.itemId)?.icon ?? "");
        NumTxt.text = "X" + Texts.Of(curReward.num);
    }
}
