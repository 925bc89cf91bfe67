using static Game.Tests.GrowingHero;

namespace Game.Tests;

public sealed class SkillTests
{
    [Fact]
    public void Upgrade_all_starts_with_the_lowest_skill()
    {
        using var hero = new GrowingHero();
        Store.UpgradeItemLevel(Rank, 4);
        Store.UpgradeItemLevel(PlayerLevel, 30);
        foreach (var (skill, level) in Skills.Zip([3, 2, 2, 5, 5, 5])) Store.UpgradeItemLevel(skill, level);
        hero.World.Profile.SaveSkillPoint(Hero, 4);
        hero.Show(isSkill: true);

        Screen.OnclickOneKey();

        Assert.Equal([4, 4, 3, 5, 5, 5], Skills.Select(Store.GetItemLevel));
        Assert.Equal(0, hero.World.Profile.GetSkillPoint(Hero));
        Screen.OnclickOneKey();
        Assert.Contains("技能点不足", hero.World.Tips);
    }

    [Fact]
    public void Upgrade_all_stops_at_the_highest_level_of_the_rank()
    {
        using var hero = new GrowingHero();
        Store.UpgradeItemLevel(Rank, 2);
        Store.UpgradeItemLevel(PlayerLevel, 60);
        hero.World.Profile.SaveSkillPoint(Hero, 1000);
        hero.Show(isSkill: true);
        Screen.OnclickOneKey();
        Assert.Equal(15, Skills.Max(Store.GetItemLevel));
    }

    [Theory]
    [InlineData(17, 10, 15, "等级不足")]
    [InlineData(60, 15, 15, "人物下一阶级解锁")]
    [InlineData(60, 10, 0, "技能点不足")]
    public void Upgrade_all_explains_why_no_skill_can_be_upgraded(int playerLevel, int level, int points, string tip)
    {
        using var hero = new GrowingHero();
        Store.UpgradeItemLevel(Rank, 2);
        Store.UpgradeItemLevel(PlayerLevel, playerLevel);
        foreach (var skill in Skills.Take(3)) Store.UpgradeItemLevel(skill, level);
        hero.World.Profile.SaveSkillPoint(Hero, points);
        hero.Show(isSkill: true);

        Screen.OnclickOneKey();
        Assert.Equal(tip, hero.World.Tips[^1]);

        Screen.skillItems[0].OnClickToShowDetailInfo();
        var button = Screen.skillDetailInfo.obj_btn;
        Assert.False(button.ActiveSelf && button.Get<Image>()!.sprite?.Name == "button_gold");
    }

    [Fact]
    public void Essence_replaces_missing_skill_points_and_is_refunded_by_a_reset()
    {
        using var hero = new GrowingHero();
        Store.UpgradeItemLevel(Rank, 2);
        Store.UpgradeItemLevel(PlayerLevel, 20);
        hero.World.Profile.SaveSkillPoint(Hero, 1);
        Store.AddItemCount(Essence, 5);
        Store.UpgradeItemLevel(Skills[0], 10);
        hero.Show(isSkill: true);

        Screen.skillItems[0].OnClickToUpLv();
        Assert.Equal(10, Store.GetItemLevel(Skills[0]));
        PushPanel.Instance!.normalTips.OnClickToConfirm();
        Assert.Equal(11, Store.GetItemLevel(Skills[0]));
        Assert.Equal(4, Store.GetItemCount(Essence));
        Assert.Equal(0, hero.World.Profile.GetSkillPoint(Hero));

        Store.AddDiamond(100);
        Screen.OnClickToWashPoint();
        PushPanel.Instance!.normalTips.OnClickToConfirm();
        Assert.Equal(1, Store.GetItemLevel(Skills[0]));
        Assert.Equal(5, Store.GetItemCount(Essence));
        Assert.Equal(48, hero.World.Profile.GetSkillPoint(Hero));
        Assert.Empty(hero.World.Errors);
    }

