namespace Game.Data;

/// <summary>The skills in their positions, and the points and the essence for levelling them up.</summary>
public static partial class DataManagerExternal
{
    public static OrderedDictionary<int, List<UsedSkillInfo>> usedSkillByPlayerId => SkillLayouts.All;

    public static void LoadPlayerUsedSkillInfos(this DataManager instance) => SkillLayouts.Load();
    public static void SavePlayerUsedSkillInfos(this DataManager instance) => SkillLayouts.Save();

    public static void PlayerUsedSkill(this DataManager instance, int heroId, int skillId, int skillPos)
        => SkillLayouts.Equip(heroId, skillId, skillPos);

    public static void PlayerUnUsedSkill(this DataManager instance, int heroId, int skillId) => SkillLayouts.Remove(heroId, skillId);

    public static int GetPlayerUsedSkillIdBySkillPos(this DataManager instance, int heroId, int skillPos)
        => SkillLayouts.SkillAt(heroId, skillPos);

    /// <summary>The index, from 0, of the skill in this position among the hero's skills.</summary>
    public static int GetPlayerUsedSkillIndexBySkillPos(this DataManager instance, int heroId, int skillPos)
        => SkillLayouts.IndexAt(heroId, skillPos);

    public static bool IsSkillUsed(this DataManager instance, int heroId, int skillId) => SkillLayouts.Has(heroId, skillId);

    /// <summary>The positions that a skill can be put into.</summary>
    public static int[] GetSkillCanUseSkillSlotIndex(this DataManager instance, UDataItem skill)
        => [.. SaveText.ParseList(skill.smallIcon, 1, numbers => numbers[0], '_')];

    public static int GetSkillPoint(this DataManager instance, int heroId) => SkillPoints.Of(heroId);
    public static void SaveSkillPoint(this DataManager instance, int heroId, int count) => SkillPoints.Set(heroId, count);
    public static void AddSkillPoint(this DataManager instance, int heroId, int count)
        => SkillPoints.Set(heroId, SkillPoints.Of(heroId) + count);
    public static void UseSkillPoint(this DataManager instance, int heroId, int count)
        => SkillPoints.Set(heroId, SkillPoints.Of(heroId) - count);

    /// <summary>The essence that was used for the hero's skills so far.</summary>
    public static int GetUsedJingpoCount(this DataManager instance, int heroId) => UPlayerUtils.GetInt($"usedJingPoCount_{heroId}", 0);
    public static void SetUsedJingPoCount(this DataManager instance, int heroId, int count)
        => UPlayerUtils.Save($"usedJingPoCount_{heroId}", count);

    /// <summary>Gives back all skill points that the hero ever got, and the essence that replaced missing points.</summary>
    public static void RefundSkillPoints(this DataManager instance, int heroId)
    {
        SkillPoints.Restore(heroId);
        var usedEssence = instance.GetUsedJingpoCount(heroId);
        if (usedEssence > 0) UDataSupport.Instance.AddItemCount((int)ItemIdEnum.等离子精魄, usedEssence);
        instance.SetUsedJingPoCount(heroId, 0);
    }

    public static int GetRemainSkillPoint(this DataManager instance) => SkillPoints.Remaining((int)instance.CurPlayerId);
}
