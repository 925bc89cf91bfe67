using Engine;

namespace ModelPlayer;

/// <summary>The other modes, played from when they open as often as the daily limit allows, with rewards from the game's own tables.</summary>
public sealed partial class SimulatedPlayer
{
    private const int BossRunsPerDay = 3, TeamRunsPerDay = 3, FinalLevelsPerDay = 10, FloorsPerDay = 5;
    private const int ElementTrialsPerDay = 3, StaminaPerElementTrial = 15;
    private const int CardsPerExpedition = 4, FindsPerExpedition = 6;

    private const double MinutesPerLevel = 4, MinutesPerFight = 1.5, MinutesPerSweep = 0.05;

    private readonly HashSet<string> doneToday = [];
    private readonly HashSet<int> receivedGifts = [];
    private int completedFloors;

    private void PlayOtherModes()
    {
        var passedLevels = storyLines[0].PassedLevels;
        PlayRuns();
        PlayOncePerDay("ranked", passedLevels >= 6, FightRanked);
        PlayOncePerDay("boss", storyLines[1].PassedLevels >= 3,
            () => WinFights(GameMode.BOSS, "Boss关卡", FindHardestLevel(levels.levelInforsBoss), BossRunsPerDay));
        PlayOncePerDay("team", passedLevels >= 18 && PlayerExperience.Level >= 30,
            () => WinFights(GameMode.组队, "组队关卡", FindHardestLevel(levels.levelInfosAider), TeamRunsPerDay));
        PlayOncePerDay("arena", PlayerExperience.Level >= 15, FightInArena);
        PlayOncePerDay("duel", PlayerExperience.Level >= 15 && stamina >= DuelStamina, Duel);
        PlayOncePerDay("final", PlayerExperience.Level >= 18, PlayFinalChallenge);
        PlayOncePerDay("tower", passedLevels >= 16 && PlayerExperience.Level >= 20, ClimbTower);
        PlayOncePerDay($"trips {session}", passedLevels >= 10, SendExpeditions);
        PlayOncePerDay($"laboratory {session}", passedLevels >= 14, SendToLaboratory);
        // Open at noon and in the evening, for the stamina of three levels.
        const int elementStamina = ElementTrialsPerDay * StaminaPerElementTrial;
        PlayOncePerDay("element", passedLevels >= 14 && profile.isUnLockElement() && stamina >= elementStamina, () =>
        {
            stamina -= elementStamina;
            profile.gameMode = GameMode.元素试炼;
            profile.gameDiffculty = GameDiffculty.hard;
            WinFights(GameMode.元素试炼, "元素试炼", 0, ElementTrialsPerDay);
        });
        profile.gameMode = GameMode.剧情;
        TakeHeroGifts();
    }

    /// <summary>The resource runs for gold, experience and crystals.</summary>
    private void PlayRuns()
    {
        var passedLevels = storyLines[0].PassedLevels;
        PlayOncePerDay("gold", passedLevels >= 11, () => PlayResourceLevel(0));
        PlayOncePerDay("experience", passedLevels >= 12, () => PlayResourceLevel(1));
        PlayOncePerDay("crystals", passedLevels >= 18, () => PlayResourceLevel(2));
    }

    private void PlayOncePerDay(string activity, bool isOpen, Action play)
    {
        if (isOpen && doneToday.Add(activity)) play();
    }

    /// <summary>The hardest level whose recommended power the player has.</summary>
    private int FindHardestLevel(LevelGoalManager.LevelInfor[] modeLevels)
        => Math.Max(Array.FindLastIndex(modeLevels, level => level.RecommendPower <= profile.GetPower(HeroId)), 0);

    private void WinFights(GameMode mode, string stage, int level, int times)
    {
        profile.gameMode = mode;
        minutes += times * MinutesPerFight;
        for (var i = 0; i < times; i++)
        {
            var rewards = ConfigData.Instance.GetStageProductConfigByLevel(stage, level)!;
            foreach (var drop in rewards.GetDropResult(true)) Receive(drop.itemId, drop.count);
        }
    }

