using Engine;
using Game;

namespace ModelPlayer;

/// <summary>The other modes, each from where it opens, as often as a day allows and paid by the game's own tables.</summary>
public sealed partial class Player
{
    private const int BossRuns = 3, ElementTrials = 3, ElementStamina = 15, TeamRuns = 3, FinalLevels = 10, FloorsOfADay = 10;
    private const int FinalPoint = 79, CardsOfATrip = 4;

    private readonly HashSet<string> doneToday = [];
    private int floor;

    private void PlayOtherModes()
    {
        var passed = lines[0].Passed;
        Daily("gold", passed >= 11, () => PlayResourceLevel(0));
        Daily("experience", passed >= 12, () => PlayResourceLevel(1));
        Daily("iron", passed >= 18, () => PlayResourceLevel(2));
        Daily("boss", lines[1].Passed >= 3, () => Win(GameMode.BOSS, "Boss关卡", Highest(levels.levelInforsBoss), BossRuns));
        Daily("team", passed >= 18 && PlayerLevel >= 30, () => Win(GameMode.组队, "组队关卡", Highest(levels.levelInfosAider), TeamRuns));
        Daily("final", PlayerLevel >= 18, PlayFinalChallenge);
        Daily("tower", passed >= 16 && PlayerLevel >= 20, ClimbTower);
        Daily("far trip", passed >= 10, () => Travel(2));
        if (passed >= 10)
        {
            Travel(0);
            Travel(1);
        }
        if (passed >= 14) SendToLaboratory();
        // It is open at noon and in the evening, and costs as much as three levels.
        if (passed >= 14 && profile.isUnLockElement() && stamina >= ElementTrials * ElementStamina) Daily("element", true, () =>
        {
            stamina -= ElementTrials * ElementStamina;
            profile.gameDiffculty = GameDiffculty.hard;
            Win(GameMode.元素试炼, "元素试炼", 0, ElementTrials);
        });
        profile.gameMode = GameMode.剧情;
    }

    private void Daily(string what, bool isOpen, Action play)
    {
        if (isOpen && doneToday.Add(what)) play();
    }

    /// <summary>The hardest one that his power is enough for.</summary>
    private int Highest(LevelGoalManager.LevelInfor[] levels)
        => Math.Max(Array.FindLastIndex(levels, level => level.RecommendPower <= profile.GetPower(Hero)), 0);

    private void Win(GameMode mode, string stage, int level, int times)
    {
        profile.gameMode = mode;
        for (var i = 0; i < times; i++)
        {
            foreach (var drop in ConfigData.Instance.GetStageProductConfigByLevel(stage, level)!.GetDropResult(true)) Get(drop.itemId, drop.count);
        }
    }

    /// <summary>Twice.</summary>
    private void PlayResourceLevel(int type)
    {
        int[] best = [.. ConfigData.Instance.rewardConfigData[type][PlayerLevel].awards.Split(';')[^1].Split(',').Select(int.Parse)];
        Get(best[0], 2 * best[1]);
    }

    /// <summary>The points buy the first box, when there are enough.</summary>
    private void PlayFinalChallenge()
    {
        const int price = 500;
        for (var level = 1; level <= FinalLevels; level++) Win(GameMode.终极试炼, "终极试炼", level, 1);
        if (!Store.UseItemCount(FinalPoint, price)) return;
        if (new DropLibraryItem(ConfigData.Instance.finalChallengeBoxData[0]).GetRandomItem() is { } drop) Get(drop.itemId, drop.count);
    }

    /// <summary>New floors as far as he gets, then once more all but the last five, which a sweep brings.</summary>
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
        for (var swept = 1; swept <= floor - 5; swept++) Win(GameMode.无尽, "卡多斯帝国", swept, 1);
    }

    /// <summary>Factors of the hero's own kind.</summary>
    private void SendToLaboratory()
    {
        var type = UDataManager.GetValueById<UDataItem>(Hero)!.roleType;
        foreach (var entry in ConfigData.Instance.trialConfigData[2][type][Rank].reward.Split(','))
        {
            int[] reward = [.. entry.Split('_').Select(int.Parse)];
            Get(reward[0], Dice.Int(reward[1], reward[2] + 1));
        }
    }

    /// <summary>The best cards that no hero wears go on an expedition.</summary>
    private void Travel(int entrance)
    {
        foreach (var card in profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, true).Take(CardsOfATrip))
        {
            profile.SetCardExpedition(entrance, card.cardId, card.index, 0);
        }
        var area = profile.expeditionArea[profile.expeditionData[entrance]!.expeditionAreaIndex].expeditionAttrs[entrance];
        var luck = profile.GetPercentOfExpeditionCard(entrance);
        foreach (var reward in luck < 0.3f ? [] : area.rewards.Select(slot => slot.rateRewards[0]).Where(reward => reward.itemId > 0))
        {
            Get(reward.itemId, Math.Clamp((int)(luck * reward.minNum), 1, reward.maxNum));
        }
        profile.SetAllCardUnExpedition(entrance);
        profile.RefreshExpeditionData(entrance);
    }
}
