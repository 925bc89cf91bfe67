namespace Fights;

/// <summary>Makes heroes equally strong: raises level, points and skills until a hero has the given power.</summary>
internal static class HeroGrowth
{
    private const int MostSteps = 60;

    public static void RaiseTo(DataManager profile, int hero, int power)
    {
        for (var step = 1; step <= MostSteps && profile.GetPower(hero) < power; step++)
        {
            Raise((int)ItemIdEnum.角色等级);
            Raise(profile.GetPlayerPointId(hero));
            for (var place = 0; step % 3 == 0 && place < 6; place++)
            {
                if (profile.GetPlayerUsedSkillIdBySkillPos(hero, place) is > 0 and var skill) Raise(skill);
            }
        }
    }

    private static void Raise(int item) => UDataSupport.Instance.UpgradeItemLevel(item, UDataSupport.Instance.GetItemLevel(item) + 1);
}
