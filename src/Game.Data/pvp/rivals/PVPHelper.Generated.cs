namespace Game.Data;

/// <summary>
/// Players that the game generates if the service doesn't know any: rivals of the arena and the duel, and friends whose heroes help out.
/// </summary>
public sealed partial class PVPHelper
{
    /// <summary>The heroes of rivals by division. The last row holds the heroes of friends.</summary>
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

    /// <summary>The power of the player's team for the selected kind of PVP.</summary>
    public int GetLocalTotalPower() => Teams.Power(DataManager.Instance.GetPVPTeamIds());

    /// <summary>Chooses the friend for the next team fight, and returns the friend's hero.</summary>
    public int GetRandomAidPlayerI() => Friends.Draw(this);
}
