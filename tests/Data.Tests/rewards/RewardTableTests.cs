namespace Game.Tests;

public sealed class RewardTableTests
{
    [Theory]
    [InlineData(10, 5)]
    [InlineData(11, 6)]
    [InlineData(19, 6)]
    [InlineData(20, 7)]
    public void The_number_of_defeated_monsters_determines_the_reward(int kills, int count)
    {
        using var world = new PlayerWorld();
        ConfigData.Instance.rewardConfigData[77] = new() { [1] = new Rec_RewardData { nomal = 10, hard = 20, awards = "1,5;1,6;1,7;" } };
        Assert.Equal(count, world.Profile.GetRecRewardNum(77, 1, kills));
        ConfigData.Instance.rewardConfigData.Remove(77);
    }

    /// <summary>Each of them drops three coins, which count as much as the monster.</summary>
    [Theory]
    [InlineData(ResChallengeType.金币)]
    [InlineData(ResChallengeType.经验)]
    [InlineData(ResChallengeType.水晶)]
    public void Ten_monsters_are_not_enough_for_the_full_reward_of_a_resource_run(ResChallengeType kind)
    {
        const int level = 30, killsWithCoins = 40;
        using var world = new PlayerWorld();
        Assert.True(world.Profile.GetRecRewardNum((int)kind, level, killsWithCoins) < world.Profile.GetRecReward((int)kind, level)[^1].num);
    }

    /// <summary>Their rows name drop libraries, not items.</summary>
    [Theory]
    [InlineData(ItemIdEnum.卢玛隆碎片礼包)]
    [InlineData(ItemIdEnum.低级装备礼包)]
    [InlineData(ItemIdEnum.高级装备礼包)]
    public void The_contents_of_some_packs_are_drawn_when_they_open(ItemIdEnum pack)
    {
        using var world = new PlayerWorld(0.1f, 0.9f);
        var row = ConfigData.Instance.giftConfigData[(int)pack].awards.TrimEnd(';').Split(',');
        var drops = new DropLibraryItem(ConfigData.Instance.dropLibraryData[int.Parse(row[0])]).dataList.Select(drop => drop.itemId);

        var rewards = world.Profile.GetGiftReward((int)pack);

        Assert.Equal(int.Parse(row[1]), rewards.Count);
        Assert.Subset(drops.ToHashSet(), rewards.Select(reward => reward.itemId).ToHashSet());
        Assert.All(rewards, reward => Assert.True(world.Store.GetItemCount(reward.itemId) >= reward.num));
    }

    [Fact]
    public void Growth_boxes_unlock_with_the_player_level()
    {
        using var world = new PlayerWorld();
        ConfigData.Instance.giftConfigData[7777] = new GiftData { awards = "1,100;2,5000;" };
        var (diamonds, gold) = (world.Store.DiamondCount, world.Store.CoinCount);
        Assert.Equal(2, world.Profile.GetGiftReward(7777).Count);
        Assert.Equal((diamonds + 100, gold + 5000), (world.Store.DiamondCount, world.Store.CoinCount));
        ConfigData.Instance.giftConfigData.Remove(7777);

        Assert.False(world.Profile.CheckOpenGrowBox(92));
        world.Store.UpgradeItemLevel((int)ItemIdEnum.角色等级, 5);
        Assert.Equal([92], Enumerable.Range(90, 12).Where(world.Profile.CheckOpenGrowBox));
    }

    [Fact]
    public void A_hero_who_is_already_owned_is_replaced_by_pieces()
    {
        using var world = new PlayerWorld();
        const int pack = (int)ItemIdEnum.罗克黑暗之子礼包;
        var hero = Assert.Single(world.Profile.GetGiftReward(pack)).itemId;
        var piece = world.Profile.GetPlayerPieceId(hero);
        Func<List<RewardAttr>>[] waysToGive = [() => world.Profile.GetGiftReward(pack), () => Claims.Give([new RewardAttr(hero, 1)]), GiveByCode];
        foreach (var giveHero in waysToGive)
        {
            var piecesBefore = world.Store.GetItemCount(piece);
            var reward = Assert.Single(giveHero());
            Assert.Equal((piece, world.Store.GetItemCount(piece) - piecesBefore), (reward.itemId, reward.num));
            Assert.Equal(1, world.Store.GetItemCount(hero));
        }

        // The bridge has already added the hero to the store.
        List<RewardAttr> GiveByCode()
        {
            var heroes = world.Profile.GetAllGetRole();
            world.Store.AddItemCount(hero, 1);
            return GiftCodes.Complete($$"""{"data":["1_{{hero}}_1"]}""", heroes);
        }
    }
}
