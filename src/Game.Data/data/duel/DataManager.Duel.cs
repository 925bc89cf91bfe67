namespace Game.Data;

/// <summary>The duel: one hero fights ever stronger rivals, and the player chooses a card after every third win.</summary>
public sealed partial class DataManager
{
    /// <summary>The AI levels of rivals, by win streak.</summary>
    public List<JueDouTimeAi> listJueDouAIs = [];
    public List<JueDouAttrAdd> listJueDouPropty = [];
    public List<JueDouRewardInfo> listJueDouRewards = [];
    /// <summary>Factor on a rival's attack and life, by win streak.</summary>
    public List<float> listJueDouDiffcut = [];

    /// <summary>The cards chosen in this run.</summary>
    public readonly List<JueDouAttrAdd> curAttrs = [];

    public int PVPJueDouSuccessTimes { get => ReadNumber(); set => SaveNumber(value); }
    public int PVPJueBoolStar { get => ReadNumber(); set => SaveNumber(value); }

    /// <summary>The hero who fights the duel; at first the leader of the adventure team.</summary>
    public int PVPJueDouPlayerID
    {
        get => ReadNumber(this.GetSelectRoleTeamIds().FirstOrDefault()?.roleId ?? (int)CurPlayerId);
        set => SaveNumber(value);
    }

    /// <summary>The chosen cards, each id followed by ";".</summary>
    public string PVPJueDouProptystring
    {
        get => UPlayerUtils.GetString("PVPJueDouProptystring", "");
        set => UPlayerUtils.Save("PVPJueDouProptystring", value);
    }

    public bool isUnLockJuedou => PVPSuccessTimes > 0;
}
