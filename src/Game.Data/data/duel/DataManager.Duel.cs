namespace Game.Data;

/// <summary>The duel: fights of one hero, each against a stronger rival, with a card to choose after every win.</summary>
public sealed partial class DataManager
{
    /// <summary>How well rivals fight, by win streak.</summary>
    public List<JueDouTimeAi> listJueDouAIs = [];
    public List<JueDouAttrAdd> listJueDouPropty = [];
    public List<JueDouRewardInfo> listJueDouRewards = [];
    /// <summary>Factor on a rival's attack and life, by win streak.</summary>
    public List<float> listJueDouDiffcut = [];

    /// <summary>The cards that count in this run.</summary>
    public readonly List<JueDouAttrAdd> curAttrs = [];

    public int PVPJueDouSuccessTimes { get => Kept(); set => Keep(value); }
    public int PVPJueBoolStar { get => Kept(); set => Keep(value); }

    /// <summary>The duel's hero: at first who leads the adventure team.</summary>
    public int PVPJueDouPlayerID
    {
        get => Kept(this.GetSelectRoleTeamIds().FirstOrDefault()?.roleId ?? (int)CurPlayerId);
        set => Keep(value);
    }

    /// <summary>The chosen cards, each id followed by ";".</summary>
    public string PVPJueDouProptystring
    {
        get => UPlayerUtils.GetString("PVPJueDouProptystring", "");
        set => UPlayerUtils.Save("PVPJueDouProptystring", value);
    }

    public bool isUnLockJuedou => PVPSuccessTimes > 0;
}
