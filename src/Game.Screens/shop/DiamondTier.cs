namespace Game.Screens;

/// <summary>The larger packs of diamonds: what they hold and add, and what the first purchase of one adds instead.</summary>
/// <param name="BonusAfter">Given after the first payment, on top of what the shop delivers.</param>
/// <param name="Record">Under which amount the first purchase is remembered.</param>
public sealed record DiamondTier(int Price, int Diamonds, int Bonus, int BonusAfter = 0, int Record = 0)
{
    private static readonly DiamondTier[] All =
    [
        new(25, 420, 42), new(98, 1660, 166, 1494, 1826), new(168, 2880, 288, 2592, 3168), new(328, 5680, 568, 5112, 6248),
        new(648, 11600, 1160, 10440, 12760),
    ];

    /// <summary>The first purchase doubles the pack.</summary>
    public bool IsFirstOpen => Record > 0 && DataManager.Instance.IsFirstBuy(Record);

    public static DiamondTier? OfCount(int count) => Array.Find(All, tier => tier.Record == count);

    public static DiamondTier? Of(float price) => Array.Find(All, tier => tier.Price == (int)price);
}
