namespace Game.Screens;

/// <summary>Puts skills that a hero's new rank unlocks into free skill slots.</summary>
public sealed partial class CardSlotManager
{
    private const int FirstRankId = (int)ItemIdEnum.瓦伦阶级;

    public void AutoSetSkill(ItemUpgradeEvent upgrade)
    {
        if (upgrade.itemId < FirstRankId || upgrade.itemId >= FirstRankId + Profile._savePlayers.Length) return;
        var hero = Profile.PlayerIds.Find(id => Profile.GetPlayerQualityId(id) == upgrade.itemId);
        if (hero == 0) return;
        var unusedSkills = Enumerable.Range(0, Profile.GetSkillNumPerPlayer(hero)).Select(i => Profile.GetSkillDamageId(hero, i))
            .Select(UDataManager.GetValueById<UDataItem>).OfType<UDataItem>()
            .Where(skill => upgrade.upLv >= skill.unLockLevel && !Profile.IsSkillUsed(hero, skill.id)).ToList();
        foreach (var skill in unusedSkills)
        {
            foreach (var slot in Profile.GetSkillCanUseSkillSlotIndex(skill))
            {
                if (!IsSlotFree(hero, slot, upgrade.upLv)) continue;
                Profile.PlayerUsedSkill(hero, skill.id, slot);
                break;
            }
        }
    }

    private static bool IsSlotFree(int hero, int slot, int rank)
        => slot < Profile.GetSkillSlotNumPerPlayer(hero) && Profile.GetSkillSlotUnLockLv(hero, slot) <= rank
            && Profile.GetPlayerUsedSkillIdBySkillPos(hero, slot) == -1;
}
