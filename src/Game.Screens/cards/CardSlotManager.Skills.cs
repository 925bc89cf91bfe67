namespace Game.Screens;

/// <summary>Puts skills that a hero's new rank unlocks into free skill slots.</summary>
public sealed partial class CardSlotManager
{
    private const int FirstRank = (int)ItemIdEnum.瓦伦阶级;

    public void AutoSetSkill(ItemUpgradeEvent upgrade)
    {
        if (upgrade.itemId < FirstRank || upgrade.itemId >= FirstRank + Profile._savePlayers.Length) return;
        var hero = Profile.PlayerIds.Find(id => Profile.GetPlayerQualityId(id) == upgrade.itemId);
        if (hero == 0) return;
        var waiting = Enumerable.Range(0, Profile.GetSkillNumPerPlayer(hero)).Select(i => Profile.GetSkillDamageId(hero, i))
            .Select(UDataManager.GetValueById<UDataItem>).OfType<UDataItem>()
            .Where(skill => upgrade.upLv >= skill.unLockLevel && !Profile.IsSkillUsed(hero, skill.id)).ToList();
        foreach (var skill in waiting)
        {
            foreach (var place in Profile.GetSkillCanUseSkillSlotIndex(skill))
            {
                if (!IsFree(hero, place, upgrade.upLv)) continue;
                Profile.PlayerUsedSkill(hero, skill.id, place);
                break;
            }
        }
    }

    private static bool IsFree(int hero, int place, int rank)
        => place < Profile.GetSkillSlotNumPerPlayer(hero) && Profile.GetSkillSlotUnLockLv(hero, place) <= rank
            && Profile.GetPlayerUsedSkillIdBySkillPos(hero, place) == -1;
}
