namespace Game.Tests;

public sealed class CardSlotTests
{
    // Fire cards with one and three stars.
    private const int OneStarCard = 100;
    private const int ThreeStarCard = 130;

    private static CardSlotManager Slots => CardSlotManager.Instance!;
    private static UDataSupport Store => UDataSupport.Instance;

    [Theory]
    [InlineData(new[] { 3, 1 }, new[] { OneStarCard, ThreeStarCard }, true)]
    [InlineData(new[] { 1, 3 }, new[] { ThreeStarCard, OneStarCard }, false)]
    [InlineData(new[] { 1, 1, 1 }, new[] { ThreeStarCard, OneStarCard }, false)]
    public void A_link_takes_the_first_card_that_fits_each_of_its_conditions(int[] stars, int[] deck, bool isComplete)
    {
        using var world = new ScreensWorld();
        var requirement = new NomalLink { ListNeedType = [CardAndSlotAttr.火, CardAndSlotAttr.光] };
        requirement.linkCardNomals.AddRange(stars.Select(star => new CardCondition { type = CardAndSlotAttr.火, starts = star }));
        Slots.CardLinkInfos.Clear();
        Slots.CardLinkInfos.Add(new CardLinkInfo { cardRequires = { isSpecialCondition = true } });
        Slots.CardLinkInfos.Add(new CardLinkInfo { cardRequires = { nomalLink = requirement } });

        var completedLinks = Slots.IsFitCardLinkIndex([.. deck.Select((card, slot) => new Card(card, 0, slot))]);

        Assert.Equal(isComplete ? [1] : [], completedLinks);
        Assert.Equal(isComplete, Slots.curDic_LinkCard.ContainsKey(1));
    }

    [Fact]
    public void A_card_slot_unlocks_with_the_player_level_for_an_owned_hero()
    {
        using var world = new ScreensWorld();
        Store.UpgradeItemLevel(PlayerLevel, 5);

        Assert.Equal([0, 1], Slots.GetEmptyUnLockCardSlots(Reka, [0, 1, 2]));
        Assert.Empty(Slots.GetEmptyUnLockCardSlots(Luce, [0, 1, 2]));
        Assert.False(Slots.IsCanEquipCard(Reka));
        Store.AddItemCount(OneStarCard, 1);
        Assert.True(Slots.IsCanEquipCard(Reka));
        // Without a slot for any element, the fire card fits no open slot.
        Slots.GetCardSlotInfosByRoleId(Reka)[0].type = CardAndSlotAttr.水;
        Assert.False(Slots.IsCanEquipCard(Reka));
    }

    [Fact]
    public void Two_capsules_form_a_link_whose_level_depends_on_both()
    {
        using var world = new ScreensWorld();
        Slots.capsuleLinkInfo.Add(new CapsuleLinkInfo { linkId = 99, requireId = [1501, 1502, 1503] });

        Assert.Contains(99, Slots.IsFitCapsuleLink([new Capsule(1502, 0, 0), new Capsule(1501, 0, 1)]));
        Assert.DoesNotContain(99, Slots.IsFitCapsuleLink([new Capsule(1501, 0, 0)]));
        foreach (var capsule in (int[])[1501, 1502, 1503]) Store.UpgradeItemLevel(capsule, 3);
        Assert.Equal(4, Slots.GetCapsuleLinkeLevel(99));
    }

    [Fact]
    public void A_skill_unlocked_by_a_rank_is_equipped_in_a_free_slot()
    {
        using var world = new ScreensWorld();
        var firstSkill = world.Profile.GetSkillDamageId(Luce, 0);
        world.Profile.PlayerUnUsedSkill(Luce, firstSkill);

        Store.UpgradeItemLevel(570, 2);
        Assert.False(world.Profile.IsSkillUsed(Luce, firstSkill));
        Store.UpgradeItemLevel(571, 2);
        Assert.True(world.Profile.IsSkillUsed(Luce, firstSkill));
    }
}
