namespace Game.Screens;

/// <summary>
/// The bonus that comes with every few draws of five cards. It is chosen and saved before that draw, so that the player can't reroll it by
/// closing the game.
/// </summary>
public sealed partial class PickCardPanel
{
    private const string BonusKey = "additionRewardInfo";

    public int fivePickCardTimesGetAdditionReward;
    public ExpeditionRewards[] additionReward = [];
    public SceneObject obj_additionGetReward;
    public RewardItem[] additionGetReward = [];

    /// <summary>The chosen entry of each table.</summary>
    private readonly OrderedDictionary<int, int> dir_addtionReward = [];
    private RewardAttr[] bonus = [];

    public static int fivePickCardTimes { get => UPlayerUtils.GetInt("fivePickCardTimes", 0); set => UPlayerUtils.Save("fivePickCardTimes", value); }

    public void LoadAddtionRewardInfo()
    {
        dir_addtionReward.Clear();
        var savedText = UPlayerUtils.GetString(BonusKey, "");
        foreach (var (table, entry) in SaveText.ParseList(savedText, fieldCount: 2, numbers => (numbers[0], numbers[1]), ';'))
        {
            // The tables may have changed with an update.
            if (additionReward.ElementAtOrDefault(table)?.rateRewards.ElementAtOrDefault(entry) != null) dir_addtionReward[table] = entry;
        }
    }

    public void SaveAdditionRewardInfo()
        => UPlayerUtils.Save(BonusKey, string.Concat(dir_addtionReward.Select(entry => $"{Texts.Of(entry.Key)}_{Texts.Of(entry.Value)};")));

    private void ChooseBonus()
    {
        if (fivePickCardTimes < fivePickCardTimesGetAdditionReward || dir_addtionReward.Count > 0) return;
        for (var table = 0; table < additionReward.Length; table++)
        {
            var roll = Dice.Fraction();
            var entryIndex = Array.FindIndex(additionReward[table].rateRewards, reward => roll <= reward.rate);
            if (entryIndex >= 0) dir_addtionReward[table] = entryIndex;
        }
        SaveAdditionRewardInfo();
    }

    private void GrantBonus()
    {
        bonus = [];
        if (fivePickCardTimes < fivePickCardTimesGetAdditionReward)
        {
            fivePickCardTimes++;
            return;
        }
        // The player may have drawn again without returning to the menu, where the bonus is usually chosen.
        ChooseBonus();
        fivePickCardTimes = 0;
        bonus = [.. dir_addtionReward.Select(entry => DrawReward(additionReward[entry.Key].rateRewards[entry.Value])).OfType<RewardAttr>()];
        foreach (var reward in bonus) Claims.Give(reward.itemId, reward.num);
        dir_addtionReward.Clear();
        SaveAdditionRewardInfo();
    }

    private static RewardAttr? DrawReward(ExpeditionReward reward)
    {
        var candidates = ExpeditionLoot.ItemsOf(reward);
        return candidates.Count > 0 ? new RewardAttr(candidates[Dice.Int(0, candidates.Count)], Dice.Int(reward.minNum, reward.maxNum)) : null;
    }

    private void ShowBonus()
    {
        obj_additionGetReward.SetActive(bonus.Length > 0);
        additionGetReward.Show(bonus);
    }
}
