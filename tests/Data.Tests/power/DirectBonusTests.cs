namespace Game.Tests;

/// <summary>The bonuses from devices, genes, skins, capsule links and cards.</summary>
public sealed class DirectBonusTests
{
    private const int HeroId = 505;

    [Theory]
    [InlineData(1, 0), InlineData(3, 2), InlineData(5, 40), InlineData(6, 600)]
    public void Only_the_best_bonus_of_a_device_set_counts(int pieces, float bonus)
    {
        using var world = new PlayerWorld().Started();
        ConfigData.Instance.deviceUnityData[1] = new Device_Unity_Data
        {
            attrType2 = 2, attrValue2 = 2, attrType4 = 2, attrValue4 = 40, attrType6 = 2, attrValue6 = 600,
        };
        for (var slot = 0; slot < pieces; slot++)
        {
            ConfigData.Instance.deviceConfigData[700 + slot] = new Device_Data { mainAttrType = 1, mainAttrValue = 10, unity_id = 1 };
            ConfigData.Instance.deviceSlotData[530 + slot][0] = new DeviceSlot_Data { mainAttrAddPercent = slot == 0 ? 0.5f : 0 };
            world.Profile.devices[slot] = new Device(700 + slot, 0);
        }
        var bonuses = world.Profile.GetPlayerDeviceAttrs(HeroId);
        Assert.Equal(10 * pieces + 5, bonuses[DerectAttrEnum.生命值]);
        Assert.Equal(bonus, bonuses[DerectAttrEnum.攻击力]);
    }

    [Theory]
    [InlineData(0, false, 0), InlineData(0, true, 1), InlineData(45, false, 44), InlineData(60, true, 59)]
    [InlineData(300, true, 290), InlineData(350, false, 290)]
    public void Gene_bonuses_add_up_to_the_last_step(int level, bool isNext, float attack)
    {
        using var world = new PlayerWorld().Started();
        foreach (var (_, stage) in ConfigData.Instance.geneUpConfigData)
        {
            for (var i = 1; i < 30; i++) stage[i] = new GeneUpData { attrDerenum = 2, attAddValue = 1 };
            stage[30] = new GeneUpData { attrDerenum = 7, attAddValue = 9, addPercent = 0.5f };
        }
        world.Store.UpgradeItemLevel(RosterHero.Find(HeroId)!.Gene, level);
        var bonuses = world.Profile.GetGeneTotalAttrAdd(HeroId, isNext).derectAttrAdd;
        Assert.Equal(attack, bonuses[DerectAttrEnum.攻击力][false]);
        Assert.Equal(Math.Min(isNext ? level + 1 : level, 300) / 30 * 0.5f, bonuses[DerectAttrEnum.技能冷却][true]);
    }

    [Fact]
    public void A_skin_adds_percentages_and_points()
    {
        using var world = new PlayerWorld().Started();
        ConfigData.Instance.skinConfigData[HeroId][1] = new Skin_Data { attr = "攻击力%_0.1,生命值_500," };
        world.Profile.SetSkinIndex(HeroId, 1);
        var bonuses = world.Profile.GetSkinAttrAdd(HeroId).derectAttrAdd;
        Assert.Equal(0.1f, bonuses[DerectAttrEnum.攻击力][true]);
        Assert.Equal(500, bonuses[DerectAttrEnum.生命值][false]);
    }

    [Fact]
    public void Every_value_of_a_rune_and_of_a_capsule_counts()
    {
        const int rune = 360, capsule = 1501;
        using var world = new PlayerWorld().Started();
        ConfigData.Instance.runeConfigData[rune][1] = new Rune_Data { id = rune, level = 1, cri = 1, bur = 1, dod = 1 };
        ConfigData.Instance.capsuleConfidData[capsule][1]
            = new CapsuleData { life = 1, attack = 1, defense = 1, dodge = 1, crit = 1, burst = 1, cooldown = 1 };
        world.Store.AddItemCount(rune, 1);
        world.Store.AddItemCount(capsule, 1);
        world.Profile.SetRuneEquiped(0, rune, 1, 1, true);
        world.Profile.SetCapsuleEquiped(HeroId, capsule, 0, 0);

        Assert.All(world.Profile.GetAllRuneAtts().Values, static bonus => Assert.Equal(1, bonus));
        var bonuses = world.Profile.GetCapsuleTotalAttrAdd(HeroId).derectAttrAdd;
        for (var attribute = DerectAttrEnum.生命值; attribute <= DerectAttrEnum.技能冷却; attribute++)
        {
            Assert.Equal((attribute, 1), (attribute, bonuses[attribute][false] + bonuses[attribute][true]));
        }
    }

    [Theory]
    // The random numbers choose good or bad, then attack or health.
    [InlineData(0.9f, 0, 0.26f, 0, 0), InlineData(0.9f, 0.9f, 0, 0.01f, 0), InlineData(0, 0, -0.1f, 0, 0), InlineData(0, 0.9f, 0, 0, 0.004f)]
    public void The_random_capsule_link_has_one_effect_at_a_time(float firstDice, float secondDice, float attack, float heal, float poison)
    {
        using var world = new PlayerWorld(firstDice, secondDice);
        var bonuses = world.Profile.GetCapsuleLinkAdd(8, 1);
        Assert.Equal((attack, heal, poison),
            (bonuses.derectAttrAdd[DerectAttrEnum.攻击力][true], bonuses.attrAdd[AttrEnum.恢复][false], bonuses.attrAdd[AttrEnum.中毒][false]));
        Assert.Equal((8, 9f), (bonuses.attrId, bonuses.duration));
    }

    [Fact]
    public void Each_other_capsule_link_has_one_bonus_that_helps()
    {
        using var world = new PlayerWorld();
        Assert.All(ConfigData.Instance.capsuleLinkConfigData.Keys.Where(static link => link != 8), link =>
        {
            var bonuses = world.Profile.GetCapsuleLinkAdd(link, 1);
            var values = bonuses.attrAdd.Values.Concat(bonuses.derectAttrAdd.Values).SelectMany(static bonus => new[] { bonus[false], bonus[true] });
            Assert.True(Assert.Single(values, static bonus => bonus != 0) > 0);
        });
    }

    [Fact]
    public void Card_levels_do_not_count_against_other_players()
    {
        using var world = new PlayerWorld().Started();
        var (profile, store, rows) = (world.Profile, world.Store, ConfigData.Instance.cardConfigData[100]);
        (rows[1], rows[5]) = (new Card_Data { id = 100, armour = 1.5f }, new Card_Data { id = 100, armour = 12.5f });
        store.AddItemCount(100, 1);
        var index = DataManagerExternal.cardIndexDic[100][^1];
        store.UpgradeCardLevel(100, index, 5);
        profile.SetCardEquiped(HeroId, 100, index, 0, false);

        Assert.Equal(12.5f, profile.GetPlayerCardAttrs(HeroId, false, 0)[AttrEnum.甲]);
        Assert.Equal((12, 12), (profile.CheckCardAdd(HeroId)[AttrEnum.铠], profile.CheckCardAdd(HeroId)[AttrEnum.力]));
        var againstPlayers = profile.GetPvpPower(HeroId, false, 0);
        profile.gameMode = GameMode.PVP;
        Assert.Equal(againstPlayers, profile.GetPvpPower(HeroId, false, 0));
        Assert.Equal(1.5f, profile.GetPlayerCardAttrs(HeroId, false, 0)[AttrEnum.力]);

        profile.SetCardEquiped(1008, 100, index, 0, false);
        Assert.All(profile.CheckCardAdd(1008).Values, value => Assert.Equal(0, value));
    }
}
