namespace Game;

/// <summary>A delivered order and its goods.</summary>
public sealed class MissionOrderItem : Component
{
    public Text GiftName;
    public GoodsRow goods;

    public void Init(List<RewardAttr> rewards, string name)
    {
        GiftName.text = name;
        goods.Show(rewards);
    }
}
