using Engine;
using Game;

namespace ModelPlayer;

/// <summary>What comes in besides the story: the sums of a day, wherever the game hands them out.</summary>
public sealed partial class Player
{
    private const int Diamond = 1, Gold = 2, CardExperience = 200, FirstGem = 202, Iron = 223, Experience = 516, SmallBook = 7, BigBook = 9;
    private const int Shard = 84, Factor = 81, RuneLibrary = 120;

    /// <summary>From which level of the first story line each of them comes.</summary>
    private (int Passed, Action Take)[] DailyThings =>
    [
        (7, PlayResourceLevels),
        (7, () => Get((DrawCard(4), ++cardDays % 4 == 1 ? 1 : 0))),
        (10, () => Get((CardExperience, 150 + 15 * PlayerLevel), (Iron, 20))),
        (14, () => Get((Factor, (int)(45 + 0.8 * PlayerLevel)), (Shard, 4))),
        (17, () => Get((FirstGem, (int)(12 + 0.25 * PlayerLevel)), (DrawRune(), 1), (DrawRune(), 1))),
    ];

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
            if (activity < profile.ActiveGoal[i] || profile.ActiveBoxReward[i].GetIsGot() == 1) continue;
            profile.ActiveBoxReward[i].SetIsGot(1);
            foreach (var reward in profile.ActiveBoxReward[i].listReward) Get(reward.itemId == 17 ? Pieces : reward.itemId, MethodExtension.Decode(reward.num));
        }
    }

    private void TakeDailyThings()
    {
        for (; taken < DailyThings.Length && lines[0].Passed >= DailyThings[taken].Passed; taken++) DailyThings[taken].Take();
    }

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
        foreach (string box in isHard ? [row.box1Diff, row.box2Diff, row.box3Diff] : new[] { row.box1, row.box2, row.box3 })
            Get(Diamond, int.Parse(box.Split(',')[1]));
    }

    private void Get(params ReadOnlySpan<(int Item, int Count)> things)
    {
        foreach (var (item, count) in things) Get(item, count);
    }

    private void Get(int item, int count)
    {
        if (item == Gold) goldIn += count;
        if (item is >= SmallBook and <= BigBook) (item, count) = (CardExperience, count * UDataManager.GetValueById<UDataItem>(item)!.pileAmount);
        Store.AddItemCount(item, count);
    }

    /// <summary>Experience turns into levels at once.</summary>
    private void Learn(int amount)
    {
        Store.AddItemCount(Experience, amount);
        while (Price((int)ItemIdEnum.角色等级, PlayerLevel + 1) is { } price && Store.UseItemCount(Experience, price.priceInFragments![0].Count))
        {
            Store.UpgradeItemLevel((int)ItemIdEnum.角色等级, PlayerLevel + 1);
            stamina += PerLevelUp;
        }
    }

    private static int DrawCard(int stars)
    {
        int[] cards = [.. ConfigData.Instance.cardConfigData.Where(card => card.Value[1].stars == stars).Select(card => card.Key)];
        return cards[Dice.Int(0, cards.Length)];
    }

    private static int DrawRune() => new DropLibraryItem(ConfigData.Instance.dropLibraryData[RuneLibrary]).GetRandomItem()!.itemId;

    private static UPayItem? Price(int item, int level) => USDKUtils.UPay.GetPayConfigItem(item, level, UDealPayReason.升级, true);
}
