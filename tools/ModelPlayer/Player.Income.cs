using Engine;
using Game;

namespace ModelPlayer;

/// <summary>What comes in besides the story: missions, and the sums that a day of all other modes is meant to bring.</summary>
public sealed partial class Player
{
    private const int Diamond = 1, Gold = 2, SmallBook = 7, BigBook = 9, Factor = 81, Shard = 84;
    private const int CardExperience = 200, Gem = 202, Iron = 223, Experience = 516;

    private int dailyThingsTaken;
    private int daysWithCards;
    private int activity;

    /// <summary>From which level of the first story each of them comes.</summary>
    private (int Passed, Action Take)[] DailyThings =>
    [
        (7, PlayResourceLevels),
        (7, () => Get(DrawCard(4), daysWithCards++ % 4 == 0 ? 1 : 0)),
        (10, () => Get((CardExperience, 150 + 15 * PlayerLevel), (Iron, 20))),
        (14, () => Get((Factor, (int)(45 + 0.8 * PlayerLevel)), (Shard, 4))),
        (17, () => Get((Gem, (int)(12 + 0.25 * PlayerLevel)), (DrawRune(), 1), (DrawRune(), 1))),
    ];

    private void BeginDay()
    {
        profile.ResetMissionData();
        (dailyThingsTaken, activity) = (0, 0);
    }

    private void TakeDailyThings()
    {
        foreach (var (passed, take) in DailyThings.Skip(dailyThingsTaken))
        {
            if (lines[0].Passed < passed) return;
            dailyThingsTaken++;
            take();
        }
    }

    private void DoMissions()
    {
        foreach (var mission in profile.GetListMissionByCompeletHave(0, false))
        {
            profile.CountMission(mission.Id, mission.goal);
            profile.SetCurMissionRewardIsHave((int)mission.Id, 1);
            activity += mission.activeNum;
            foreach (var reward in mission.rewardAttrs) Get(reward.itemId, MethodExtension.Decode(reward.num));
        }
        for (int i = 0; i < profile.ActiveGoal.Count; i++)
        {
            var box = profile.ActiveBoxReward[i];
            if (activity < profile.ActiveGoal[i] || box.GetIsGot() == 1) continue;
            box.SetIsGot(1);
            foreach (var reward in box.listReward) Get(reward.itemId, MethodExtension.Decode(reward.num));
        }
    }

    /// <summary>Gold, experience and iron, twice each.</summary>
    private void PlayResourceLevels()
    {
        for (int type = 0; type < 3; type++)
        {
            int[] best = [.. ConfigData.Instance.rewardConfigData[type][PlayerLevel].awards.Split(';')[^1].Split(',').Select(int.Parse)];
            if (best[0] == Experience) Learn(2 * best[1]);
            else Get(best[0], 2 * best[1]);
        }
    }

    private void OpenStarBoxes(int world, bool isHard)
    {
        var row = ConfigData.Instance.levelBoxConfigData[world];
        string[] boxes = isHard ? [row.box1Diff, row.box2Diff, row.box3Diff] : [row.box1, row.box2, row.box3];
        foreach (string box in boxes) Get(Diamond, int.Parse(box.Split(',')[1]));
    }

    private void Get(params ReadOnlySpan<(int Item, int Count)> things)
    {
        foreach (var (item, count) in things) Get(item, count);
    }

    private void Get(int item, int count)
    {
        if (item == Gold) CountGold(count);
        // Books are as good as the experience in them.
        if (item is < SmallBook or > BigBook) Store.AddItemCount(item, count);
        else Store.AddItemCount(CardExperience, count * UDataManager.GetValueById<UDataItem>(item)!.pileAmount);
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

    private static int DrawRune()
    {
        const int runes = 120;
        return new DropLibraryItem(ConfigData.Instance.dropLibraryData[runes]).GetRandomItem()!.itemId;
    }
}
