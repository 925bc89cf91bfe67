namespace Game.Data;

/// <summary>Positions and levels of skills.</summary>
public sealed partial class DataManager
{
    public const int MaxSkillLevel = 30;
    private const int SkillLevelsOfFirstRank = 10;
    private const int SkillLevelsPerRank = 5;

    /// <summary>The rank at which a hero unlocks each position.</summary>
    private static readonly int[] SkillSlotRanks = [1, 1, 2];

    /// <summary>The essence that was used for the current hero's skills so far.</summary>
    public int usedJingPoCount
    {
        get => this.GetUsedJingpoCount((int)CurPlayerId);
        set => this.SetUsedJingPoCount((int)CurPlayerId, value);
    }

    public int GetSkillSlotNumPerPlayer(int heroId) => SkillSlotRanks.Length;

    public int GetSkillSlotUnLockLv(int heroId, int slot)
    {
        if (slot >= 0 && slot < SkillSlotRanks.Length) return SkillSlotRanks[slot];
        DravoLog.Error("技能槽数量有误，请修改");
        return 1;
    }

    /// <summary>The highest skill level at the hero's rank, or at the next rank.</summary>
    public int GetMaxSkillLevel(int heroId, bool isNext)
    {
        var rank = isNext ? RankOf(heroId) + 1 : RankOf(heroId);
        return rank is >= 1 and <= 5 ? SkillLevelsOfFirstRank + SkillLevelsPerRank * (rank - 1) : MaxSkillLevel;
    }

    /// <summary>For saves from before skill points were counted for each hero: gives the points back once.</summary>
    public void MigrateSkillPoints()
    {
        if (IsNewVersion != 0) return;
        IsNewVersion = 1;
        foreach (var hero in this.GetAllGetRole()) this.RefundSkillPoints(hero);
    }

    /// <summary>Whether any unlocked skill of the hero can be levelled up.</summary>
    public bool isRoleCanUpSkill(int heroId) => UDataSupport.Instance.IsSkillCanUp(heroId);
}
