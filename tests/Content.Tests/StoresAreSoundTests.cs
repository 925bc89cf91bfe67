using Engine.Tests;
using TableMaker.Objects;

namespace Game.Tests;

/// <summary>Goods and draws.</summary>
public sealed class StoresAreSoundTests
{
    private const int Gold = (int)ItemIdEnum.金币;

    [Fact]
    public void No_item_sells_for_more_than_it_costs()
    {
        using var world = new TestWorld(Folders.FindContent());
        Stores.Offer[] offers = [.. Stores.MedalOffers, .. Stores.HeroOffers, .. Stores.FreeOffers, .. Stores.OtherOffers];
        Assert.All(offers, offer =>
        {
            var row = UDataManager.GetValueById<UDataItem>(offer.Item);
            Assert.NotNull(row);
            if (offer.Currency == Gold && row.sellGetType == Gold) Assert.InRange(offer.Count * row.sellGetNum, 0, offer.Price);
        });
        Assert.All(Stores.CardOffers, offer => Assert.Contains(ConfigData.Instance.cardConfigData.Values, card => card[1].stars == offer.Stars));
    }

    [Fact]
    public void Random_rewards_contain_only_existing_items_in_valid_amounts()
    {
        using var world = new TestWorld(Folders.FindContent());
        Summons.WeightedItem[] items =
        [
            .. Summons.Premium.HeroItems, .. Summons.Premium.Materials, .. Summons.Plain.HeroItems, .. Summons.Plain.Materials,
        ];
        Assert.All(items, static item =>
        {
            Assert.NotNull(UDataManager.GetValueById<UDataItem>(item.Item));
            Assert.True(item is { MinCount: > 0, Weight: > 0 } && item.MaxCount >= item.MinCount);
        });
    }
}
