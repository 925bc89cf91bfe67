using Game;

namespace Fights;

/// <summary>How far a player's heroes have usually grown when he comes to a level of the first line.</summary>
internal static class Usual
{
    public static void Grow(DataManager profile, int level)
    {
        var store = UDataSupport.Instance;
        var own = 1 + level * 5 / 4;
        store.UpgradeItemLevel((int)ItemIdEnum.角色等级, own);
        foreach (var hero in profile.GetSelectRoleTeamIds().Select(entry => entry.roleId))
        {
            store.UpgradeItemLevel(profile.GetPlayerPointId(hero), 1 + level * 2);
            for (var place = 0; place < 6; place++)
            {
                var skill = profile.GetPlayerUsedSkillIdBySkillPos(hero, place);
                if (skill > 0) store.UpgradeItemLevel(skill, 2 + own / 2);
            }
        }
    }
}
