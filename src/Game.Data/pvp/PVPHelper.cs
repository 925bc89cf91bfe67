namespace Game.Data;

/// <summary>What the game knows about other players: the opponent, the player who helps out, and the rankings.</summary>
public sealed partial class PVPHelper : Component
{
    /// <summary>The opponent of the next fight; null until one is chosen.</summary>
    public InfoOfUser? pvpPlayerUser;
    /// <summary>The player whose hero helps out in a battle.</summary>
    public InfoOfUser? aidPlayerUser;
    /// <summary>The opponent's heroes, by position.</summary>
    public List<PVPRoleId> brainTeamIds = [];
    /// <summary>How many players the world ranking lists.</summary>
    public int maxNum = 27;
    /// <summary>How many players the arena lists.</summary>
    public int sumerLeitaiPlayer;

    public InfoOfUser? PvpPlayerUser { get => pvpPlayerUser; set => pvpPlayerUser = value; }
    public InfoOfUser? AidPlayerUser { get => aidPlayerUser; set => aidPlayerUser = value; }
}
