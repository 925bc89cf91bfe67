namespace Game.Screens;

/// <summary>A larger pack of diamonds: its contents, its usual bonus, and the bonus of the first purchase.</summary>
/// <param name="FirstPurchaseBonus">Given after the first payment, on top of what the shop delivers.</param>
/// <param name="FirstPurchaseKey">The amount under which the first purchase is saved.</param>
public sealed record DiamondTier(int Price, int Diamonds, int Bonus, int FirstPurchaseBonus = 0, int FirstPurchaseKey = 0)
{
    private static readonly DiamondTier[] All =
    [
        new(25, 420, 42), new(98, 1660, 166, 1494, 1826), new(168, 2880, 288, 2592, 3168), new(328, 5680, 568, 5112, 6248),
        new(648, 11600, 1160, 10440, 12760),
    ];

    /// <summary>Whether the first purchase, which doubles the pack, is still open.</summary>
    public bool IsFirstPurchaseOpen => FirstPurchaseKey > 0 && DataManager.Instance.IsFirstBuy(FirstPurchaseKey);

    public static DiamondTier? OfKey(int key) => Array.Find(All, tier => tier.FirstPurchaseKey == key);

    public static DiamondTier? Of(float price) => Array.Find(All, tier => tier.Price == (int)price);
}
