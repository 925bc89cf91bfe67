using System.Numerics;

namespace Game.Tests;

public sealed class RunePageTests : IDisposable
{
    /// <summary>Runes with three, four and five stars.</summary>
    private const int Vigour = 360, Strength = 361, KeenEye = 369, Flame = 375;

    private readonly ScreensWorld world = new();

    private DataManager Profile => world.Profile;
    private static RunePanle Page => World.First<RunePanle>()!;

    public void Dispose() => world.Dispose();

    /// <summary>Runes are written as "kind level slot", and dropped on slot 2.</summary>
    [Theory]
    [InlineData("", "369 1", "369 1", null)]
    [InlineData("369 1 4,369 1 5", "369 1", "369 1", null)]
    [InlineData("369 1 4,369 1 5,369 1 6", "369 2", "", "符文数目已达上限")]
    [InlineData("369 1 2,369 1 5,369 1 6", "369 2", "369 2", null)]
    [InlineData("369 2 2,369 1 5,369 1 6", "369 2", "369 2", "符文等级低于装备等级")]
    [InlineData("375 1 4", "375 2", "", "符文数目已达上限")]
    [InlineData("375 1 2", "375 2", "375 2", null)]
    [InlineData("369 1 2", "360 9", "369 1", null)]
    [InlineData("369 9 2", "375 1", "375 1", null)]
    [InlineData("360 3 2", "361 3", "360 3", null)]
    public void A_rune_dropped_on_a_slot_is_equipped_if_it_fits(string equippedRunes, string draggedRune, string expectedRune, string? tip)
    {
        Open(44, equippedRunes);
        var rune = ParseRune(draggedRune);
        Profile.AddRuneNum(rune.runeId, rune.level, 1);
        var runesBefore = DescribeRunes();
        Page.RefreshPanel();

        world.Drag(FindStack(rune).Transform, Page.runeSlots[1].Transform);
        world.Run(10);

        Assert.Equal(expectedRune, Profile.GetEquipedRuneByRunePos(2) is { } equipped ? $"{equipped.runeId} {equipped.level}" : "");
        Assert.Equal(tip == null ? [] : [tip], world.Tips);
        Assert.Equal(runesBefore, DescribeRunes());
        Assert.Equal(expectedRune != "", Page.runeSlots[1].runeImg.Object.ActiveSelf);
        Assert.False(Page.Get<SetParentForDragItem>()!.isDraging);
        Assert.Empty(world.Errors);
    }

    /// <summary>Equips a rune with its button instead of dragging it. Slots 1 to 3 belong to the head.</summary>
    [Theory]
    [InlineData("360 1 1", "369 1", 2, null)]
    [InlineData("360 2 1,360 1 2,360 3 3", "369 1", 2, null)]
    [InlineData("360 2 1,360 2 2,360 3 3", "361 2", 0, "符文数目已达上限")]
    [InlineData("369 1 1,369 3 2,369 3 5", "369 2", 1, null)]
    [InlineData("369 1 4,369 1 5,369 1 6", "369 2", 0, "符文数目已达上限")]
    [InlineData("375 1 4", "375 2", 0, "符文数目已达上限")]
    [InlineData("375 1 4,360 1 1,360 1 2,360 1 3", "375 2", 0, null)]
    [InlineData("375 1 3,360 1 1,360 1 2", "375 2", 3, null)]
    public void The_equip_button_finds_a_slot_or_explains_why_there_is_none(string equippedRunes, string selectedRune, int slot, string? tip)
    {
        Open(44, equippedRunes);
        var rune = ParseRune(selectedRune);
        Profile.AddRuneNum(rune.runeId, rune.level, 1);
        var runesBefore = DescribeRunes();
        Page.RefreshPanel();
        FindStack(rune).OnClickToShowDetail();
        Assert.Equal(slot > 0, Page.detail.equipBtn.Get<Image>()!.sprite?.Name == "button_gold");

        Page.detail.OnClickEquipBtn();

        Assert.Equal(slot, Enumerable.Range(1, 18).FirstOrDefault(HoldsRune));
        Assert.Equal(tip == null ? [] : [tip], world.Tips);
        Assert.Equal(runesBefore, DescribeRunes());

        bool HoldsRune(int slotIndex) => Profile.GetEquipedRuneByRunePos(slotIndex) is { } equipped
            && equipped.runeId == rune.runeId && equipped.level == rune.level;
    }

