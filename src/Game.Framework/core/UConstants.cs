namespace Game.Framework;

public static class UConstants
{
    public const int COIN_ID = 2;
    public const int DIAMOND_ID = 1;
    /// <summary>The package prefix of the publisher's classes.</summary>
    public const string PKG_PATH = "com.tervk.";

    public static bool IsCurrency(int itemId) => itemId is COIN_ID or DIAMOND_ID;
}
