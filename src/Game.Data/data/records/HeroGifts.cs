namespace Game.Data;

/// <summary>A hero or the like that is given once so many levels of a mode are passed.</summary>
public sealed class LumaronRewardInfo
{
    public GameMode gameMode;
    public int passChapter;
    public int itemId;
    public int num;

    public bool isGetReward
    {
        get => Saved.Flag(Key);
        set => Saved.SetFlag(Key, value);
    }

    private string Key => $"isGetReward{gameMode}{passChapter}";
}

public sealed class RewardLumaron
{
    public LumaronRewardInfo lumaronReward = new();
}
