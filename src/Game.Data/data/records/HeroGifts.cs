namespace Game.Data;

/// <summary>A reward, such as a hero, for passing a number of levels of a mode.</summary>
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
