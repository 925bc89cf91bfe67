namespace Game.Screens;

/// <summary>Upgrades a hero's skills for skill points, and resets them for diamonds.</summary>
public static class SkillTraining
{
    private const int EssenceId = (int)ItemIdEnum.等离子精魄;
    private const int ResetItemId = (int)ItemIdEnum.洗点;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>Upgrades a skill by one level. Essence can replace missing points, if the player agrees.</summary>
    public static void UpgradeSkill(int heroId, int skillId, Action onUpgraded)
    {
        var price = new SkillPrice(skillId);
        if (PlayerExperience.Level < price.PlayerLevel)
        {
            Tip.Show("等级不足");
            return;
        }
        var missingPoints = price.Points - Profile.GetSkillPoint(heroId);
        if (missingPoints <= 0)
        {
            ApplyUpgrade(heroId, skillId, price, price.Points);
            onUpgraded();
            return;
        }
        PushPanel.Ask("技能点不足，是否消耗等离子精魄升级?", () =>
        {
            if (!Store.UseItemCount(EssenceId, missingPoints))
            {
                PushShowGetPanel.Show(EssenceId);
                return;
            }
            Profile.SetUsedJingPoCount(heroId, Profile.GetUsedJingpoCount(heroId) + missingPoints);
            ApplyUpgrade(heroId, skillId, price, price.Points - missingPoints);
            USDKUtils.ULogSender.send307ConsumeLog(UPayReason.升级物品, skillId, missingPoints, EssenceId, Store.GetItemCount(EssenceId),
                Store.GetItemLevel(skillId), USDKUtils.UCommon.TopChargePageId);
            onUpgraded();
        });
    }

    /// <summary>Offers to reset all skills to the first level, which returns points and essence.</summary>
    public static void AskReset(int heroId, Action onReset)
    {
        var skills = SkillsOf(heroId);
        if (!skills.Exists(skill => Store.GetItemLevel(skill) > 1))
        {
            Tip.Show("没有技能点可重置");
            return;
        }
        var price = USDKUtils.UPay.GetPayConfigItem(ResetItemId, 1, UDealPayReason.购买, forceMath: false)?.priceInDiamond ?? 0;
        PushPanel.Ask(Language.Of("是否花费{0}钻石重置技能点？", price), () =>
            PayHelper.Buy(payItem: null, ResetItemId, 1, () =>
            {
                Profile.SendLog(UDealPayReason.购买, payItem: null, ResetItemId, num: 1, levelAfterCost: 1);
                foreach (var skill in skills) Store.ResetItemLevel(skill);
                Profile.RefundSkillPoints(heroId);
                onReset();
            }));
    }

    public static List<int> SkillsOf(int heroId)
        => [.. Enumerable.Range(0, Profile.GetSkillNumPerPlayer(heroId)).Select(i => Profile.GetSkillDamageId(heroId, i))];

    private static void ApplyUpgrade(int heroId, int skillId, SkillPrice price, int points)
    {
        var level = Store.GetItemLevel(skillId) + 1;
        Store.UpgradeItemLevel(skillId, level);
        Profile.UseSkillPoint(heroId, points);
        Profile.SendLog(UDealPayReason.升级, price.PayItem, skillId, level, level);
        Tip.Show("升级成功", UPanelManager.UpgradeSound);
    }
}
