namespace Game.Tests;

public sealed class FinalRunTests
{
    private const int RevivalStone = (int)ItemIdEnum.复活石;
    private const int ChallengePoints = (int)ItemIdEnum.终极挑战点;

    [Theory]
    [InlineData(1, true)]
    [InlineData(24, false)]
    public void A_final_challenge_won_after_the_daily_reset_does_not_count(float hours, bool isSameDay)
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        profile.CheckTime();
        profile.saveFinalChallengeI = 4;
        profile.EnterFinalFight();
        world.World.Clock.Advance(hours * 3600);
        // A fight that ends after midnight still counts for the previous day.
        Assert.Equal(isSameDay ? 5 : 0, profile.NextFinalLevel);
        profile.RivalPlayerList = [501];
        profile.FinalPlayerHpDic[502] = 0.2f;

        profile.WinFinalLevel();

        Assert.Equal(isSameDay ? (5, 1) : (-1, 0), (profile.saveFinalChallengeI, profile.RivalPlayerList.Count));
        Assert.Equal(isSameDay, profile.FinalPlayerHpDic.TryGetValue(502, out _));
    }

    [Fact]
    public void A_revival_stone_fully_heals_a_dead_hero_and_is_not_used_on_living_ones()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        var stones = world.Store.GetItemCount(RevivalStone);
        world.Store.AddItemCount(RevivalStone, 2);
        profile.RivalPlayerList = [501, 502];
        profile.FinalPlayerHpDic[501] = 0.02f;

        Assert.Equal((true, false, false), (profile.ReviveFallen(501), profile.ReviveFallen(501), profile.ReviveFallen(503)));
        Assert.Equal((stones + 1, 1f), (world.Store.GetItemCount(RevivalStone), profile.FinalPlayerHpDic[501]));
        Assert.Equal([502], profile.RivalPlayerList);
    }

    [Theory]
    [InlineData(0, 500, 1)]
    [InlineData(1, 1000, 2)]
    [InlineData(2, 2000, 3)]
    public void A_box_is_paid_in_full_or_not_at_all(int box, int price, int minRewards)
    {
        using var world = new PlayerWorld();
        world.Store.AddItemCount(ChallengePoints, price - 1);
        Assert.Null(FinalBoxes.Buy(box));
        Assert.Equal((price - 1, 0), (world.Store.GetItemCount(ChallengePoints), FinalBoxes.TodayRemoveCount));

        world.Store.AddItemCount(ChallengePoints, 1 + price);
        Dice.Source = new ScriptedDice(0);
        var rewards = FinalBoxes.Buy(box)!;
        Dice.Source = new ScriptedDice(0.9f);
        Assert.Equal((minRewards, minRewards + 1), (rewards.Length, FinalBoxes.Buy(box)!.Length));
        Assert.All(rewards, reward => Assert.True(world.Store.GetItemCount(reward.itemId) >= reward.num));
        Assert.Equal((0, 2), (world.Store.GetItemCount(ChallengePoints), FinalBoxes.TodayRemoveCount));
        world.World.Clock.Advance(24 * 3600);
        Assert.Equal(0, FinalBoxes.TodayRemoveCount);
    }
}
