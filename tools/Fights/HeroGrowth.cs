namespace Fights;

/// <summary>Makes heroes equally strong: raises level, points and skills until a hero has the given power.</summary>
internal static class HeroGrowth
{
    private const int MaxSteps = 60;

    public static void RaiseTo(DataManager profile, int heroId, int power)
    {
        for (var step = 1; step <= MaxSteps && profile.GetPower(heroId) < power; step++)
        {
            UpgradeItem((int)ItemIdEnum.角色等级);
            UpgradeItem(profile.GetPlayerPointId(heroId));
            // Skills rise more slowly.
            if (step % 3 != 0) continue;
            for (var slot = 0; slot < 6; slot++)
            {
                var skillId = profile.GetPlayerUsedSkillIdBySkillPos(heroId, slot);
                if (skillId > 0) UpgradeItem(skillId);
            }
        }
    }

    private static void UpgradeItem(int itemId) => UDataSupport.Instance.UpgradeItemLevel(itemId, UDataSupport.Instance.GetItemLevel(itemId) + 1);
}
