namespace Game.Tests;

using static ExpeditionCardCondition;
using static ExpeditionCardStarCondition;

public sealed class ExpeditionJourneyTests
{
    private const int Places = 4;
    private const int Found = 200, InBox = 8, Little = 2;

    private sealed class Listener : Component;

    private static int CardOf(int stars, CardAndSlotAttr element, int which = 0)
        => DataManager.Instance.GetCardFitCondition((CardStar)stars, element, false, false)[which];

    private static ExpeditionRewards Group(int item, int least, int most, float rate = 1)
        => new() { rateRewards = [new ExpeditionReward { itemId = item, minNum = least, maxNum = most, rate = rate }] };

    private static ExpeditionArea[] Areas(int score, ExpeditionBoxAttr box, params ExpeditionRewards[] rewards)
        => [.. Enumerable.Range(0, 5).Select(_ => new ExpeditionArea
        {
            expeditionAttrs = [.. Enumerable.Range(0, 3).Select(_ => new ExpeditionAttr
            {
                expeditionTime = 4, expeditionScore = score, rewards = rewards, box = [new ExpeditionBox { boxRate = 1, boxAttr = box }],
            })],
        })];

    private static PlayerWorld With(ExpeditionBoxAttr box, int score = 500, params ExpeditionRewards[] rewards)
    {
        var world = new PlayerWorld(0.5f);
        world.Profile.dir_cardsGroupByAttr = world.Profile.GetCardGroupByCardAndSlotAttr();
        world.Profile.expeditionArea = Areas(score, box, rewards);
        // The first access starts the day, which draws new expeditions.
        _ = world.Profile.expeditionData;
        world.Profile.expeditionData = [new(0, false, default, 0), new(1, false, default, 0), new(3, false, default, 0)];
        return world;
    }

    public static TheoryData<ExpeditionCardStarCondition[], ExpeditionCardCondition[], string, string, string> Crews() => new()
    {
        // The box's requirements; the stars and elements of the available cards; the chosen cards by place; the notice.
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
    public void The_yield_of_an_expedition_is_shown_in_steps_of_ten_percent(float chance, string shown)
        => Assert.Equal(shown, ExpeditionLoot.Percent(chance));

    [Theory]
    [MemberData(nameof(Crews))]
    public void Automatic_selection_takes_the_cards_that_the_box_requires_and_then_the_strongest(
        ExpeditionCardStarCondition[] stars, ExpeditionCardCondition[] kinds, string home, string sent, string told)
    {
        using var world = With(new ExpeditionBoxAttr { cardStarCondition = stars, cardCondition = kinds });
        foreach (var card in home.Split(' ')) world.Store.AddItemCount(CardOf(card[0] - '0', Enum.Parse<CardAndSlotAttr>(card[1..])), 1);
        List<string> tips = [];

        world.Profile.FillExpedition(0, Places, tips.Add);

        var crew = world.Profile.GetCardLstForExpedition(0).OrderBy(card => card.cardPos);
        Assert.Equal(sent, string.Join(' ', crew.Select(card => $"{card.star}{(CardAndSlotAttr)UDataManager.GetValueById<UDataItem>(card.cardId)!.cardType}")));
        Assert.Equal(told, string.Join(' ', tips));
        Assert.Equal(told == "", world.Profile.StartExpedition(0));
    }

    [Fact]
    public void Equipped_cards_can_join_an_expedition_but_only_one()
    {
        using var world = With(new ExpeditionBoxAttr());
        var card = CardOf(4, CardAndSlotAttr.光);
        world.Store.AddItemCount(card, 1);
        world.Profile.SetCardEquiped((int)world.Profile.CurPlayerId, card,
            world.Profile.GetAllCardByAllRole(CardAndSlotAttr.全, true, 5, true, false, true)[0].index, 0, true);

        for (var entrance = 0; entrance < 3; entrance++) world.Profile.FillExpedition(entrance, Places, _ => { });
        Assert.Equal([1, 0, 0], Enumerable.Range(0, 3).Select(entrance => world.Profile.GetCardLstForExpedition(entrance).Count));
    }

    [Theory]
    [InlineData(50, 15, 3, 0)]
    [InlineData(115, 10, 3, 0)]
    [InlineData(383, 3, 3, 0)]
    [InlineData(400, 0, 0, 2)]
    [InlineData(5000, 0, 0, 1)]
    public void An_expedition_pays_once_by_the_strength_of_its_cards(int score, int found, int inBox, int little)
    {
        using var world = With(new ExpeditionBoxAttr { boxRewards = [Group(InBox, 3, 5)] }, score, Group(Found, 10, 15), Group(Found, 1, 1, rate: 0.4f));
        var (profile, store) = (world.Profile, world.Store);
        var card = CardOf(3, CardAndSlotAttr.光);
        store.AddItemCount(card, 1);
        profile.FillExpedition(0, Places, _ => { });
        var failed = Areas(1, new ExpeditionBoxAttr(), Group(Little, 10, 10));
        Assert.Null(profile.SettleExpedition(0, failed, 6));
        Assert.True(profile.StartExpedition(0));
        int[] before = [.. new[] { Found, InBox, Little }.Select(store.GetItemCount)];

        // A listener fails on the first reward.
        world.With<Listener>().Listen(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, () => throw new InvalidOperationException());
        for (var i = 0; i < 2; i++) profile.SettleExpedition(0, failed, 6);
        world.World.Errors.Clear();

        Assert.Equal([found, inBox, little], new[] { Found, InBox, Little }.Select((item, i) => store.GetItemCount(item) - before[i]));
        Assert.False(profile.expeditionData[0]!.isExpediting);
        Assert.False(profile.IsCardAway(card, profile.GetAllCardByAllRole(CardAndSlotAttr.全, true, 5, true, false, true)[0].index));
    }

    [Theory]
    [InlineData(火, 5)]
    [InlineData(水, 4)]
    public void A_slot_accepts_only_cards_of_its_element(ExpeditionCardCondition asked, int element)
    {
        using var world = With(new ExpeditionBoxAttr());
        Assert.True(ExpeditionRequirements.Fits(CardOf(3, (CardAndSlotAttr)element), asked));
        Assert.False(ExpeditionRequirements.Fits(CardOf(3, (CardAndSlotAttr)(9 - element)), asked));
    }

    [Fact]
    public void The_first_expedition_completes_its_tutorial_and_counts_for_the_mission()
    {
        using var world = With(new ExpeditionBoxAttr());
        world.Store.AddItemCount(CardOf(3, CardAndSlotAttr.光), 1);
        Assert.False(world.Profile.StartExpedition(0));
        Assert.Equal(FirstExpedition.NotStarted, world.Profile.guideExpedition);
        world.Profile.FillExpedition(0, Places, _ => { });
        Assert.True(world.Profile.StartExpedition(0));
        Assert.Equal(FirstExpedition.Started, world.Profile.guideExpedition);
    }
}
