namespace Game.Data;

/// <summary>Heroes get their skill points as the item store changes.</summary>
public sealed partial class UIHelp
{
    protected override void OnEnabled()
    {
        this.Listen<ItemCountChangeEvent>(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, e => SkillPoints.AddForHero(e.itemId));
        this.Listen<ItemUpgradeEvent>(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, e => SkillPoints.AddForRank(e.itemId));
        this.Listen<RoleUpLvEvent>(RoleUpLvEvent.ROLE_UPLV_EVENT, e => SkillPoints.AddForPlayerLevels(e.itemId, e.addLv));
    }
}
