namespace Game;

/// <summary>Skill points and essence, counted for each hero.</summary>
public static partial class DataManagerExternal
{
    public static int GetSkillPoint(this DataManager instance, int heroId) => UPlayerUtils.GetInt($"SkillPoint{heroId}", 0);
    public static void SaveSkillPoint(this DataManager instance, int heroId, int count) => UPlayerUtils.Save($"SkillPoint{heroId}", count);
    public static void AddSkillPoint(this DataManager instance, int heroId, int count)
        => instance.SaveSkillPoint(heroId, instance.GetSkillPoint(heroId) + count);
    public static void UseSkillPoint(this DataManager instance, int heroId, int count)
        => instance.SaveSkillPoint(heroId, instance.GetSkillPoint(heroId) - count);

    /// <summary>Essence put into the hero so far.</summary>
    public static int GetUsedJingpoCount(this DataManager instance, int heroId) => UPlayerUtils.GetInt($"usedJingPoCount_{heroId}", 0);
    public static void SetUsedJingPoCount(this DataManager instance, int heroId, int count)
        => UPlayerUtils.Save($"usedJingPoCount_{heroId}", count);

    /// <summary>What the current hero's skills leave of one point for each player level.</summary>
    public static int GetRemainSkillPoint(this DataManager instance)
    {
        var heroId = (int)instance.CurPlayerId;
        var playerLevel = UDataSupport.Instance.GetItemLevel((int)ItemIdEnum.角色等级);
        var left = playerLevel - 1;
        for (var i = 0; i < instance.GetSkillNumPerPlayer(heroId); i++)
        {
            var skill = instance.GetSkillDamageId(heroId, i);
            if (UDataSupportExternal.UnlockLevel(skill) > playerLevel) continue;
            for (var level = 2; level <= UDataSupport.Instance.GetItemLevel(skill); level++)
            {
                var price = USDKUtils.UPay.GetPayConfigItem(skill, level, UDealPayReason.升级, false);
                left -= price?.priceInFragments?.Find(piece => piece.itemId == (int)ItemIdEnum.技能点)?.Count ?? 0;
            }
        }
        return Math.Max(left, 0);
    }
}
