namespace Game.Data;

/// <summary>A long task of the second story line.</summary>
public sealed class EliteTask
{
    public EliteTaskInfo eliteTaskInfo = new();
}

public sealed class EliteTaskInfo
{
    /// <summary>Part of the task's save keys.</summary>
    public int index;
    public EliteTaskGoalType goalType;
    public EnemyType enemyType;
    /// <summary>Whether the task counts battles on hard difficulty, or those on normal.</summary>
    public bool isDifficult;
    public int killCount;
    public int passChapter;
    public string taskContent = "";
    public List<RewardAttr> commonReward = [];
    public List<RewardAttr> specailReward = [];

    public int actualCount
    {
        get => UPlayerUtils.GetInt($"actualCount{index}", 0);
        set => UPlayerUtils.Save($"actualCount{index}", value);
    }

    public bool isCommonGet
    {
        get => Saved.Flag($"isCommon{index}");
        set => Saved.SetFlag($"isCommon{index}", value);
    }

    public bool isSpecialGet
    {
        get => Saved.Flag($"isSpecialGet{index}");
        set => Saved.SetFlag($"isSpecialGet{index}", value);
    }

    public bool isCompelet => goalType switch
    {
        EliteTaskGoalType.PassChapter => actualCount >= passChapter,
        EliteTaskGoalType.BossMultiple => actualCount >= killCount,
        _ => false,
    };
}
