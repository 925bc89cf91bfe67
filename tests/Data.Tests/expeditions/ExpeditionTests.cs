namespace Game.Tests;

public sealed class ExpeditionTests
{
    [Fact]
    public void An_entrance_missing_in_the_save_gets_a_new_area()
    {
        using var world = new PlayerWorld();
        var firstEntrance = world.Profile.expeditionData[0];
        UPlayerUtils.Save("expeditionData", UPlayerUtils.GetString("expeditionData", "").Split('_')[0] + "_");
        Assert.Equal([firstEntrance!.expeditionAreaIndex, 1, 3], world.Profile.expeditionData.Select(entrance => entrance!.expeditionAreaIndex));
    }

    [Fact]
    public void A_new_day_leaves_running_expeditions_alone()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        profile.expeditionArea = NewAreas();
        Assert.Equal([0, 1, 3], profile.expeditionData.Select(entrance => entrance!.expeditionAreaIndex));

        var entrances = profile.expeditionData;
        entrances[0]!.isExpediting = true;
        entrances[0]!.expeditionTime = world.World.Clock.Now;
        profile.expeditionData = entrances;
        var savedBefore = UPlayerUtils.GetString("expeditionData", "");
        Assert.StartsWith("0*1*03/14/2026 12:00:00*-1_", savedBefore);

        world.World.Clock.Advance(24 * 3600);
        Assert.True(profile.expeditionData[0]!.isExpediting);
        Assert.Equal(savedBefore.Split('_')[0], UPlayerUtils.GetString("expeditionData", "").Split('_')[0]);
    }

    [Fact]
    public void Cards_selected_but_not_sent_are_free_after_a_restart()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        profile.expeditionData = [new(0, true, world.World.Clock.Now, -1), new(1, false, default, -1), new(3, false, default, -1)];
        for (var entrance = 0; entrance < 2; entrance++) profile.SetCardExpedition(entrance, 130, entrance, 0);
        world.Started();
        Assert.Equal((true, false), (profile.IsCardOnExpedition(130, 0), profile.IsCardOnExpedition(130, 1)));
    }

    [Theory]
    [InlineData(-30)]
    [InlineData(30)]
    public void A_temporarily_wrong_clock_does_not_change_the_duration_of_an_expedition(int days)
    {
        using var world = new PlayerWorld();
        var (profile, clock) = (world.Profile, world.World.Clock);
        profile.expeditionArea = NewAreas();
        // Positive: the expedition starts while the clock is ahead. Negative: the clock goes wrong during the expedition.
        if (days > 0) clock.Advance(days * 24 * 3600);
        var start = clock.Now;
        profile.expeditionData = [new(0, true, start, -1), new(1, false, default, -1), new(3, false, default, -1)];
        _ = profile.expeditionData;

        clock.Advance(-Math.Abs(days) * 24 * 3600);
        Assert.Equal(clock.Now, profile.expeditionData[0]!.expeditionTime);
        if (days > 0) return;
        clock.Advance(-days * 24 * 3600 + 3600);
        Assert.Equal(start, profile.expeditionData[0]!.expeditionTime);
    }

    [Fact]
    public void An_area_being_explored_is_not_offered_at_another_entrance()
    {
        using var world = new PlayerWorld(0.99f);
        var profile = world.Profile;
        profile.expeditionArea = NewAreas();
        profile.guideExpedition = FirstExpedition.Started;
        profile.expeditionData = [new(1, false, default, -1), new(1, true, world.World.Clock.Now, -1), new(3, false, default, -1)];

        profile.RefreshAllExpeditionData();
        Assert.Equal(0, profile.expeditionData[0]!.expeditionAreaIndex);

        profile.RefreshExpeditionData(0);
        Assert.Equal(1, profile.expeditionData[0]!.expeditionAreaIndex);
    }

    [Theory]
    [InlineData(0.45f, 0, 0)]
    [InlineData(0.45f, 4, 1)]
    [InlineData(0.6f, 0, 1)]
    [InlineData(0.9f, 0, 1)]
    public void VIPs_draw_better_expedition_boxes(float dice, int vip, int box)
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        profile.expeditionArea = NewAreas();
        profile.expeditionArea[3].expeditionAttrs[2].box = [new ExpeditionBox { boxRate = 0.5f }, new ExpeditionBox { boxRate = 0.8f }];
        if (vip > 0) world.Store.UpgradeItemLevel((int)ItemIdEnum.VIP, vip);
        // The first access starts the day.
        _ = profile.expeditionData;
        Dice.Source = new ScriptedDice(0, dice);

        profile.RefreshExpeditionData(2);
        Assert.Equal((3, box), (profile.expeditionData[2]!.expeditionAreaIndex, profile.expeditionData[2]!.boxRewardIndex));
    }

    [Theory]
    [InlineData(500, 1)]
    [InlineData(100, 2)]
    public void The_yield_of_an_expedition_follows_from_its_cards(int score, float expected)
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        profile.expeditionArea = NewAreas(score);
        var card = profile.GetCardIdsByStarNum(3)[0];
        world.Store.AddItemCount(card, 2);
        for (var i = 0; i < 2; i++)
        {
            world.Store.UpgradeCardLevel(card, i, 10);
            profile.SetCardExpedition(0, card, i, i);
        }

        Assert.Equal(expected, profile.GetPercentOfExpeditionCard(0));
        Assert.Equal($"0:{card}_0_0,{card}_1_1,;", UPlayerUtils.GetString("expeditionCard", ""));
    }

    [Fact]
    public void Every_expedition_area_has_conditions_and_rewards_for_every_entrance()
    {
        using var world = new PlayerWorld();
        ComponentType.Register(typeof(DataManager).Assembly);
        var areas = Content.Template("Objects/Profile")!.Get<DataManager>()!.expeditionArea;
        world.Profile.dir_cardsGroupByAttr = world.Profile.GetCardGroupByCardAndSlotAttr();

        Assert.Equal(5, areas.Length);
        foreach (var conditions in areas.SelectMany(area => area.expeditionAttrs))
        {
            Assert.True(conditions is { expeditionTime: > 0, expeditionScore: > 0 });
            Assert.Equal(1, conditions.box[^1].boxRate);
            var groups = conditions.rewards.Concat(conditions.box.SelectMany(box => box.boxAttr.boxRewards));
            foreach (var reward in groups.SelectMany(group => group.rateRewards))
            {
                Assert.True(reward.minNum > 0 && reward.maxNum >= reward.minNum);
                Assert.NotEmpty(reward.whichWayToItem switch
                {
                    WhichWayToItem.使用itemId => UDataManager.GetValueById<UDataItem>(reward.itemId)?.name ?? "",
                    WhichWayToItem.使用卡牌或碎片
                        => world.Profile.GetCardFitCondition(reward.cardStar, reward.cardAttr, reward.useFragment, false),
                    _ => (System.Collections.IEnumerable)world.Profile.GetReplaceItem(reward.replaceItem)!,
                });
            }
        }
        Assert.Equal(5, areas.Select(area => area.areaName).Distinct().Count());
    }

    private static ExpeditionArea[] NewAreas(int score = 500) => Enumerable.Range(0, 5).Select(_ => new ExpeditionArea
    {
        expeditionAttrs = Enumerable.Range(0, 3).Select(_ => new ExpeditionAttr { expeditionTime = 4, expeditionScore = score }).ToArray(),
    }).ToArray();
}
