namespace Game.Framework;

/// <summary>The score board, as it is shown.</summary>
public sealed class URankData
{
    /// <summary>The time until it closes, in words.</summary>
    public string? overTime;
    public string? userCount;
    public string? imageUrl;
    public URankUser? mSelf;
    /// <summary>Null when nobody is on it.</summary>
    public List<URankUser>? rankUsers;
}
