namespace Game.Framework;

/// <summary>A score board with two scores, as far as it could be read.</summary>
public sealed class CommonRankData
{
    /// <summary>Null when the player isn't on it.</summary>
    public CommonRankItem? myRank;
    public List<CommonRankItem> ranks = [];
    /// <summary>The answer as it came.</summary>
    public string data = "";
}
