namespace Game.Tests;

public sealed class CardJourneyTests
{
    private const int Card = 130;

    /// <summary>An entrance for two cards, with its list and slots.</summary>
    private sealed class Entrance : Component, IExpeditionEntrance
    {
        public int entranceIndex => 1;
        public int SlotCount => 2;
    }

    [Fact]
    public void Cards_can_be_sent_to_free_expedition_slots_and_recalled()
    {
        using var world = new ScreensWorld();
        UDataSupport.Instance.AddItemCount(Card, 3);
        var entrance = new SceneObject("entrance", World.Find("_NormalRoot")!.Transform, isRect: true);
        entrance.Add<Entrance>();
        var template = Content.Template("Widgets/CardTile")!.Copy(entrance.Transform).Get<CardItem>()!;
        var slot = Content.Template("Widgets/CardSlot")!.Copy(entrance.Transform).Get<CardSlot>()!;
        slot.isForExpedition = true;
        List<CardItem> rows = [];
        RefreshRows();
        Assert.Equal("x3", Assert.Single(rows).cardNumText!.text);

        rows[0].OnClickEquip();
        rows[0].OnClickEquip();
        Assert.Single(rows[0].index);
        Assert.Equal("", rows[0].cardNumText!.text);
        rows[0].OnClickEquip();
        Assert.Equal("卡槽已满", Assert.Single(world.Tips));
        slot.RefreshCardSlot();
        Assert.True(slot.cardItem.Object.ActiveSelf);
        Assert.Equal(Card, slot.cardItem.cardId);
        RefreshRows();
        Assert.Single(rows[0].index);

        slot.cardItem.OnClickUnEquip();
        slot.RefreshCardSlot();
        Assert.False(slot.cardItem.Object.ActiveSelf);
        // The last card leaves an empty row behind, which is hidden.
        rows[0].OnClickEquip();
        Assert.False(rows[0].Object.ActiveSelf);
        Assert.Empty(world.Errors);

        void RefreshRows() => CardSlotManager.Instance!.RefreshCardStore(
            rows, template, entrance.Transform, CardAndSlotAttr.全, 1, false, false, false, true, 5);
    }
}
