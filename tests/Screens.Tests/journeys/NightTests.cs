using System.Reflection;
using ModelPlayer;

namespace Game.Tests;

public sealed class NightTests
{
    private const string DailyValues = "AddEquipLevel CanRedrawRenWu DayTiliGetTime EquipLevelTime FreeNomallNum HasMissionReward HasRenWuReward "
        + "IsFirstDiamond IsFreeCard IsFreeFiveCards IsFreeNormal MedalCount ResChallengeTimes StoreCount TodayRivalRefreshTime bossChallengeTimes "
        + "cardDrawsLeft changeRoleNum chouJiangQuanNormalNum diamondSpeciualNum fiveCardDrawsLeft freeCardDraws haveShowSaierGiftTimes "
        + "haveShowedFreeGiftTimes haveShowedLuoKeGiftTimes haveShowedWeiSiGiftTimes isGetDayRewardOppo isGetTodaySevenDayReward "
        + "isTodayFirstIn jueDouTime meiRiRenWuData missions shopVideoTimes todayEnergyTime todayFreeBossTimes todayFreeWashTimes "
        + "todayRenWu todayTiLiBuyTimes todayTiLiFillTimes tower zhekouSpeciualNum";

    /// <summary>Values that the next start pays out and clears.</summary>
    private static readonly string[] PendingValues = ["TicketIdle", "isGetBoLanZhuoMoney", "isGetOppoSevenDayReward", "isPVPResultClear"];

    [Fact]
    public void A_restart_changes_nothing_and_a_new_day_renews_only_what_is_daily()
    {
        var folder = Directory.CreateTempSubdirectory("night").FullName;
        new SimulatedPlayer(1, folder).Play(14).Save();
        SortedDictionary<string, string> morningProfile, eveningProfile;
        DateTime time;
        using (var game = new ScreensWorld(dataFolder: folder))
        {
            game.Run(40);
            morningProfile = ProfileSnapshot.Take();
            ChangeEverything(game.Profile);
            eveningProfile = ProfileSnapshot.Take();
            time = Time.Clock.Now;
            Preferences.Flush();
        }
        using (var game = new ScreensWorld(dataFolder: folder, now: time))
        {
            game.Run(40);
            Assert.Equal("", string.Join('\n', ProfileSnapshot.DescribeChanges(eveningProfile)));
        }
        using (var game = new ScreensWorld(dataFolder: folder, now: time.AddDays(1)))
        {
            game.Run(40);
            var renewedValues = ProfileSnapshot.DescribeChanges(eveningProfile).Select(NameOf).ToArray();
            Assert.Equal(DailyValues, string.Join(' ', renewedValues));
            var changesSinceMorning = ProfileSnapshot.DescribeChanges(morningProfile);
            Assert.Equal("", string.Join('\n', changesSinceMorning.Where(change => renewedValues.Contains(NameOf(change)))));
        }
        Directory.Delete(folder, true);

        static string NameOf(string change) => change.Split(':')[0];
    }

    /// <summary>Uses up what there is, and gives every other number, flag and time of the profile another value too.</summary>
    private static void ChangeEverything(DataManager profile)
    {
        foreach (var property in typeof(DataManager).GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
        {
            if (property.SetMethod is not { IsPublic: true } || PendingValues.Contains(property.Name)) continue;
            object? otherValue = property.GetValue(profile) switch
            {
                int number => number == 0 ? 3 : 0,
                bool flag => !flag,
                DateTime => Time.Clock.Now,
                int[] numbers => Array.ConvertAll(numbers, static number => number == 0 ? 2 : 0),
                _ => null,
            };
            if (otherValue != null) property.SetValue(profile, otherValue);
        }
        foreach (var mission in profile.ListMissionInfo) profile.CountMission(mission.Id, mission.goal);
        Meals.Eat(1);
        List<PVPRoleId> team = [new(0, Luce, 0)];
        profile.SavePaiweiTeamIds(team);
        profile.SaveLeitaiTeamIds(team);
        profile.PlayerUsedSkill(Luce, profile.GetSkillDamageId(Luce, 3), 0);
        var card = profile.GetUnusedCard()[0];
        profile.SetCardExpedition(0, card.cardId, card.index, 4);
    }
}
