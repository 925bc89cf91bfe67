namespace Game.Data;

/// <summary>How well the rival of a win streak may fight.</summary>
public sealed class JueDouTimeAi
{
    /// <summary>A win streak.</summary>
    public int id;
    public List<JueDouAi> listBains = [];
}

/// <summary>One of these, and how likely it is beside the others.</summary>
public sealed class JueDouAi
{
    public PVPBrainLevel curBrain;
    public float weight;
}

/// <summary>A card of the duel.</summary>
public sealed class JueDouAttrAdd
{
    public int id;
    public JueDouAttrEnum curAttrAdd;
    /// <summary>A part of the whole: 0.1 adds a tenth.</summary>
    public float addNum;
    public int weight;
    public string iconName = "";
    public int quality;
}

/// <summary>What a number of wins brings.</summary>
public sealed class JueDouRewardInfo
{
    public int JueDouID;
    public int isGet;
    public RewardAttr[] rewards = [];
}