    /// <summary>Plays a resource run twice.</summary>
    private void PlayResourceLevel(int runType)
    {
        minutes += 2 * MinutesPerFight;
        var rewards = ConfigData.Instance.rewardConfigData[runType][PlayerExperience.Level].awards.Split(';');
        int[] bestReward = [.. rewards[^1].Split(',').Select(int.Parse)];
        Receive(bestReward[0], 2 * bestReward[1]);
    }

    /// <summary>Saves the points for the best box, which contains three or four items.</summary>
    private void PlayFinalChallenge()
    {
        const int price = 2000, bestBox = 2, draws = 3;
        for (var level = 1; level <= FinalLevelsPerDay; level++) WinFights(GameMode.终极试炼, "终极试炼", level, 1);
        if (!Store.UseItemCount(FinalPoint, price)) return;
        for (var i = 0; i < draws; i++)
        {
            if (new DropLibraryItem(ConfigData.Instance.finalChallengeBoxData[bestBox]).GetRandomItem() is { } drop) Receive(drop.itemId, drop.count);
        }
    }

    /// <summary>Climbs new floors as far as possible, then sweeps all but the last five.</summary>
    private void ClimbTower()
    {
        profile.secChallenge = false;
        for (var i = 0; i < FloorsPerDay && completedFloors < levels.levelEndless.Length; i++)
        {
            if (levels.levelEndless[completedFloors].RecommendPower > profile.GetPower(HeroId)) break;
            completedFloors++;
            WinFights(GameMode.无尽, "卡多斯帝国", completedFloors, 1);
        }
        profile.secChallenge = true;
        if (completedFloors < 15) return;
        // Sweeping the floors takes no time.
        var minutesBefore = minutes;
        for (var sweptFloor = 1; sweptFloor <= completedFloors - 5; sweptFloor++) WinFights(GameMode.无尽, "卡多斯帝国", sweptFloor, 1);
        minutes = minutesBefore;
    }

    /// <summary>Heroes that are given for reaching a floor or level.</summary>
    private void TakeHeroGifts()
    {
        foreach (var gift in profile.lumaronRewards.Select(entry => entry.lumaronReward))
        {
            var progress = gift.gameMode == GameMode.无尽 ? completedFloors : storyLines[0].PassedLevels;
            if (progress >= gift.passChapter && receivedGifts.Add(gift.itemId)) Receive(gift.itemId, gift.num);
        }
    }

    /// <summary>
    /// Collects factors of the hero's class. The energy is enough for the longest trial in each session, and in the morning also for the one before
    /// it.
    /// </summary>
    private void SendToLaboratory()
    {
        var heroClass = UDataManager.GetValueById<UDataItem>(HeroId)!.roleType;
        int[] trials = session == 0 ? [1, 2] : [2];
        foreach (var entry in trials.SelectMany(trial => ConfigData.Instance.trialConfigData[trial][heroClass][Rank].reward.Split(',')))
        {
            int[] reward = [.. entry.Split('_').Select(int.Parse)];
            Receive(reward[0], Dice.Int(reward[1], reward[2] + 1));
        }
    }

    /// <summary>
    /// Collects finished expeditions, and sends the best cards again from each entrance, unless its box requires cards that the player lacks.
    /// </summary>
    private void SendExpeditions()
    {
        for (var entrance = 0; entrance < DataManager.expeditionDataNum; entrance++)
        {
            if (profile.ExpeditionRemainingSeconds(entrance) > 0) continue;
            if (profile.FinishExpedition(entrance, [], FindsPerExpedition) is { } loot) UseRewards(loot.Rewards.OfType<RewardAttr>());
            profile.FillExpedition(entrance, CardsPerExpedition, static _ => { });
            profile.StartExpedition(entrance);
        }
    }
}
