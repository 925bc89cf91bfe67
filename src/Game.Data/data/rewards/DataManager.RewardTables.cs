namespace Game.Data;

/// <summary>Rewards of resource levels, gift packs and the growth fund.</summary>
public sealed partial class DataManager
{
    public List<RewardAttr> GetRecReward(int type, int level) => RewardTables.OfResourceLevel(type, level);
    public int GetRecRewardNum(int type, int level, int killsNum) => RewardTables.CountByKills(type, level, killsNum);
    public List<RewardAttr> GetGiftReward(int giftId) => GiftPacks.Open(giftId);
    public bool IsGiftValid(int giftId) => GiftPacks.IsValid(giftId);
    public List<RewardAttr> GetGiftContents(int giftId) => GiftPacks.Contents(giftId);
    public int GetGiftDraws(int giftId) => GiftPacks.Draws(giftId);
    public List<RewardAttr> GetPossibleGiftRewards(int giftId) => GiftPacks.PossibleRewards(giftId);
    public bool CheckOpenGrowBox(int id) => RewardTables.IsGrowthBoxOpen(id);
}
