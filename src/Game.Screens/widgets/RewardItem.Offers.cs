namespace Game;

/// <summary>Rewards that are described by rules: those of expeditions.</summary>
public sealed partial class RewardItem
{
    public void Init(ExpeditionReward er, int num, string bgName)
    {
        _itemid = er.itemId;
        switch (er.whichWayToItem)
        {
            case WhichWayToItem.使用itemId:
                Init(er.itemId, num, bgName, UsualSize, false);
                break;
            case WhichWayToItem.使用卡牌或碎片:
                SetCardFragAttr(0, er.useFragment, bgName, er.itemId);
                _itemStar = (int)er.cardStar;
                break;
            case WhichWayToItem.使用其他 when er.replaceItem == ReplaceItem.神器高级石:
                ShowRainbowStone(num, bgName);
                break;
        }
    }
}
