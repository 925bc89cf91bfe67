namespace Game.Data;

/// <summary>Positions and levels of skills.</summary>
public sealed partial class DataManager
{
    public const int TopSkillLevel = 30;

    /// <summary>The hero's rank from which each position is open.</summary>
    private static readonly int[] SkillSlotRanks = [1, 1, 2];

    /// <summary>Essence put into the current hero so far.</summary>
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

    /// <summary>How far skills can rise at the hero's rank, or at the next one.</summary>
    public int GetMaxSkillLevel(int heroId, bool isNext)
    {
        var step = RankOf(heroId) - (isNext ? 0 : 1);
        return step is >= 0 and <= 4 ? 10 + 5 * step : TopSkillLevel;
    }

    /// <summary>Saves from before skill points were counted for each hero: they are dealt out anew, once.</summary>
    public void MendSkillPoints()
    {
        if (IsNewVersion != 0) return;
        IsNewVersion = 1;
        foreach (var hero in this.GetAllGetRole()) this.GiveBackSkillPoints(hero);
    }

    /// <summary>Whether an open skill of the hero can rise.</summary>
    public bool isRoleCanUpSkill(int heroId) => UDataSupport.Instance.IsSkillCanUp(heroId);
}
