namespace Game.Data;

/// <summary>The contents of packs.</summary>
public sealed partial class MissionorderInterface
{
    private const int PiecesPerPack = 60;

    public void CheckGift(int itemId, int count) => rewardAttrs = GiftPacks.Open(itemId, count);

    /// <summary>Gives pieces of the hero's form that the player has chosen.</summary>
    public void CheckYuansu(int count)
    {
        const int first = (int)ItemIdEnum.斐恩琉瑟碎片;
        var pieces = PiecesPerPack * count;
        var chosen = DataManager.Instance.YuansuLibao;
        var isChosen = chosen is >= first and <= first + 2;
        UDataSupport.Instance.AddItemCount(isChosen ? chosen : first, pieces);
        rewardAttrs = isChosen ? [new RewardAttr(chosen, pieces)] : [];
    }
}
