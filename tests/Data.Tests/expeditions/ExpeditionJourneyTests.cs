namespace Game.Tests;

using static ExpeditionCardCondition;
using static ExpeditionCardStarCondition;

public sealed class ExpeditionJourneyTests
{
    private const int SlotCount = 4;
    private const int NormalItem = 200, BoxItem = 8, FailureItem = 2;

    private sealed class Listener : Component;

    private static int FindCard(int stars, CardAndSlotAttr element, int index = 0)
        => DataManager.Instance.GetCardFitCondition((CardStar)stars, element, false, false)[index];

    private static ExpeditionRewards Reward(int item, int minCount, int maxCount, float rate = 1)
        => new() { rateRewards = [new ExpeditionReward { itemId = item, minNum = minCount, maxNum = maxCount, rate = rate }] };

    private static ExpeditionArea[] NewAreas(int score, ExpeditionBoxAttr boxAttributes, params ExpeditionRewards[] rewards)
        => [.. Enumerable.Range(0, 5).Select(_ => new ExpeditionArea
        {
            expeditionAttrs = [.. Enumerable.Range(0, 3).Select(_ => new ExpeditionAttr
            {
                expeditionTime = 4, expeditionScore = score, rewards = rewards, box = [new ExpeditionBox { boxRate = 1, boxAttr = boxAttributes }],
            })],
        })];

    private static PlayerWorld NewWorld(ExpeditionBoxAttr boxAttributes, int score = 500, params ExpeditionRewards[] rewards)
    {
        var world = new PlayerWorld(0.5f);
        world.Profile.dir_cardsGroupByAttr = world.Profile.GetCardGroupByCardAndSlotAttr();
        world.Profile.expeditionArea = NewAreas(score, boxAttributes, rewards);
        // The first access starts the day, which draws new expeditions.
        _ = world.Profile.expeditionData;
        world.Profile.expeditionData = [new(0, false, default, 0), new(1, false, default, 0), new(3, false, default, 0)];
        return world;
    }

    public static TheoryData<ExpeditionCardStarCondition[], ExpeditionCardCondition[], string, string, string> Crews() => new()
    {
        // The box's requirements; the stars and elements of the available cards; the chosen cards by slot; the notice.
        { [], [], "2火 5光 3水 4风 1土", "5光 4风 3水 2火", "" },
        { [四星及以上卡牌, 三星及以上卡牌], [], "2火 5光 3水 4风", "5光 4风 3水 2火", "" },
        { [五星及以上卡牌], [], "4风 3水", "", "条件卡牌不足" },
        { [], [光], "4风 3水", "", "没有限定卡" },
        { [三星及以上卡牌], [火], "4风 2火 1火 3水", "4风 2火 3水 1火", "" },
        { [], [光, 光, 光, 光, 光], "5光 4光 3光 2光 1光", "5光 4光 3光 2光", "空槽不足" },
        { [], [火, 水], "3水 3火 1土", "3火 3水 1土", "" },
    };

    [Theory]
    [InlineData(0.57f, "60%")]
    [InlineData(0.25f, "20%")]
    [InlineData(0.75f, "80%")]
    [InlineData(2, "200%")]
    public void The_yield_of_an_expedition_is_shown_in_steps_of_ten_percent(float chance, string text)
        => Assert.Equal(text, ExpeditionLoot.Percent(chance));

    [Theory]
    [MemberData(nameof(Crews))]
    public void Automatic_selection_takes_the_cards_that_the_box_requires_and_then_the_strongest(
        ExpeditionCardStarCondition[] stars, ExpeditionCardCondition[] elements, string ownedCards, string expected, string expectedTips)
    {
        using var world = NewWorld(new ExpeditionBoxAttr { cardStarCondition = stars, cardCondition = elements });
        foreach (var card in ownedCards.Split(' ')) world.Store.AddItemCount(FindCard(card[0] - '0', Enum.Parse<CardAndSlotAttr>(card[1..])), 1);
        List<string> tips = [];

        world.Profile.FillExpedition(0, SlotCount, tips.Add);

        var cards = world.Profile.GetCardLstForExpedition(0).OrderBy(card => card.cardPos);
        Assert.Equal(expected,
            string.Join(' ', cards.Select(card => $"{card.star}{(CardAndSlotAttr)UDataManager.GetValueById<UDataItem>(card.cardId)!.cardType}")));
        Assert.Equal(expectedTips, string.Join(' ', tips));
        Assert.Equal(expectedTips == "", world.Profile.StartExpedition(0));
    }

