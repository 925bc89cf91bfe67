using Engine;

namespace ModelPlayer;

/// <summary>The other modes, played from when they open as often as the daily limit allows, with rewards from the game's own tables.</summary>
public sealed partial class Player
{
    private const int BossRuns = 3, ElementTrials = 3, ElementStamina = 15, TeamRuns = 3, FinalLevels = 10, FloorsOfADay = 5;
    private const int CardsOfATrip = 4, FindsOfATrip = 6;

    private const double MinutesOfALevel = 4, MinutesOfAFight = 1.5, MinutesOfASweep = 0.05;

    private readonly HashSet<string> doneToday = [];
    private readonly HashSet<int> gifts = [];
    private int floor;

    private void PlayOtherModes()
    {
        var passed = lines[0].Passed;
        PlayRuns();
        Daily("ranked", passed >= 6, FightRanked);
        Daily("boss", lines[1].Passed >= 3, () => Win(GameMode.BOSS, "Boss关卡", Highest(levels.levelInforsBoss), BossRuns));
        Daily("team", passed >= 18 && PlayerExperience.Level >= 30, () => Win(GameMode.组队, "组队关卡", Highest(levels.levelInfosAider), TeamRuns));
        Daily("arena", PlayerExperience.Level >= 15, FightInArena);
        Daily("duel", PlayerExperience.Level >= 15 && stamina >= DuelStamina, Duel);
        Daily("final", PlayerExperience.Level >= 18, PlayFinalChallenge);
        Daily("tower", passed >= 16 && PlayerExperience.Level >= 20, ClimbTower);
        Daily($"trips {session}", passed >= 10, Travel);
        Daily($"laboratory {session}", passed >= 14, SendToLaboratory);
        // Open at noon and in the evening, for the stamina of three levels.
        Daily("element", passed >= 14 && profile.isUnLockElement() && stamina >= ElementTrials * ElementStamina, () =>
        {
            stamina -= ElementTrials * ElementStamina;
            profile.gameMode = GameMode.元素试炼;
            profile.gameDiffculty = GameDiffculty.hard;
            Win(GameMode.元素试炼, "元素试炼", 0, ElementTrials);
        });
        profile.gameMode = GameMode.剧情;
        TakeHeroGifts();
    }

    /// <summary>The resource runs for gold, experience and crystals.</summary>
    private void PlayRuns()
    {
        var passed = lines[0].Passed;
        Daily("gold", passed >= 11, () => PlayResourceLevel(0));
        Daily("experience", passed >= 12, () => PlayResourceLevel(1));
        Daily("crystals", passed >= 18, () => PlayResourceLevel(2));
    }

    private void Daily(string what, bool isOpen, Action play)
    {
        if (isOpen && doneToday.Add(what)) play();
    }

    /// <summary>The hardest level whose recommended power the player has.</summary>
    private int Highest(LevelGoalManager.LevelInfor[] levels)
        => Math.Max(Array.FindLastIndex(levels, level => level.RecommendPower <= profile.GetPower(Hero)), 0);

    private void Win(GameMode mode, string stage, int level, int times)
    {
        profile.gameMode = mode;
        minutes += times * MinutesOfAFight;
        for (var i = 0; i < times; i++)
        {
            foreach (var drop in ConfigData.Instance.GetStageProductConfigByLevel(stage, level)!.GetDropResult(true)) Get(drop.itemId, drop.count);
        }
    }

    /// <summary>Plays a resource run twice.</summary>
    private void PlayResourceLevel(int type)
    {
        minutes += 2 * MinutesOfAFight;
        int[] best = [.. ConfigData.Instance.rewardConfigData[type][PlayerExperience.Level].awards.Split(';')[^1].Split(',').Select(int.Parse)];
        Get(best[0], 2 * best[1]);
    }

    /// <summary>Saves the points for the best box, which contains three or four items.</summary>
    private void PlayFinalChallenge()
    {
        const int price = 2000, best = 2, draws = 3;
        for (var level = 1; level <= FinalLevels; level++) Win(GameMode.终极试炼, "终极试炼", level, 1);
        if (!Store.UseItemCount(FinalPoint, price)) return;
        for (var i = 0; i < draws; i++)
        {
            if (new DropLibraryItem(ConfigData.Instance.finalChallengeBoxData[best]).GetRandomItem() is { } drop) Get(drop.itemId, drop.count);
        }
    }

    /// <summary>Climbs new floors as far as possible, then sweeps all but the last five.</summary>
    private void ClimbTower()
    {
        profile.secChallenge = false;
        for (var i = 0; i < FloorsOfADay && floor < levels.levelEndless.Length; i++)
        {
            if (levels.levelEndless[floor].RecommendPower > profile.GetPower(Hero)) break;
            Win(GameMode.无尽, "卡多斯帝国", ++floor, 1);
        }
        profile.secChallenge = true;
        if (floor < 15) return;
        var before = minutes;
        for (var swept = 1; swept <= floor - 5; swept++) Win(GameMode.无尽, "卡多斯帝国", swept, 1);
        minutes = before;
    }

    /// <summary>Heroes that are given for reaching a floor or level.</summary>
    private void TakeHeroGifts()
    {
        foreach (var gift in profile.lumaronRewards.Select(entry => entry.lumaronReward))
        {
            if ((gift.gameMode == GameMode.无尽 ? floor : lines[0].Passed) >= gift.passChapter && gifts.Add(gift.itemId)) Get(gift.itemId, gift.num);
        }
    }

    /// <summary>
    /// Collects factors of the hero's class. The energy is enough for the longest trial in each session, and in the morning also for the one before
    /// it.
    /// </summary>
    private void SendToLaboratory()
    {
        var type = UDataManager.GetValueById<UDataItem>(Hero)!.roleType;
        int[] trials = session == 0 ? [1, 2] : [2];
        foreach (var entry in trials.SelectMany(trial => ConfigData.Instance.trialConfigData[trial][type][Rank].reward.Split(',')))
        {
            int[] reward = [.. entry.Split('_').Select(int.Parse)];
            Get(reward[0], Dice.Int(reward[1], reward[2] + 1));
        }
    }

    /// <summary>
    /// Collects finished expeditions, and sends the best cards again from each entrance, unless its box requires cards that the player lacks.
    /// </summary>
    private void Travel()
    {
        for (var entrance = 0; entrance < DataManager.expeditionDataNum; entrance++)
        {
            if (profile.ExpeditionSecondsLeft(entrance) > 0) continue;
            if (profile.SettleExpedition(entrance, [], FindsOfATrip) is { } haul) Use(haul.Rewards.OfType<RewardAttr>());
            profile.FillExpedition(entrance, CardsOfATrip, static _ => { });
            profile.StartExpedition(entrance);
        }
    }
}