    [Fact]
    public void The_rune_page_opens_with_the_best_rune_ready_to_equip()
    {
        Profile.AddRuneNum(KeenEye, 1, 1);
        Open(20, "");

        Assert.Equal("button_gold", Page.detail.equipBtn.Get<Image>()!.sprite?.Name);
    }

    [Theory]
    [InlineData("", "375 1")]
    [InlineData("369 1 1", "369 1")]
    public void Space_fills_an_empty_slot_but_doesnt_exchange_the_rune_in_it(string equippedRunes, string expectedRune)
    {
        Profile.AddRuneNum(Flame, 1, 1);
        Open(20, equippedRunes);
        world.Run(40);
        world.Tap(Key.Space);
        world.Run(2);

        var equipped = Profile.GetEquipedRuneByRunePos(1)!;
        Assert.Equal(expectedRune, $"{equipped.runeId} {equipped.level}");
    }

    [Fact]
    public void An_equipped_rune_shows_its_details_even_without_unused_runes()
    {
        Open(20, "360 1 1");
        Assert.True(Page.obj_empty.ActiveSelf);

        Page.runeSlots[0].OnClickToShowDetail();
        Assert.Equal((true, false), (Page.detail.unistallBtn.ActiveInTree, Page.obj_empty.ActiveSelf));
        Page.detail.OnClickUnistallBtn();

        Assert.Empty(EquippedRunes());
    }

    [Fact]
    public void The_way_to_new_runes_asks_before_it_ends_a_battle()
    {
        Open(20, "");
        Profile.isGaming = true;
        world.Screens.OpenPanel<RevivePanel>(open: false);

        Page.OnClickToGetRunes();

        Assert.Equal((true, false), (world.IsOpen("PushPanel"), world.IsOpen("SelectGameModePanel")));
    }

    [Fact]
    public void Automatic_equipping_uses_the_best_runes_and_can_be_undone()
    {
        Open(32, "375 1 4");
        foreach (var (rune, level) in ((int, int)[])[(Flame, 2), (KeenEye, 1), (Vigour, 4)]) Profile.AddRuneNum(rune, level, 1);
        Page.OnClickOneKeyEquip();
        // The third slot opens at level 44, and a second flame rune isn't allowed.
        Assert.Equal(["369 1 1", "360 4 2", "375 1 4"], EquippedRunes());
        Page.OnClickOneKeyEquip();
        Assert.Equal("符文槽已满", Assert.Single(world.Tips));

        Page.OnClickOneKeyUninstall();
        Assert.Equal(["375 1 4"], EquippedRunes());
        Page.OnClickOneKeyUninstall();
        Assert.Contains("无可卸载符文", world.Tips);
        Assert.Equal((1, 1), (Profile.GetRuneNum(KeenEye, 1), Profile.GetRuneNum(Vigour, 4)));
    }

    [Fact]
    public void Three_equal_runes_can_be_combined_repeatedly()
    {
        Open(20, "");
        Profile.AddRuneNum(Strength, 2, 7);
        Page.RefreshPanel();
        FindStack(new Rune(Strength, 2, -1)).OnClickToShowDetail();
        Page.detail.OnClickSynBtn();
        var combineDialog = Page.detail.compoundPanel;
        Assert.Equal("3个2级力量符文合成1个3级力量符文", combineDialog.txt_Describ.text);
        DevicesPanelNew.Instance!.OnClose();
        Assert.Equal((true, false), (world.IsOpen("DevicesPanelNew"), combineDialog.Object.ActiveSelf));
        Page.detail.OnClickSynBtn();

        combineDialog.OnClickCompose();
        Assert.Equal("×4", combineDialog.curRuneNum.text);
        Assert.Equal("可合成1个", combineDialog.txt_ComposeNum.text);
        Assert.Equal(4, Profile.GetRuneNum(Strength, 2));
        Assert.Equal(1, Profile.GetRuneNum(Strength, 3));
        combineDialog.OnClickAllCompose();
        combineDialog.OnClickAllCompose();
        Assert.Equal(1, Profile.GetRuneNum(Strength, 2));
        Assert.Equal(2, Profile.GetRuneNum(Strength, 3));
        Assert.False(combineDialog.Object.ActiveSelf);
        combineDialog.OnClickCompose();
        Assert.Contains("符文数量不足", world.Tips);
    }

