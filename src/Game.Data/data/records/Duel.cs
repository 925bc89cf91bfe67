namespace Game.Data;

/// <summary>The AI levels that the rival of a win streak may have.</summary>
public sealed class JueDouTimeAi
{
    /// <summary>The win streak.</summary>
    public int id;
    public List<JueDouAi> listBains = [];
}

/// <summary>An AI level and its weight.</summary>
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
    /// <summary>A share: 0.1 adds 10 %.</summary>
    public float addNum;
    public int weight;
    public string iconName = "";
    public int quality;
}

/// <summary>The rewards for a number of wins.</summary>
public sealed class JueDouRewardInfo
{
    public int JueDouID;
    public int isGet;
    public RewardAttr[] rewards = [];
}
