namespace Game.Data;

/// <summary>What all generated players have in common: a name, a portrait, and a level near the player's own.</summary>
internal static class RivalMaker
{
    public const int MaxLevel = 60;
    private const int IconCount = 6;

    public static InfoOfUser Create() => new()
    {
        nickname = DataManager.Instance.pvpHelper.GetRandomNickName(),
        PlayerLv = Math.Clamp(PlayerExperience.Level + Dice.Int(-2, 2), 1, MaxLevel),
        icon = $"UI_playerIcon_{Dice.Int(1, IconCount + 1)}",
    };

    public static int ScoreNearPlayer() => Math.Max(0, RankedScore.Current + Dice.Int(-200, 200));
}
