using Engine;
using Game;

namespace ModelPlayer;

/// <summary>Missions, draws and star boxes, and how all that comes in is taken.</summary>
public sealed partial class Player
{
    private const int Diamond = 1, Gold = 2, SmallBook = 7, BigBook = 9, PremiumTicket = 18, PlainTicket = 19;
    private const int CardExperience = 200, Gem = 202, LastGem = 206, Experience = 516;

    /// <summary>The lobby shows them from here on.</summary>
    private const int MissionsFrom = 11;

    private int activity;

    private void BeginDay()
    {
        profile.ResetMissionData();
        doneToday.Clear();
        activity = 0;
        // A premium draw is free every third day, and once in a while it is a good one.
        if (day % 4 == 0) Get(DrawCard(4), 1);
        SignIn();
    }

    /// <summary>The calendars of the week and the month, and the five tasks of the day.</summary>
    private void SignIn()
    {
        var week = profile.sevenDayAttrs[profile.curSevenDayIndex].rewardAttrs;
        var reward = week[Math.Min(profile.curSevenDayRoundTimes, week.Length - 1)];
        Get(reward.itemId, MethodExtension.Decode(reward.num));
        profile.isGetTodaySevenDayReward = true;
        profile.getSevenDayRewardTotalTimes++;
        var month = profile.signRewardAttrs[(day - 1) % 30].rewardAttr;
        Get(month.itemId, month.num);
    }

    private void DoTasks()
    {
        var (tasks, paid) = (profile.todayRenWu, profile.isGetMeiRiRenWuReward);
        for (var i = 0; i < tasks.Length; i++)
        {
            if (paid[i]) continue;
            foreach (var reward in profile.renwuAttrs[tasks[i]].rewardAttrs) Get(reward.itemId, reward.num);
        }
    }

    private void DoMissions()
    {
        if (lines[0].Passed < MissionsFrom) return;
        foreach (var mission in profile.GetListMissionByCompeletHave(0, false))
        {
            profile.CountMission(mission.Id, mission.goal);
            profile.SetCurMissionRewardIsHave((int)mission.Id, 1);
            activity += mission.activeNum;
            if (mission.Id == MissionEveryDay.装备洗练) OpenDevicePack();
            else foreach (var reward in mission.rewardAttrs) Get(reward.itemId, CountOf(reward));
        }
        for (var i = 0; i < profile.ActiveGoal.Count; i++)
        {
            var box = profile.ActiveBoxReward[i];
            if (activity < profile.ActiveGoal[i] || box.GetIsGot() == 1) continue;
            box.SetIsGot(1);
            foreach (var reward in box.listReward) Get(reward.itemId, MethodExtension.Decode(reward.num));
        }
    }

    /// <summary>Experience grows with the player.</summary>
    private static int CountOf(RewardAttr reward)
        => reward.itemId == Experience ? PlayerLevel / 10 * 500 + 500 : MethodExtension.Decode(reward.num);

    private void OpenDevicePack()
    {
        const int plain = 277, good = 278, goodFrom = 25;
        int[] draws = [.. ConfigData.Instance.giftConfigData[PlayerLevel < goodFrom ? plain : good].awards.TrimEnd(';').Split(',').Select(int.Parse)];
        for (var i = 0; i < draws[1]; i++) Get(new DropLibraryItem(ConfigData.Instance.dropLibraryData[draws[0]]).GetRandomItem()!.itemId, 1);
    }

    private void OpenStarBoxes(int world, bool isHard)
    {
        var row = ConfigData.Instance.levelBoxConfigData[world];
        string[] boxes = isHard ? [row.box1Diff, row.box2Diff, row.box3Diff] : [row.box1, row.box2, row.box3];
        foreach (var box in boxes) Get(Diamond, int.Parse(box.Split(',')[1]));
    }

    private void Get(int item, int count)
    {
        if (item == Gold) CountGold(count);
        switch (item)
        {
            case Experience: Learn(count); break;
            // Books are as good as the experience in them, and tickets as the cards that they draw.
            case >= SmallBook and <= BigBook:
                Store.AddItemCount(CardExperience, count * UDataManager.GetValueById<UDataItem>(item)!.pileAmount);
                break;
            case PremiumTicket or PlainTicket:
                for (var i = 0; i < count; i++) Store.AddItemCount(DrawCard((item == PremiumTicket ? 2 : 1) + Dice.Int(0, 2)), 1);
                break;
            // He buys relics with one kind, so all count as that.
            case > Gem and <= LastGem: Store.AddItemCount(Gem, count); break;
            default: Store.AddItemCount(item, count); break;
        }
    }

    private void Learn(int amount)
    {
        const int level = (int)ItemIdEnum.角色等级;
        Store.AddItemCount(Experience, amount);
        while (Price(level, PlayerLevel + 1)?.priceInFragments is [var needs, ..] && Store.UseItemCount(needs.itemId, needs.Count))
        {
            Store.UpgradeItemLevel(level, PlayerLevel + 1);
            stamina += StaminaOfALevel;
        }
    }

    private static int DrawCard(int stars)
    {
        int[] cards = [.. ConfigData.Instance.cardConfigData.Where(card => card.Value[1].stars == stars).Select(card => card.Key)];
        return cards[Dice.Int(0, cards.Length)];
    }
}
