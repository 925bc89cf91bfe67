namespace ModelPlayer;

/// <summary>Daily income besides battles (welfare, tasks, missions and star boxes), and how rewards are used.</summary>
public sealed partial class Player
{
    /// <summary>The number of completed levels from which the lobby offers welfare and missions.</summary>
    private const int WelfareFrom = 4, MissionsFrom = 11;

    private readonly Dictionary<string, int> income = [];
    private int activity;

    private void BeginDay()
    {
        profile.ResetMissionData();
        doneToday.Clear();
        activity = 0;
    }

    /// <summary>The weekly and monthly sign-ins, and one meal per session.</summary>
    private void TakeWelfare()
    {
        if (lines[0].Passed < WelfareFrom) return;
        Daily($"meal {session}", true, () => stamina += FreeStamina);
        Daily("sign in", true, SignIn);
    }

    private void SignIn()
    {
        var reward = profile.SevenDayReward(profile.curSevenDayIndex);
        Get(reward.itemId, reward.num);
        profile.isGetTodaySevenDayReward = true;
        profile.getSevenDayRewardTotalTimes++;
        var month = profile.signRewardAttrs[(day - 1) % 30].rewardAttr;
        Get(month.itemId, month.num);
    }

    private void DoTasks()
    {
        if (lines[0].Passed < WelfareFrom) return;
        var (tasks, paid) = (profile.todayRenWu, profile.isGetMeiRiRenWuReward);
        for (var i = 0; i < tasks.Length; i++)
        {
            if (paid[i]) continue;
            foreach (var reward in profile.renwuAttrs[tasks[i]].rewardAttrs) Get(reward.itemId, reward.num);
        }
    }

    private void TakeAchievements()
    {
        if (lines[0].Passed < WelfareFrom) return;
        var (counts, paid) = (profile.chengJiuData, profile.isGetChengJiuReward);
        List<RewardAttr> rewards = [];
        for (var feat = 0; feat < paid.Count; feat++)
        {
            var (kind, steps) = (profile.chengJiuAttrs[feat].type, profile.chengJiuAttrs[feat].chengJiuTimes);
            for (var step = 0; step < steps.Length; step++)
            {
                if (paid[feat][step] || counts[(int)kind] < steps[step].chengJiuCompleteTimes) continue;
                paid[feat][step] = true;
                rewards.AddRange(steps[step].rewards);
            }
        }
        profile.isGetChengJiuReward = paid;
        foreach (var reward in rewards) Get(reward.itemId, reward.num);
    }

    private void DoMissions()
    {
        if (lines[0].Passed < MissionsFrom) return;
        foreach (var mission in profile.GetListMissionByCompeletHave(0, false).Concat(profile.GetListMissionByCompeletHave(0, true)))
        {
            profile.CountMission(mission.Id, mission.goal);
            profile.SetCurMissionRewardIsHave((int)mission.Id, 1);
            activity += mission.activeNum;
            if (mission.Id == MissionEveryDay.装备洗练) OpenDevicePack();
            else foreach (var reward in mission.rewardAttrs) Get(reward.itemId, DataManager.CountOfMissionReward(reward));
        }
        for (var i = 0; i < profile.ActiveGoal.Count; i++)
        {
            var box = profile.ActiveBoxReward[i];
            if (activity < profile.ActiveGoal[i] || box.GetIsGot() == 1) continue;
            box.SetIsGot(1);
            foreach (var reward in box.listReward) Get(reward.itemId, MethodExtension.Decode(reward.num));
        }
    }

    private void OpenDevicePack()
    {
        const int plain = 277, good = 278, goodFrom = 25;
        int[] draws = [.. ConfigData.Instance.giftConfigData[PlayerExperience.Level < goodFrom ? plain : good].awards.TrimEnd(';').Split(',').Select(int.Parse)];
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
        if (item != Experience) Count(item, count);
        if (item == Gold) CountGold(count);
        switch (item)
        {
            case Experience: Learn(count); break;
            case Stamina: stamina += count; break;
            case SweepTicket: stamina += count * UDataManager.GetValueById<UDataItem>(item)!.sellGetNum; break;
            // Convert books to card experience, and sweep tickets to stamina.
            case >= SmallBook and <= LargeBook:
                Store.AddItemCount(CardExperience, count * UDataManager.GetValueById<UDataItem>(item)!.pileAmount);
                break;
            case PremiumTicket:
                for (var i = 0; i < count; i++) DrawPremium();
                break;
            case PlainTicket:
                for (var i = 0; i < count; i++) DrawPlain();
                break;
            case PlainRunes or GoodRunes:
                for (var i = 0; i < count; i++) Store.AddItemCount(profile.GetPickBoxRuneId(item), 1);
                break;
            default: Store.AddItemCount(item, count); break;
        }
    }

    private void Learn(int amount)
    {
        const int level = (int)ItemIdEnum.角色等级;
        Count(Experience, amount);
        Store.AddItemCount(Experience, amount);
        while (Price(level, PlayerExperience.Level + 1)?.priceInFragments is [var needs, ..] && Store.UseItemCount(needs.itemId, needs.Count))
        {
            Store.UpgradeItemLevel(level, PlayerExperience.Level + 1);
            stamina += StaminaOfALevel;
        }
    }

    private void Count(int item, int count)
    {
        var kind = item switch
        {
            Diamond => "diamonds", Gold => "gold", Medal => "medals", Experience => "experience", CardExperience => "card experience",
            Crystal => "crystals", Iron => "iron", Shard => "shards",
            >= SmallBook and <= LargeBook => "books", >= FirstFactor and < Shard => "factors", >= FirstGem and <= LastGem => "gems",
            _ when ItemRange.IsCard(item) => "cards",
            _ when ItemRange.IsCardPiece(item) => "card pieces",
            _ when ItemRange.IsDevice(item) => "devices",
            _ when RosterHero.All.Any(hero => hero.Piece == item) => "hero pieces",
            _ => "others",
        };
        income[kind] = income.GetValueOrDefault(kind) + count;
    }
}
