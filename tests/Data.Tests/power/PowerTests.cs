namespace Game.Tests;

/// <summary>The exact combat power of a hero.</summary>
public sealed class PowerTests
{
    private const int HeroId = 505;

    [Fact]
    public void Every_source_of_an_attribute_is_applied_in_the_right_order()
    {
        using var world = new PlayerWorld().Started();
        var (profile, store, tables) = (world.Profile, world.Store, ConfigData.Instance);
        var screens = new FakeScreens();
        CommonMgr.mInstance.SetUIInterface(screens);
        SetHero(new Hero_Data { str = 100, strAddRate = 0.5f, wind = 3 });
        tables.rolePointLevelData[1][1] = new Hero_PointData { str = 20 };
        tables.cardConfigData[100][1] = new Card_Data { id = 100, str = 4, speed = 5 };
        tables.hallowConfigData[20][5] = new HallowData { str = 6, wind = 1000 };
        tables.runeConfigData[361][2] = new Rune_Data { level = 2, str = 7 };
        tables.runeConfigData[370][1] = new Rune_Data { level = 1, strp = 0.1f };

        store.AddItemCount(100, 1);
        profile.SetCardEquiped(HeroId, 100, DataManagerExternal.cardIndexDic[100][^1], 0, false);
        foreach (var item in (int[])[10, 20]) store.AddItemCount(item, 1);
        store.UpgradeItemLevel(20, 5);
        foreach (var (rune, level, slot) in ((int, int, int)[])[(361, 2, 1), (370, 1, 2)])
        {
            profile.AddRuneNum(rune, level, 1);
            profile.SetRuneEquiped(0, rune, level, slot, false);
        }
        screens.CardLinks.AddRange([new AttrAdd(AttrEnum.力, false, 3), new AttrAdd(AttrEnum.力, true, 0.25f), new AttrAdd(AttrEnum.风, true, 1)]);

        var magic = 0f;
        var attributes = profile.GetRoleTotalAttr(HeroId, 1, ref magic);
        Assert.Equal(((100 + 20) * 1.5f + 7 + 4 + 6 + 3) * 1.25f * 1.1f, attributes[AttrEnum.力]);
        // Speed counts towards wind; relics never do.
        Assert.Equal((3 + 5) * 2, attributes[AttrEnum.风]);
        Assert.Equal(12, attributes.Count);
    }

    [Fact]
    public void A_heros_power_depends_on_his_attributes_and_equipped_skills()
    {
        using var world = new PlayerWorld().Started();
        var profile = world.Profile;
        SetHero(new Hero_Data { life = 1000, str = 100, arm = 10 });
        ConfigData.Instance.rolePointLevelData[1][1] = new Hero_PointData();
        SetPointFactors(profile, cooldown: 0);
        var skills = DataManagerExternal.usedSkillByPlayerId[HeroId];
        skills.Clear();
        Assert.Equal(1006, profile.GetPower(HeroId));

        foreach (var skill in (int[])[310, 311, 312])
        {
            ConfigData.Instance.skillDamageConfigData[skill][1] = new SkillDamdge
            {
                skillPowerConst = 50, damagePointAmount = "0.5,100;1.5,100;", damageConstAmount = 100, damageMultiple = 2,
            };
        }
        skills.Add(new UsedSkillInfo(310, 0));
        Assert.Equal(1006 + 270, profile.GetPower(HeroId));

        // The third skill is unlocked, but comes after a locked one.
        skills.AddRange([new UsedSkillInfo(312, 1), new UsedSkillInfo(311, 2)]);
        Assert.Equal(1006 + 270, profile.GetPower(HeroId));

        // A cooldown reduction of 0.45 counts as 0.4.
        SetPointFactors(profile, cooldown: 0.00045f);
        Assert.Equal((int)(1006 + 50 + 2200 / 0.36f / 10), profile.GetPower(HeroId));

        profile.AddRuneNum(361, 2, 1);
        profile.SetRuneEquiped(0, 361, 2, 1, false);
        var powerBefore = profile.GetPower(HeroId);
        var rune = profile.GetAllEquipRune(0)![0];
        ConfigData.Instance.propertyConfigData[rune.runeAttrId][rune.index].runePowerConst += 30;
        Assert.Equal(powerBefore + 30, profile.GetPower(HeroId));

        // Even with broken save data, the sum over the whole roster doesn't overflow.
        SetHero(new Hero_Data { life = int.MaxValue });
        Assert.InRange(Enumerable.Repeat(HeroId, 24).Sum(profile.GetPower), 1, int.MaxValue);
    }

