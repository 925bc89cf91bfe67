namespace Game.Screens;

/// <summary>Rewards that are described by rules: those of expeditions and of the stores whose goods change.</summary>
public sealed partial class RewardItem
{
    public void Init(ExpeditionReward reward, int num, string bgName)
    {
        _itemid = reward.itemId;
        switch (reward.whichWayToItem)
        {
            case WhichWayToItem.使用itemId:
                Init(reward.itemId, num, bgName, DefaultSize, scaleToSize: false);
                break;
            case WhichWayToItem.使用卡牌或碎片:
                SetCardFragAttr(stars: 0, reward.useFragment, bgName, reward.itemId);
                _itemStar = (int)reward.cardStar;
                break;
            case WhichWayToItem.使用其他 when reward.replaceItem == ReplaceItem.神器高级石:
                ShowRainbowStone(num, bgName);
                break;
        }
    }

    /// <summary>Draws the item of an offer, shows it and returns it. If no card fits, nothing changes.</summary>
    public void Init(MedalAttr attr, ref int itemId, ref int num, string bgName, int size)
    {
        var reward = attr.reward;
        var candidates = ExpeditionLoot.ItemsOf(reward, reward.isFlashCard);
        if (candidates.Count == 0) return;
        itemId = candidates[Dice.Int(0, candidates.Count)];
        num = Dice.Int(reward.minNum, reward.maxNum);
        if (reward.whichWayToItem == WhichWayToItem.使用卡牌或碎片) ShowOfferedCard(reward, itemId, num, bgName);
        else Init(itemId, num, bgName, DefaultSize, scaleToSize: true);
    }

    private void ShowOfferedCard(MedalReward reward, int itemId, int num, string bgName)
    {
        _itemid = itemId;
        if (UDataManager.GetValueById<UDataItem>(itemId) is not { } row) return;
        img_fragment?.Object.SetActive(reward.useFragment);
        if (cardAttr != null)
        {
            cardAttr.Object.SetActive(reward.cardAttr != CardAndSlotAttr.全);
            cardAttr.text = Language.Of(reward.cardAttr.ToString());
        }
        if (bgName != "") ShowFrame(row);
        ShowCount(num);
        ImageUtil.SetSprite(img_item, row.smallIcon);
        var kind = UDataManager.GetValueById<UDataItem>(reward.itemId) ?? row;
        ShowBadge(img_grade, PictureNames.Element(kind.cardType));
    }
}
