namespace Game.Tests;

public sealed class RuneTests
{
    [Fact]
    public void A_rune_can_be_equipped_and_unequipped()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        world.Store.AddItemCount(360, 2);
        profile.SetRuneEquiped(0, 360, 1, 4, true);
        Assert.Equal("360_1_4,", UPlayerUtils.GetString("equipedRune", ""));
        Assert.Equal(1, profile.GetRuneNum(360, 1));
        Assert.Equal([1, 2, 3], profile.GetEmptyRuneSlot(4));

        profile.LoadEquipRune();
        profile.SetRuneUnEquiped(0, 360, 1, 4);
        Assert.Equal(2, profile.GetRuneNum(360, 1));
        Assert.Equal([], profile.GetAllEquipRune(0));
        profile.LoadEquipRune();
        Assert.Null(profile.GetAllEquipRune(0));
    }

    /// <summary>Each press must check the remaining count, or quick presses would duplicate runes.</summary>
    [Fact]
    public void One_rune_fills_only_one_slot()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        world.Store.AddItemCount(360, 1);
        profile.SetRuneEquiped(0, 360, 1, 1, true);
        profile.SetRuneEquiped(0, 360, 1, 2, true);
        Assert.False(profile.IsSlotEquipRune(2));

        world.Store.AddItemCount(361, 1);
        Assert.True(RunePlacing.Equip(0, new Rune(361, 1, -1), 1));
        profile.SetRuneUnEquiped(0, 360, 1, 1);
        Assert.Equal((1, 0, 361), (profile.GetRuneNum(360, 1), profile.GetRuneNum(361, 1), profile.GetEquipedRuneByRunePos(1)!.runeId));
        Assert.False(RunePlacing.Equip(0, new Rune(361, 1, -1), 1));
        Assert.Equal(361, profile.GetEquipedRuneByRunePos(1)!.runeId);
    }

    [Fact]
    public void The_strongest_runes_are_listed_and_saved_first()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        foreach (var (id, level, slot) in new[] { (360, 1, 1), (361, 1, 2), (360, 3, 3), (375, 1, 4) })
        {
            profile.AddRuneNum(id, level, 1);
            profile.SetRuneEquiped(0, id, level, slot, true);
        }

        Assert.Equal([4, 3, 2], profile.GetRuneLst().Select(rune => rune.runeSlot));
        profile.SaveEquipedRune();
        Assert.Equal("375_1_4,360_3_3,361_1_2,360_1_1,", UPlayerUtils.GetString("equipedRune", ""));
    }

    [Fact]
    public void The_levels_and_percentages_of_runes_add_up()
    {
        using var world = new PlayerWorld();
        var rows = ConfigData.Instance.runeConfigData;
        rows[360][3] = new Rune_Data { id = 360, level = 3, comp = 0.3f, rebp = 0.1f };
        rows[361][5] = new Rune_Data { id = 361, level = 5, comp = 0.1f, rebp = 0.25f, arm = 5, intel = 7 };
        world.Profile.AddRuneNum(360, 3, 1);
        world.Profile.AddRuneNum(361, 5, 1);
        world.Profile.SetRuneEquiped(0, 360, 3, 1, true);
        world.Profile.SetRuneEquiped(0, 361, 5, 2, true);

        var effects = world.Profile.GetRuneBuff();
        Assert.Equal((8, 0), (effects[(int)AttrEnum.火焰], effects[(int)AttrEnum.寒冰]));
        Assert.Equal(0.35f, world.Profile.GetAllRuneBuff()[(int)AttrEnum.荆棘], 5);
        Assert.Equal([AttrEnum.甲, AttrEnum.智], DataManagerExternal.GetRuneAttrLst(rows[361][5]).Select(attr => attr.attrEnum));
    }
}
