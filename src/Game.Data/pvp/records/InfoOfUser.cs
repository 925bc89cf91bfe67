namespace Game.Data;

/// <summary>A player, as other players see them.</summary>
public sealed partial class InfoOfUser
{
    public string? uid;
    public string? nickname;
    /// <summary>The sprite of the player's portrait.</summary>
    public string? icon;
    public int PlayerLv;
    public int score;
    public int rank;
    public int Vip;
    public List<Rune>? equipRune;
    public int division;
    public int winnum;
    public int totalnum;
    // Heroes and power for the arena and for ranked fights; the kind of PVP being played picks one.
    public int powerLeitai;
    public int powerPaiwei;
    public List<RoleInfo>? roleInfoPaiwei;
    public List<RoleInfo>? roleInfoLeitai;
    /// <summary>Only set for players on the world boards.</summary>
    public MoneyInfoOfUser? roleInfoOfMoney;
    public PowerInfoOfUser? roleInfoOfPower;

    /// <summary>
    /// The heroes for the current kind of PVP. A generated duel rival has no ranked team; its heroes are stored as an arena team.
    /// </summary>
    public List<RoleInfo>? roleInfo
    {
        get => Kind == PVPType.擂台赛 ? roleInfoLeitai : (roleInfoPaiwei ?? roleInfoLeitai);
        set
        {
            if (Kind == PVPType.普通) roleInfoPaiwei = value;
            else roleInfoLeitai = value;
        }
    }

    public int power
    {
        get => Kind == PVPType.普通 && powerPaiwei != 0 ? powerPaiwei : powerLeitai;
        set
        {
            if (Kind == PVPType.普通) powerPaiwei = value;
            else powerLeitai = value;
        }
    }

    private static PVPType Kind => DataManager.Instance.pvpType;
}
