namespace Game.Data;

/// <summary>What the game knows of other players: whom the player fights, who helps him, and how high he stands himself.</summary>
public sealed partial class PVPHelper : Component
{
    /// <summary>The opponent of the coming fight; absent until one is chosen.</summary>
    public InfoOfUser? pvpPlayerUser;
    /// <summary>The player whose hero helps out in a battle.</summary>
    public InfoOfUser? aidPlayerUser;
    /// <summary>The heroes whom the opponent brings, by position.</summary>
    public List<PVPRoleId> brainTeamIds = [];
    /// <summary>How many players the world ranking lists.</summary>
    public int maxNum = 27;
    /// <summary>How many players the arena lists.</summary>
    public int sumerLeitaiPlayer;

    public InfoOfUser? PvpPlayerUser { get => pvpPlayerUser; set => pvpPlayerUser = value; }
    public InfoOfUser? AidPlayerUser { get => aidPlayerUser; set => aidPlayerUser = value; }
}
