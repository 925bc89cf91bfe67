namespace Game.Screens;

/// <summary>A delivered order and its goods.</summary>
public sealed class MissionOrderItem : Component
{
    public Text GiftName;
    public GoodsRow goods;

    public void Init(List<RewardAttr> rewards, int index)
    {
        GiftName.text = CheckName(index);
        goods.Show(rewards);
    }

    /// <summary>Returns the name of an order by its number.</summary>
    public string CheckName(int i)
        => MissionOrderPanel.Instance!.giftname.Find(gift => gift.index == i)?.name ?? USDKUtils.UPay.GetCharge(i)?.desc ?? "";
}
