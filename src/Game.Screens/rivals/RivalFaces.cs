namespace Game.Screens;

/// <summary>The heroes of a team as small pictures, each with his rank. Players bring the skins that they wear.</summary>
internal static class RivalFaces
{
    /// <summary>A picture's name for a skin; 0 is none.</summary>
    public static string InSkin(string picture, int skin) => skin > 0 ? $"{picture}_{skin}" : picture;

    public static string Grade(int quality) => DataManager.player_DCBAS + (PlayerQuality)quality;

    public static string IconOf(int hero) => UDataManager.GetValueById<UDataItem>(hero)?.icon ?? "";
}
