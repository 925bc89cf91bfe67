namespace Game.Tests;

public sealed class CardTests
{
    private const int HeroId = 501;

    [Fact]
    public void Every_copy_of_a_card_keeps_its_own_index()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        world.Store.AddItemCount(105, 2);
        Assert.Equal("105:0,1,;", SavedText("CardIndexDic"));
        Assert.Equal("105_0_-1,105_1_-1,", SavedText("unusedCard"));

        Assert.True(world.Store.UseCard(105, 1, -1));
        world.Store.AddItemCount(105, 1);
        Assert.Equal("105:0,1,;", SavedText("CardIndexDic"));

        Assert.True(world.Store.UseCard(105, 0, -1));
        world.Store.AddItemCount(105, 1);
        Assert.Equal("105:1,2,;", SavedText("CardIndexDic"));

        world.Store.AddItemCount(112, 1);
        Assert.True(world.Store.UseCard(105, 1, -1) && world.Store.UseCard(105, 2, -1));
        Assert.Equal([112], profile.GetCard());
        world.Store.AddItemCount(105, 1);
        Assert.Equal("105:0,;112:0,;", SavedText("CardIndexDic"));
        Assert.Equal([112, 105], profile.GetCard());
    }

    [Fact]
    public void A_new_card_does_not_inherit_the_data_of_a_deleted_one()
    {
        using var world = new PlayerWorld();
        world.Store.AddItemCount(105, 1);
        world.Store.UpgradeCardLevel(105, 0, 7);
        world.Store.SetCardExp(105, 0, 300);
        world.Profile.SetCardAttrPercent(105, 0, AttrEnum.力, 1.5f);
        world.Profile.SetCardBreakThrough(105, 0);
        Assert.Equal("1.5", SavedText("Card105_0力Percent"));

        world.Store.UseCard(105, 0, -1);
        world.Store.AddItemCount(105, 1);

        var card = Assert.Single(world.Profile.GetUnusedCard());
        Assert.Equal((1, 0), (card.level, card.cardExp));
        Assert.Equal(1, world.Profile.GetCardAttrPecent(105, 0, AttrEnum.力));
        Assert.False(world.Profile.IsCardBreakThrough(105, 0));
    }

    [Fact]
    public void Equipped_and_unused_cards_are_restored_after_a_restart()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        world.Store.AddItemCount(105, 2);
        world.Store.AddItemCount(112, 4);
        profile.SetCardEquiped(HeroId, 105, 0, 0, true);
        profile.SetCardEquiped(HeroId, 112, 3, 2, true);
        Assert.Equal("501:105_0_0,112_3_2,;", SavedText("equipedCard"));
        Assert.Equal([1, 3], profile.GetEmptyCardSlotIndex(HeroId, 4));
        Assert.Equal(HeroId, profile.GetRoleByEquipCard(112, 3));

        profile.SetCardUnEquiped(HeroId, 105, 0);
        Assert.Equal("501:112_3_2,;", SavedText("equipedCard"));
        Assert.EndsWith(",112_2_-1,105_0_-1,", SavedText("unusedCard"));

        profile.LoadEquipedCard();
        profile.LoadUnusedCard();
        Assert.True(profile.IsCardEquiped(112, 3, 0));
        Assert.Equal(5, profile.GetUnusedCard().Count);

        profile.SetAllCardUnEquiped(HeroId);
        Assert.Equal("", SavedText("equipedCard"));
        Assert.Equal(6, profile.GetUnusedCard().Count);
    }

    [Fact]
    public void A_hero_can_equip_at_most_eight_cards()
    {
        using var world = new PlayerWorld();
        world.Store.AddItemCount(105, 9);
        for (var i = 0; i < 9; i++) world.Profile.SetCardEquiped(HeroId, 105, i, i, true);

        Assert.Contains("no room", world.World.TakeError());
        Assert.Equal(8, world.Profile.GetEquipedCard()[HeroId].Count);
        Assert.Equal(8, Assert.Single(world.Profile.GetUnusedCard()).index);
    }

    [Fact]
    public void A_refined_card_changes_its_attributes_by_a_share_of_the_first_level()
    {
        using var world = new PlayerWorld();
        world.Profile.SetCardAttrPercent(105, 2, AttrEnum.力, 1.5f);
        var levelRow = new Card_Data { id = 105, str = 40, life = 2.5f, speed = 1 };
        var firstRow = new Card_Data { id = 105, str = 10, cri = 5 };

        var attributes = world.Profile.GetCardAttrLst(levelRow, 2, firstRow);

        Assert.Equal([(AttrEnum.体, 2.5f), (AttrEnum.力, 45f), (AttrEnum.速, 1f)], attributes.Select(attr => (attr.attrEnum, attr.value)));
        Assert.Equal($"<color=red>{ULanguageManager.GetString("体")}</color><color=blue>-2</color>",
            world.Profile.GetCardAttrString(attributes, "red", "blue", false)[0]);
    }

    [Fact]
    public void Card_lists_exclude_cards_on_expeditions_and_can_be_limited_by_stars()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        // 105 and 106 have one star, 162 has five.
        foreach (var id in new[] { 105, 106, 162 }) world.Store.AddItemCount(id, 2);
        world.Store.UpgradeCardLevel(105, 1, 5);
        profile.SetCardEquiped(HeroId, 106, 0, 0, true);
        profile.SetCardExpedition(1, 162, 0, 0);

        Assert.Equal(["162_1", "105_1", "106_1", "105_0"], CardNames(profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, true)));
        Assert.Equal(["106_1", "105_0", "105_1", "162_1"], CardNames(profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, false)));
        Assert.Equal(["105_1", "106_1", "105_0", "106_0"],
            CardNames(profile.GetAllCardByAllRole(CardAndSlotAttr.全, true, 2, true, false, false)));
        Assert.Equal(2, profile.GetCardNum(106));
        Assert.Equal(1, profile.GetCardNum(162));
        Assert.Equal([1, 0], profile.GetCardIndexDic(false)[106]);
    }

    /// <summary>Lists merge equal neighbours into one row, so the same card would otherwise fill several.</summary>
    [Fact]
    public void Copies_with_the_same_passive_are_listed_together()
    {
        using var world = new PlayerWorld();
        world.Store.AddItemCount(189, 4);
        foreach (var (index, passive) in new[] { 1, 0, 1, 0 }.Index()) UPlayerUtils.Save($"cardSkillIndex_189_{index}", passive);

        Assert.Equal(["189_1", "189_3", "189_0", "189_2"], CardNames(world.Profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, true)));
    }

    [Fact]
    public void Filtering_cards_does_not_change_their_groups()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        profile.dir_cardsGroupByAttr = profile.GetCardGroupByCardAndSlotAttr();
        var expectedGroup = profile.dir_cardsGroupByAttr[CardAndSlotAttr.光].ToArray();

        var pieces = profile.GetCardFitCondition(CardStar.三星, CardAndSlotAttr.光, true, false);

        Assert.NotEmpty(pieces);
        Assert.All(pieces, id => Assert.Equal(3, new CardPiece(id).star));
        Assert.Equal(expectedGroup, profile.dir_cardsGroupByAttr[CardAndSlotAttr.光]);
        Assert.All(profile.GetCardFitCondition(CardStar.五星, CardAndSlotAttr.全, false, true), id => Assert.True(profile.IsFlashCard(id)));
    }

    [Fact]
    public void Upgrade_materials_list_books_before_the_weakest_cards()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        world.Store.AddItemCount(9, 2);
        world.Store.AddItemCount(8, 1);
        world.Store.AddItemCount(7, 1);
        world.Store.AddItemCount(105, 2);
        world.Store.AddItemCount(162, 1);
        profile.upgradeCard = new Card(105, 0, -1);
        Assert.Equal(["7_0", "8_0", "9_1", "9_0", "105_1"], CardNames(profile.GetCardLstForUpgrade(CardAndSlotAttr.全, 2)));

        profile.AddCardForUpgrade(9, 1, 3);
        Assert.Equal(["7_0", "8_0", "9_0", "105_1"], CardNames(profile.GetCardLstForUpgrade(CardAndSlotAttr.全, 2)));
        Assert.Equal([0, 1, 2, 4], profile.GetEmptyCardSlotIndexForUpgrade());

        world.Store.AddItemCount(9, 5);
        Assert.Equal(["9_6", "9_5", "9_4", "9_3", "9_2", "9_0"], CardNames(profile.GetCardLstForUpgrade(CardAndSlotAttr.全, 2)).Take(6));
    }

    [Fact]
    public void Equipping_several_cards_at_once_plays_one_sound()
    {
        using var world = new PlayerWorld();
        Content.Template("Objects/Sound")!.Copy();
        world.Store.AddItemCount(105, 3);
        for (var i = 0; i < 3; i++) world.Profile.SetCardEquiped(HeroId, 105, i, i, true);
        Assert.DoesNotContain(Sounds.Voices, voice => voice.IsOneShot);

        world.World.Run(3);
        Assert.Single(Sounds.Voices, voice => voice.IsOneShot);
    }

    [Fact]
    public void Every_level_of_every_grade_has_its_price_in_experience()
    {
        using var world = new PlayerWorld();
        UPaymentConfigManager.Initialize();
        for (var star = 1; star <= 5; star++)
        {
            var levels = ConfigData.Instance.cardConfigData[world.Profile.GetCardIdsByStarNum(star)[0]].Keys.Max();
            var requiredExperience = Enumerable.Range(1, levels).Select(level => world.Profile.GetCardUsedExpForUpLv(star, level)).ToArray();
            Assert.Equal(0, requiredExperience[0]);
            Assert.Equal(requiredExperience.Distinct().Order(), requiredExperience);
        }
    }

    private static string SavedText(string key) => UPlayerUtils.GetString(key, "");
    private static string[] CardNames(IEnumerable<Card> cards) => cards.Select(card => $"{card.cardId}_{card.index}").ToArray();
}
