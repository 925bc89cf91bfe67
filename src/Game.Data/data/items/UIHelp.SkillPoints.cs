namespace Game.Data;

/// <summary>Heroes get their skill points as the item store changes.</summary>
public sealed partial class UIHelp
{
    protected override void OnEnabled()
    {
        this.Listen<ItemCountChangeEvent>(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, news => SkillPoints.ForHero(news.itemId));
        this.Listen<ItemUpgradeEvent>(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, news => SkillPoints.ForRank(news.itemId));
        this.Listen<RoleUpLvEvent>(RoleUpLvEvent.ROLE_UPLV_EVENT, news => SkillPoints.ForPlayerLevels(news.itemId, news.addLv));
    }
}
