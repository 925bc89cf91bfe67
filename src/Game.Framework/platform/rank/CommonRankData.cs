namespace Game.Framework;

/// <summary>A board with two scores. Invalid parts are left out.</summary>
public sealed class CommonRankData
{
    /// <summary>Null if the player isn't on the board.</summary>
    public CommonRankItem? myRank;
    public List<CommonRankItem> ranks = [];
    /// <summary>The raw answer.</summary>
    public string data = "";
}