    [Fact]
    public void Heroes_are_sorted_by_power()
    {
        using var world = new PlayerWorld().Started();
        var initialPower = world.Profile.GetPower(HeroId);
        MaxedPlayer.Fill(world.Profile);
        var sortedHeroes = world.Profile.GetHaveRoleId();

        Assert.InRange(initialPower, 1700, 3300);
        Assert.True(world.Profile.GetPower(HeroId) > 100 * initialPower);
        Assert.Equal(24, sortedHeroes.Count);
        Assert.Equal(sortedHeroes.OrderByDescending(world.Profile.GetPower), sortedHeroes);
    }

    [Fact]
    public void The_preview_of_the_next_upgrade_point_continues_into_the_next_rank()
    {
        using var world = new PlayerWorld().Started();
        var (profile, store) = (world.Profile, world.Store);
        var hero = RosterHero.Find(HeroId)!;
        foreach (var (point, rank, nextPoint, row) in ((int, int, int, int)[])[(1, 1, 2, 1), (10, 1, 11, 2), (91, 6, 91, 6)])
        {
            store.UpgradeItemLevel(hero.Point, point);
            store.UpgradeItemLevel(hero.Quality, rank);
            float magic = 0;
            var heroRow = ConfigData.Instance.roleConfigData[HeroId][rank][1];
            var expected = (heroRow.life + ConfigData.Instance.rolePointLevelData[row][nextPoint].life) * (1 + heroRow.lifeAddRate);
            Assert.Equal(expected, profile.GetRoleNextPointTotalAttr(HeroId, ref magic)[AttrEnum.体] / PassiveLife(profile), 0.01f);
        }
    }

    [Theory]
    [InlineData(0, 0), InlineData(100, 1), InlineData(300, 2), InlineData(600, 3)]
    public void Rates_such_as_dodging_have_diminishing_returns(float value, float rate)
        => Assert.Equal(rate, DataManagerExternal.GetRate(null!, value), 1e-6f);

    private static float PassiveLife(DataManager profile) => 1 + profile.GetSkillTotalAttrAdd(HeroId).attrAdd[AttrEnum.体][true];

    private static void SetHero(Hero_Data row) => ConfigData.Instance.roleConfigData[HeroId][1][1] = row;

    /// <summary>Uses factors of 1, so that the hero's table row is visible in the result.</summary>
    private static void SetPointFactors(DataManager profile, float cooldown)
    {
        (AttrEnum From, DerectAttrEnum To, float Factor)[] factors =
        [
            (AttrEnum.体, DerectAttrEnum.生命值, 1), (AttrEnum.力, DerectAttrEnum.攻击力, 1), (AttrEnum.甲, DerectAttrEnum.防御力, 1),
            (AttrEnum.敏, DerectAttrEnum.闪避值, 1), (AttrEnum.暴, DerectAttrEnum.暴击值, 1), (AttrEnum.暴, DerectAttrEnum.暴伤值, 1),
            (AttrEnum.体, DerectAttrEnum.技能冷却, cooldown),
        ];
        profile.pointConfigs = factors.Select(entry => new DataManager.PointConfig
        {
            lmrType = LMRType.智慧型卢玛隆,
            attrEnumConfigs = [new() { attrEnum = entry.From, attrAdds = [new AttrAdd(entry.To, false, entry.Factor)] }],
        }).ToArray();
    }
}
