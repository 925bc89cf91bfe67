namespace Game.Screens;

/// <summary>What the next level of a skill needs: skill points, and a level of the player.</summary>
public sealed class SkillPrice
{
    public UPayItem? PayItem { get; }
    public int Points { get; }
    public int PlayerLevel { get; }

    public SkillPrice(int skillId)
    {
        PayItem = USDKUtils.UPay.GetPayConfigItem(skillId, UDataSupport.Instance.GetItemLevel(skillId) + 1, UDealPayReason.升级, forceMath: false);
        Points = CountOf(ItemIdEnum.技能点);
        PlayerLevel = CountOf(ItemIdEnum.角色等级);
    }

    private int CountOf(ItemIdEnum item) => PayItem?.priceInFragments?.FindLast(part => part.itemId == (int)item)?.Count ?? 0;
}