    /// <summary>Rank 2 ends at level 15; the button is then replaced by the benefits of the next rank.</summary>
    [Theory]
    [InlineData(2, 14, true, false)]
    [InlineData(2, 15, false, true)]
    [InlineData(5, 29, true, false)]
    [InlineData(5, 30, false, false)]
    public void A_skill_can_be_upgraded_as_far_as_the_rank_allows(int rank, int level, bool canUpgrade, bool waitsForRank)
    {
        using var hero = new GrowingHero();
        Store.UpgradeItemLevel(Rank, rank);
        Store.UpgradeItemLevel(Skills[0], level);
        hero.Show(isSkill: true);

        Screen.skillItems[0].OnClickToShowDetailInfo();

        var detail = Screen.skillDetailInfo;
        Assert.Equal((canUpgrade, waitsForRank), (detail.obj_btn.ActiveSelf, detail.obj_nextBtn.ActiveSelf));
        Assert.Equal(canUpgrade, Screen.skillItems[0].upLvBtn.ActiveSelf);
        Assert.Equal(waitsForRank, Screen.skillItems[0].txt_limitUpLv.Object.ActiveSelf);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_locked_skill_can_only_be_viewed(bool isOwned)
    {
        using var hero = new GrowingHero(isOwned);
        hero.Show(isSkill: true);

        Array.FindLast(Screen.skillItems, skill => skill.skillLock.ActiveSelf)!.OnClickToShowDetailInfo();

        Assert.Equal((true, false), (Screen.skillDetailInfo.Object.ActiveSelf, Screen.skillDetailInfo.obj_btn.ActiveSelf));
    }

    [Fact]
    public void Tapping_skills_with_full_slots_replaces_them_in_turn()
    {
        using var hero = new GrowingHero();
        Store.UpgradeItemLevel(Rank, 3);
        SkillPanel.Show(null);
        var screen = SkillPanel.Instance!;
        Assert.Equal(Skills[..3], EquippedSkills());

        screen.skillItems[3].OnClickToUseSkill();
        Assert.Equal([Skills[3], Skills[1], Skills[2]], EquippedSkills());
        screen.skillItems[0].OnClickToUseSkill();
        Assert.Equal([Skills[3], Skills[0], Skills[2]], EquippedSkills());

        screen.skillSlotItems[0].OnClickToUnusedSkill();
        screen.skillSlotItems[2].OnClickToUnusedSkill();
        Assert.Equal([-1, Skills[0], Skills[2]], EquippedSkills());
        Assert.Equal("不可卸载", Assert.Single(hero.World.Tips));
        // The beam has its own slot.
        Store.UpgradeItemLevel(Rank, 4);
        screen.RefreshPanel();
        var before = EquippedSkills();
        screen.skillItems[5].OnClickToUseSkill();
        Assert.Equal(before, EquippedSkills());
        Assert.Empty(hero.World.Errors);

        int[] EquippedSkills() => [.. screen.skillSlotItems.Select(slot => slot.skillId)];
    }

    [Fact]
    public void An_equipped_skill_leaves_its_old_slot_and_a_locked_one_cannot_be_equipped()
    {
        using var hero = new GrowingHero();
        SkillPanel.Show(null);
        var screen = SkillPanel.Instance!;
        Assert.Equal([false, false, true], screen.skillSlotItems.Select(slot => slot.suo.ActiveSelf));
        Store.UpgradeItemLevel(Rank, 2);
        screen.RefreshPanel();

        screen.skillItems[3].OnClickToUseSkill();
        Assert.Equal(Skills[..3], EquippedSkills());
        screen.skillSlotItems[1].OnClickToUnusedSkill();
        screen.skillItems[0].OnClickToUseSkill();
        Assert.Equal([-1, Skills[0], Skills[2]], EquippedSkills());

        int[] EquippedSkills() => [.. screen.skillSlotItems.Select(slot => slot.skillId)];
    }

    [Fact]
    public void A_skill_can_be_dragged_only_into_a_slot()
    {
        using var hero = new GrowingHero();
        Store.UpgradeItemLevel(Rank, 3);
        SkillPanel.Show(null);
        hero.World.Run(30);
        var screen = SkillPanel.Instance!;
        var (skill, slot) = (screen.skillItems[3], screen.skillSlotItems[1]);
        var before = slot.skillId;

        hero.World.Drag(skill.skillIcon.Transform, null);
        Assert.Equal(before, slot.skillId);
        Assert.True(skill.setParentForDragItem!.isDraging);
        hero.World.Run(30);
        hero.World.Drag(skill.skillIcon.Transform, slot.Transform);

        Assert.Equal(skill.skillId, slot.skillId);
        Assert.False(skill.setParentForDragItem.isDraging);
        Assert.Empty(hero.World.Errors);
    }

    [Fact]
    public void Skills_can_also_be_upgraded_on_the_slot_screen()
    {
        using var hero = new GrowingHero();
        Store.UpgradeItemLevel(PlayerLevel, 10);
        SkillPanel.Show(null);
        var screen = SkillPanel.Instance!;
        screen.skillItems[0].OnClickToShowDetailInfo();

        screen.skillDetailInfo.OnClikUpSkill();

        Assert.Equal(2, Store.GetItemLevel(Skills[0]));
        Assert.Equal("等级:2/10", screen.skillItems[0].skillLv.text);
    }

    [Fact]
    public void Details_of_a_skill_follow_an_upgrade_in_the_list_and_close_when_another_hero_is_shown()
    {
        using var hero = new GrowingHero();
        Store.UpgradeItemLevel(PlayerLevel, 10);
        hero.Show(true);
        Screen.skillItems[0].OnClickToShowDetailInfo();
        Screen.skillItems[0].OnClickToUpLv();
        Assert.True(Screen.skillDetailInfo.Object.ActiveSelf);
        Assert.Equal("等级:2", Screen.skillDetailInfo.skillLevel.text);
        Assert.Equal(SkillWords.Figures(Skills[0], 2, true), Screen.skillDetailInfo.nowSkillDamage.text);
        Screen.OnClickNext();
        Assert.False(Screen.skillDetailInfo.Object.ActiveSelf);
    }

    [Fact]
    public void Displayed_values_are_truncated_to_whole_numbers()
    {
        using var hero = new GrowingHero();
        var row = ConfigData.Instance.skillDamageConfigData[Skills[0]][1];
        row.damagePointAmount = "0.5,1;0.25,2";
        row.damageConstAmount = 100;
        row.damageMultiple = 2;

        Assert.Equal("150%+200", SkillWords.Figures(Skills[0], 1, true));
        Assert.Equal("造成总伤害：150%攻击力+200", SkillWords.Effect(Skills[0], 1, true));
    }

    [Fact]
    public void Lasting_bonuses_name_each_attribute()
    {
        using var hero = new GrowingHero();
        ConfigData.Instance.skillDamageConfigData[Skills[4]][1].derectAttrAdd = "攻击力_0.5_20,生命值_0.25_0";

        Assert.Equal("攻击力增加:50%+20\n生命值增加:25%", SkillWords.Effect(Skills[4], 1, false));
        Assert.Equal("50%+20 / 25%", SkillWords.Figures(Skills[4], 1, false));
    }

    [Fact]
    public void Holding_a_book_keeps_selecting_more_until_none_are_left()
    {
        using var hero = new GrowingHero();
        Store.AddItemCount(7, 3 - Store.GetItemCount(7));
        hero.Show();
        var button = new SceneObject("book", null, isRect: true);
        var book = button.Add<ExpBook>();
        book.expBook = 7;
        book.btn = button;
        book.expNumPerOne = 50;
        (book.haveNum, book.selectNum) = (button.Add<Text>(), new SceneObject("chosen", button.Transform, isRect: true).Add<Text>());
        book.Init();
        var before = Screen.expNum;
        Input.FeedButton(0, true);
        hero.World.Run();
        UISystem.Selected = button;
        hero.World.Run(6);
        Assert.InRange(book.useCount, 1, 2);
        hero.World.Run(20);

        Assert.Equal("/3", book.haveNum.text);
        Assert.Equal("3", book.selectNum.text);
        Assert.Equal(150, Screen.expNum - before);
    }
}
