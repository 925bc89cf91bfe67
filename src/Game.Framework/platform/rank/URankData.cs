namespace Game.Framework;

/// <summary>The score board, formatted for display.</summary>
public sealed class URankData
{
    /// <summary>The remaining time as text.</summary>
    public string? overTime;
    public string? userCount;
    public string? imageUrl;
    public URankUser? mSelf;
    /// <summary>Null if the board is empty.</summary>
    public List<URankUser>? rankUsers;
}