    [Fact]
    public void The_rune_wheel_keeps_turning_after_a_swipe_and_snaps_into_place()
    {
        Open(20, "");
        var wheel = FindWheel();
        SwipeWheel(200);
        Assert.True(wheel.Occlusion.ActiveSelf);
        world.RunUntil(() => !wheel.isPress);
        world.Run(3);
        Assert.Equal(0, MathF.IEEERemainder(wheel.Angle, 30), 2);
        Assert.Equal((int)MathF.Round((360 - wheel.Angle) / 30) % 6, Page.curSelectEquipIndex);
        Assert.NotEqual(0, Page.curSelectEquipIndex);
        Assert.Equal(Page.GetRuneItemName(Page.curSelectEquipIndex), Page.txt_name.text);
        Assert.False(wheel.Occlusion.ActiveSelf);
    }

    [Fact]
    public void The_buttons_of_the_rune_wheel_turn_it_to_the_chosen_place()
    {
        Open(20, "");
        var wheel = FindWheel();
        for (var expected = 1; expected <= 6; expected++)
        {
            wheel.ClickNext();
            wheel.ClickNext();
            Assert.Equal(expected % 6, Page.curSelectEquipIndex);
            world.Run(32);
        }
        wheel.ClickLast();
        world.Run(32);
        Assert.Equal((5, 210), (Page.curSelectEquipIndex, (int)MathF.Round(wheel.Angle)));

        world.Click(Page.runeItems[2].Transform);
        Assert.Equal((2, 0), (Page.curSelectEquipIndex, (int)MathF.Round(wheel.Angle + 60) % 180));
    }

    /// <summary>After a tap, the wheel still waits for the next touch, which may be meant for something else.</summary>
    [Fact]
    public void Dragging_a_rune_does_not_turn_the_wheel()
    {
        Open(20, "");
        Profile.AddRuneNum(Vigour, 1, 1);
        Page.RefreshPanel();
        var wheel = FindWheel();
        var edgePoint = (Page.runeItems[0].Transform.Position + Page.runeItems[1].Transform.Position) / 2 - new Vector3(1, 0, 0);
        SwipeWheel(0, edgePoint);
        Assert.True(wheel.isPress);

        world.Drag(FindStack(new Rune(Vigour, 1, -1)).Transform, Page.runeSlots[0].Transform);
        Assert.Equal(0f, wheel.Angle);
        Assert.Equal(Vigour, Profile.GetEquipedRuneByRunePos(1)?.runeId);
    }

    private void Open(int level, string equippedRunes)
    {
        UDataSupport.Instance.UpgradeItemLevel(PlayerLevel, level);
        world.Screens.HidePanel<MainPanel>();
        foreach (var rune in equippedRunes.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(ParseRune))
        {
            Profile.AddRuneNum(rune.runeId, rune.level, 1);
            Profile.SetRuneEquiped(0, rune.runeId, rune.level, rune.runeSlot, false);
        }
        DevicesPanelNew.RuneShow(null);
        world.Run(15);
    }

    private static RuneSlideControll FindWheel() => World.First<RuneSlideControll>()!;

    private static Rune ParseRune(string text)
    {
        int[] numbers = [.. text.Split(' ').Select(int.Parse), -1];
        return new Rune(numbers[0], numbers[1], numbers[2]);
    }

    private static RuneStoreItem FindStack(Rune rune)
        => Page.runeStoreItemLst.Find(item => item.Object.ActiveSelf && (item.rune!.runeId, item.rune.level) == (rune.runeId, rune.level))!;

    private string[] EquippedRunes() => [.. Enumerable.Range(1, 18).Select(Profile.GetEquipedRuneByRunePos)
        .OfType<Rune>().Select(rune => $"{rune.runeId} {rune.level} {rune.runeSlot}")];

    /// <summary>All runes, equipped or not: no action may create or lose any.</summary>
    private string DescribeRunes()
    {
        var types = Enumerable.Range(360, 26).SelectMany(id => Enumerable.Range(1, 10).Select(level => (id, level)));
        return string.Join(',', types.Select(type => (type, Count: CountOf(type.id, type.level))).Where(stack => stack.Count > 0));

        int CountOf(int id, int level) => Profile.GetRuneNum(id, level) + EquippedRunes().Count(rune => rune.StartsWith($"{id} {level} "));
    }

    /// <summary>Swipes the wheel upward within a fifth of a second.</summary>
    private void SwipeWheel(float pixels, Vector3? position = null)
    {
        UISystem.PrepareFrame();
        var from = UISystem.WorldToScreen(position ?? Page.runeItems[0].Transform.Position);
        world.MoveMouse(from);
        world.Run();
        Input.FeedButton(0, true);
        for (var step = 1; step <= 6; step++)
        {
            world.MoveMouse(from + new Vector2(0, pixels * step / 6));
            world.Run();
        }
        Input.FeedButton(0, false);
        world.Run();
    }
}
