namespace Game.Tests;

public sealed class DeckTests
{
    // Of fire: one star, three and four.
    private const int Small = 100, Big = 130, Bigger = 160;

    private static UDataSupport Store => UDataSupport.Instance;
    private static CardGroupInfo Deck => LevelPreparePanel.Instance!.cardInfo;
    private static int[] Worn => [.. Deck.cardSlotLst.Select(slot => slot.cardItem.Object.ActiveSelf ? slot.cardItem.cardId : 0)];

    /// <summary>The first slot takes any element.</summary>
    private static void Open(ScreensWorld world, int level, params int[] cards)
    {
        Store.UpgradeItemLevel((int)ItemIdEnum.角色等级, level);
        foreach (var item in (int[])[501, .. cards]) Store.AddItemCount(item, 1);
        world.Profile.savePassChapterI = 0;
        SelectLevelPanel.Show();
        SelectLevelPanel.Instance!.OnClickToStartGame();
        LevelPreparePanel.Instance!.OnClickToShowCard();
    }

    [Fact]
    public void The_best_cards_that_fit_go_into_the_open_slots_and_better_ones_take_their_place()
    {
        using var world = new ScreensWorld();
        Open(world, 1, Small, Small, Big);
        Deck.OnClickToOneKeyEquip();
        Assert.Equal(Big, Worn[0]);
        Assert.All(Worn[1..], card => Assert.Equal(0, card));

        Store.AddItemCount(Bigger, 1);
        Deck.OnClickToOneKeyEquip();
        Assert.Equal(Bigger, Worn[0]);
        // Equal ones share a row.
        Assert.Equal([Big, Small, Bigger], Deck.cardItemLst.Where(row => row.Object.ActiveSelf).Select(row => row.cardId));
    }

    [Fact]
    public void A_tap_puts_a_card_in_and_takes_it_out()
    {
        using var world = new ScreensWorld();
        Open(world, 1, Big, Small);

        Deck.cardItemLst[0].OnClickCard();
        Assert.Equal(Big, Worn[0]);
        Deck.cardItemLst[0].OnClickCard();
        Assert.Equal("卡槽未解锁", Assert.Single(world.Tips));
        Deck.cardSlotLst[0].cardItem.OnClickCard();
        Assert.All(Worn, card => Assert.Equal(0, card));
    }

    [Fact]
    public void Another_heros_card_is_taken_only_after_a_yes()
    {
        using var world = new ScreensWorld();
        Open(world, 1, 502, Big);
        world.Profile.SetCardEquiped(502, Big, Deck.cardItemLst[0].index[0], 0, true);

        Deck.cardItemLst[0].OnClickCard();
        Assert.NotNull(world.Profile.GetEquipedCardByCardPos(502, 0));
        PushPanel.Instance!.normalTips.OnClickToConfirm();
        Assert.Null(world.Profile.GetEquipedCardByCardPos(502, 0));
        Assert.False(Deck.cardItemLst[0].obj_haveEquiped!.ActiveSelf);
    }
}
