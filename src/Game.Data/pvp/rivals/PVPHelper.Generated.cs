namespace Game.Data;

/// <summary>Whom the game makes up where the service knows nobody: rivals of the arena and the duel, and friends who lend a hero.</summary>
public sealed partial class PVPHelper
{
    /// <summary>By division; the last row are the heroes of friends.</summary>
    public PowerLevelPlayer[] powerLevelPlayers = [];
    /// <summary>The heroes of weaker rivals in arena and duel.</summary>
    public PowerLevelPlayer leitaiCaiPlayer = new();
    public string[] nickNames = [];

    public string GetRandomNickName() => nickNames.Length == 0 ? "" : nickNames[Dice.Int(0, nickNames.Length)];

    public InfoOfUser GenerateLocalUser(int rivalPos, bool isRank) => ArenaRivals.Make(this, rivalPos, isRank);
    public int GetLocalRank(int rivalPos) => ArenaRivals.Rank(rivalPos);
    public int GetRivalPower(int rivalPos) => ArenaRivals.Power(this, rivalPos);
    public PowerLevelPlayer GetLocalTeamByPower(int power) => ArenaRivals.Pool(this, power);

    public InfoOfUser GenerateJuedouUser(int successCount) => DuelRivals.Make(this, successCount);
    public int GetJuedouPower(int successCount) => DuelRivals.Power(this, successCount);

    /// <summary>What the player's team for this kind of PVP counts for.</summary>
    public int GetLocalTotalPower() => Teams.Power(DataManager.Instance.GetPVPTeamIds());

    /// <summary>Chooses who helps in the next team fight, and returns his hero.</summary>
    public int GetRandomAidPlayerI() => Friends.Draw(this);
}
