namespace ModelPlayer;

/// <summary>Daily income besides battles (welfare, tasks, missions and star boxes), and how rewards are used.</summary>
public sealed partial class SimulatedPlayer
{
    /// <summary>The number of completed levels from which the lobby offers welfare and missions.</summary>
    private const int WelfareUnlockLevels = 4, MissionUnlockLevels = 11;

    private readonly Dictionary<string, int> income = [];
    private int activityPoints;

    private void BeginDay()
    {
        profile.ResetMissionData();
        doneToday.Clear();
        activityPoints = 0;
    }

    /// <summary>The weekly and monthly sign-ins, and one meal per session.</summary>
    private void TakeWelfare()
    {
        if (storyLines[0].PassedLevels < WelfareUnlockLevels) return;
        PlayOncePerDay($"meal {session}", isOpen: true, () => stamina += FreeStamina);
        PlayOncePerDay("sign in", isOpen: true, SignIn);
    }

    private void SignIn()
    {
        var reward = profile.SevenDayReward(profile.curSevenDayIndex);
        Receive(reward.itemId, reward.num);
        profile.isGetTodaySevenDayReward = true;
        profile.getSevenDayRewardTotalTimes++;
        var monthReward = profile.signRewardAttrs[(day - 1) % 30].rewardAttr;
        Receive(monthReward.itemId, monthReward.num);
    }

    private void ClaimTasks()
    {
        if (storyLines[0].PassedLevels < WelfareUnlockLevels) return;
        var tasks = profile.todayRenWu;
        var isClaimed = profile.isGetMeiRiRenWuReward;
        for (var i = 0; i < tasks.Length; i++)
        {
            if (isClaimed[i]) continue;
            foreach (var reward in profile.renwuAttrs[tasks[i]].rewardAttrs) Receive(reward.itemId, reward.num);
        }
    }

    private void TakeAchievements()
    {
        if (storyLines[0].PassedLevels < WelfareUnlockLevels) return;
        var counts = profile.chengJiuData;
        var isClaimed = profile.isGetChengJiuReward;
        List<RewardAttr> rewards = [];
        for (var achievement = 0; achievement < isClaimed.Count; achievement++)
        {
            var count = counts[(int)profile.chengJiuAttrs[achievement].type];
            var steps = profile.chengJiuAttrs[achievement].chengJiuTimes;
            for (var step = 0; step < steps.Length; step++)
            {
                if (isClaimed[achievement][step] || count < steps[step].chengJiuCompleteTimes) continue;
                isClaimed[achievement][step] = true;
                rewards.AddRange(steps[step].rewards);
            }
        }
        profile.isGetChengJiuReward = isClaimed;
        foreach (var reward in rewards) Receive(reward.itemId, reward.num);
    }

    private void CompleteMissions()
    {
        if (storyLines[0].PassedLevels < MissionUnlockLevels) return;
        foreach (var mission in profile.GetListMissionByCompeletHave(0, false).Concat(profile.GetListMissionByCompeletHave(0, true)))
        {
            profile.CountMission(mission.Id, mission.goal);
            profile.SetCurMissionRewardIsHave((int)mission.Id, 1);
            activityPoints += mission.activeNum;
            if (mission.Id == MissionEveryDay.装备洗练)
            {
                OpenDevicePack();
                continue;
            }
            foreach (var reward in mission.rewardAttrs) Receive(reward.itemId, DataManager.CountOfMissionReward(reward));
        }
        for (var i = 0; i < profile.ActiveGoal.Count; i++)
        {
            var box = profile.ActiveBoxReward[i];
            if (activityPoints < profile.ActiveGoal[i] || box.GetIsGot() == 1) continue;
            box.SetIsGot(1);
            foreach (var reward in box.listReward) Receive(reward.itemId, MethodExtension.Decode(reward.num));
        }
    }

    private void OpenDevicePack()
    {
        const int plainPack = 277, goodPack = 278, goodPackLevel = 25;
        var packId = PlayerExperience.Level < goodPackLevel ? plainPack : goodPack;
        // A drop library and the number of draws.
        int[] pack = [.. ConfigData.Instance.giftConfigData[packId].awards.TrimEnd(';').Split(',').Select(int.Parse)];
        for (var i = 0; i < pack[1]; i++) Receive(new DropLibraryItem(ConfigData.Instance.dropLibraryData[pack[0]]).GetRandomItem()!.itemId, 1);
    }

    private void OpenStarBoxes(int worldIndex, bool isHard)
    {
        var row = ConfigData.Instance.levelBoxConfigData[worldIndex];
        string[] boxes = isHard ? [row.box1Diff, row.box2Diff, row.box3Diff] : [row.box1, row.box2, row.box3];
        foreach (var box in boxes) Receive(Diamond, int.Parse(box.Split(',')[1]));
    }

    private void Receive(int itemId, int count)
    {
        if (itemId != Experience) RecordIncome(itemId, count);
        if (itemId == Gold) RecordGold(count);
        switch (itemId)
        {
            case Experience: AddExperience(count); break;
            case Stamina: stamina += count; break;
            case SweepTicket: stamina += count * UDataManager.GetValueById<UDataItem>(itemId)!.sellGetNum; break;
            // Convert books to card experience, and sweep tickets to stamina.
            case >= SmallBook and <= LargeBook:
                Store.AddItemCount(CardExperience, count * UDataManager.GetValueById<UDataItem>(itemId)!.pileAmount);
                break;
            case PremiumTicket:
                for (var i = 0; i < count; i++) DrawPremium();
                break;
            case PlainTicket:
                for (var i = 0; i < count; i++) DrawPlain();
                break;
            case PlainRunes or GoodRunes:
                for (var i = 0; i < count; i++) Store.AddItemCount(profile.GetPickBoxRuneId(itemId), 1);
                break;
            default: Store.AddItemCount(itemId, count); break;
        }
    }

    private void AddExperience(int amount)
    {
        const int level = (int)ItemIdEnum.角色等级;
        RecordIncome(Experience, amount);
        Store.AddItemCount(Experience, amount);
        while (Price(level, PlayerExperience.Level + 1)?.priceInFragments is [var cost, ..] && Store.UseItemCount(cost.itemId, cost.Count))
        {
            Store.UpgradeItemLevel(level, PlayerExperience.Level + 1);
            stamina += StaminaPerLevelUp;
        }
    }

    private void RecordIncome(int itemId, int count)
    {
        var category = itemId switch
        {
            Diamond => "diamonds", Gold => "gold", Medal => "medals", Experience => "experience", CardExperience => "card experience",
            Crystal => "crystals", Iron => "iron", Shard => "shards",
            >= SmallBook and <= LargeBook => "books", >= FirstFactor and < Shard => "factors", >= FirstGem and <= LastGem => "gems",
            _ when ItemRange.IsCard(itemId) => "cards",
            _ when ItemRange.IsCardPiece(itemId) => "card pieces",
            _ when ItemRange.IsDevice(itemId) => "devices",
            _ when RosterHero.All.Any(hero => hero.Piece == itemId) => "hero pieces",
            _ => "others",
        };
        income[category] = income.GetValueOrDefault(category) + count;
    }
}
