namespace Game.Data;

/// <summary>The contents of packs.</summary>
public sealed partial class MissionorderInterface
{
    private const int PiecesPerPack = 60;

    public void CheckGift(int itemId, int count) => rewardAttrs = GiftPacks.Open(itemId, count);

    /// <summary>Gives pieces of the hero's form that the player has chosen.</summary>
    public void CheckYuansu(int count)
    {
        const int firstPiece = (int)ItemIdEnum.斐恩琉瑟碎片;
        var pieces = PiecesPerPack * count;
        var chosenPiece = DataManager.Instance.YuansuLibao;
        var hasChosen = chosenPiece is >= firstPiece and <= firstPiece + 2;
        UDataSupport.Instance.AddItemCount(hasChosen ? chosenPiece : firstPiece, pieces);
        rewardAttrs = hasChosen ? [new RewardAttr(chosenPiece, pieces)] : [];
    }
}