    [Fact]
    public void Equipped_cards_can_join_an_expedition_but_only_one()
    {
        using var world = NewWorld(new ExpeditionBoxAttr());
        var cardId = FindCard(4, CardAndSlotAttr.光);
        world.Store.AddItemCount(cardId, 1);
        world.Profile.SetCardEquiped((int)world.Profile.CurPlayerId, cardId,
            world.Profile.GetAllCardByAllRole(CardAndSlotAttr.全, true, 5, true, false, true)[0].index, 0, true);

        for (var entrance = 0; entrance < 3; entrance++) world.Profile.FillExpedition(entrance, SlotCount, _ => { });
        Assert.Equal([1, 0, 0], Enumerable.Range(0, 3).Select(entrance => world.Profile.GetCardLstForExpedition(entrance).Count));
    }

    [Theory]
    [InlineData(50, 15, 3, 0)]
    [InlineData(115, 10, 3, 0)]
    [InlineData(383, 3, 3, 0)]
    [InlineData(400, 0, 0, 2)]
    [InlineData(5000, 0, 0, 1)]
    public void An_expedition_pays_once_by_the_strength_of_its_cards(int score, int normalCount, int boxCount, int failureCount)
    {
        using var world = NewWorld(new ExpeditionBoxAttr { boxRewards = [Reward(BoxItem, 3, 5)] }, score,
            Reward(NormalItem, 10, 15), Reward(NormalItem, 1, 1, rate: 0.4f));
        var (profile, store) = (world.Profile, world.Store);
        var cardId = FindCard(3, CardAndSlotAttr.光);
        store.AddItemCount(cardId, 1);
        profile.FillExpedition(0, SlotCount, _ => { });
        var failureAreas = NewAreas(1, new ExpeditionBoxAttr(), Reward(FailureItem, 10, 10));
        Assert.Null(profile.FinishExpedition(0, failureAreas, 6));
        Assert.True(profile.StartExpedition(0));
        int[] before = [.. new[] { NormalItem, BoxItem, FailureItem }.Select(store.GetItemCount)];

        // A listener fails on the first reward.
        world.Add<Listener>().Listen(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, () => throw new InvalidOperationException());
        for (var i = 0; i < 2; i++) profile.FinishExpedition(0, failureAreas, 6);
        world.World.Errors.Clear();

        Assert.Equal([normalCount, boxCount, failureCount],
            new[] { NormalItem, BoxItem, FailureItem }.Select((item, i) => store.GetItemCount(item) - before[i]));
        Assert.False(profile.expeditionData[0]!.isExpediting);
        Assert.False(profile.IsCardOnExpedition(cardId, profile.GetAllCardByAllRole(CardAndSlotAttr.全, true, 5, true, false, true)[0].index));
    }

    [Theory]
    [InlineData(火, 5)]
    [InlineData(水, 4)]
    public void A_slot_accepts_only_cards_of_its_element(ExpeditionCardCondition condition, int element)
    {
        using var world = NewWorld(new ExpeditionBoxAttr());
        Assert.True(ExpeditionRequirements.MeetsCondition(FindCard(3, (CardAndSlotAttr)element), condition));
        Assert.False(ExpeditionRequirements.MeetsCondition(FindCard(3, (CardAndSlotAttr)(9 - element)), condition));
    }

    [Fact]
    public void The_first_expedition_completes_its_tutorial_and_counts_for_the_mission()
    {
        using var world = NewWorld(new ExpeditionBoxAttr());
        world.Store.AddItemCount(FindCard(3, CardAndSlotAttr.光), 1);
        Assert.False(world.Profile.StartExpedition(0));
        Assert.Equal(FirstExpedition.NotStarted, world.Profile.guideExpedition);
        world.Profile.FillExpedition(0, SlotCount, _ => { });
        Assert.True(world.Profile.StartExpedition(0));
        Assert.Equal(FirstExpedition.Started, world.Profile.guideExpedition);
    }
}
