namespace Game.Tests;

public sealed class CardGrowthTests : IDisposable
{
    // The cards have three and four stars; a four-star card is blocked at level 40.
    private const int ThreeStarCard = 130, FourStarCard = 160, WeakCard = 105;
    private const int SmallBook = 7, BigBook = 9, ExperiencePool = 200;

    private readonly PlayerWorld world = new();

    private UDataSupport Store => world.Store;

    public CardGrowthTests() => UPaymentConfigManager.Initialize();

    public void Dispose() => world.Dispose();

    [Theory]
    // Half a level remains on the card; enough for two and a half levels; exactly the price of two levels; the last level.
    [InlineData(1, 0.5f, 1)]
    [InlineData(1, 2.5f, 3)]
    [InlineData(1, 2, 3)]
    [InlineData(39, 1, 40)]
    public void Upgrading_a_card_uses_its_stored_experience_first(int fromLevel, float levels, int toLevel)
    {
        var card = NewCard(ThreeStarCard, fromLevel);
        var prices = Enumerable.Range(fromLevel + 1, 3).Select(level => CardGrowth.Price(3, level)).ToArray();
        var storedExperience = prices.Take((int)levels).Sum() + (int)(prices[(int)levels] * (levels % 1));
        Store.SetCardExp(ThreeStarCard, 0, storedExperience);

        Assert.Equal(toLevel - fromLevel, CardGrowth.LevelUp(card, []));
        Assert.Equal((toLevel, storedExperience - prices.Take(toLevel - fromLevel).Sum()), (card.level, card.cardExp));
    }

    [Fact]
    public void Feeding_a_card_adds_the_materials_experience_and_the_pool()
    {
        var card = NewCard(ThreeStarCard, 1);
        Store.AddItemCount(SmallBook, 1);
        Store.AddItemCount(WeakCard, 1);
        Store.AddItemCount(ExperiencePool, 30);
        var materialExperience = CardGrowth.MaterialExperience(new Card(SmallBook, 0, -1)) + CardGrowth.MaterialExperience(new Card(WeakCard, 0, -1));

        // The player has only one book, and never had a second copy of the card.
        CardGrowth.LevelUp(card, [new(SmallBook, 0, 0), new(SmallBook, 1, 1), new(WeakCard, 0, 2), new(WeakCard, 0, 3), new(WeakCard, 1, 4)]);

        Assert.Equal(materialExperience + 30, card.cardExp + SpentExperience(card));
        Assert.Equal((0, 0, 0), (Store.GetItemCount(SmallBook), Store.GetItemCount(WeakCard), Store.GetItemCount(ExperiencePool)));
    }

    [Fact]
    public void A_card_stops_at_a_breakthrough_level_even_with_more_experience()
    {
        var card = NewCard(FourStarCard, 39);
        var price = Enumerable.Range(40, 3).Sum(level => CardGrowth.Price(4, level));
        Store.SetCardExp(FourStarCard, 0, price + 5);

        Assert.Equal(3, CardGrowth.LevelUp(card, []));
        Assert.Equal((40, 5, true), (card.level, card.cardExp, CardGrowth.NeedsBreakThrough(card)));
        Store.AddItemCount(BigBook, 1);
        Assert.Equal(0, CardGrowth.LevelUp(card, [new(BigBook, 0, -1)]));
        Assert.Equal(1, Store.GetItemCount(BigBook));
        world.Profile.SetCardBreakThrough(FourStarCard, 0);
        Assert.False(CardGrowth.NeedsBreakThrough(card));
    }

    [Fact]
    public void Won_experience_levels_up_a_card_and_is_kept_at_a_breakthrough_level()
    {
        var card = NewCard(FourStarCard, 39);
        Store.AddItemCount(ExperiencePool, CardGrowth.Price(4, 40) + 5000);

        Assert.Empty(CardGrowth.BooksForNextLevel(card)!);
        Assert.Equal(1, CardGrowth.LevelUp(card, []));
        Assert.Equal((40, 5000, 0), (card.level, card.cardExp, Store.GetItemCount(ExperiencePool)));
    }

    [Fact]
    public void The_next_level_uses_large_books_first_and_no_more_than_needed()
    {
        var card = NewCard(ThreeStarCard, 30);
        var price = CardGrowth.Price(3, 31);
        Assert.Null(CardGrowth.BooksForNextLevel(card));
        Store.AddItemCount(SmallBook, 500);
        Store.AddItemCount(BigBook, 1);

        var books = CardGrowth.BooksForNextLevel(card)!;
        Assert.Equal(BigBook, books[0].cardId);
        Assert.InRange(books.Sum(CardGrowth.MaterialExperience), price, price + Math.Max(CardGrowth.MaterialExperience(books[^1]) - 1, 0));
        Store.SetCardExp(ThreeStarCard, 0, price);
        Assert.Empty(CardGrowth.BooksForNextLevel(card)!);
    }

    private Card NewCard(int id, int level)
    {
        Store.AddItemCount(id, 1);
        Store.UpgradeCardLevel(id, 0, level);
        return new Card(id, 0, -1);
    }

    private static int SpentExperience(Card card) => DataManager.Instance.GetCardUsedExpForUpLv(card.star, card.level);
}
