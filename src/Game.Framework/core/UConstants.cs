namespace Game.Framework;

public static class UConstants
{
    public const int COIN_ID = 2;
    public const int DIAMOND_ID = 1;
    /// <summary>Where the names of the publisher's classes begin.</summary>
    public const string PKG_PATH = "com.tervk.";
}
