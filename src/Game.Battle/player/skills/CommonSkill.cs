namespace Game.Battle;

/// <summary>A skill: a wind-up, the main part, which also keeps the cooldown, and a finish.</summary>
public sealed class CommonSkill
{
    public NormalSkill? PreSkill;
    public NormalSkill? MidSkill;
    public NormalSkill? EndSkill;

    /// <summary>Whether a hit can still interrupt the skill.</summary>
    public bool isCanBeBreak { get; set; }

    public IEnumerable<NormalSkill> Parts
    {
        get
        {
            if (PreSkill != null) yield return PreSkill;
            if (MidSkill != null) yield return MidSkill;
            if (EndSkill != null) yield return EndSkill;
        }
    }

    public NormalSkill? PartOf(SkillStep step) => step switch
    {
        SkillStep.Pre => PreSkill,
        SkillStep.Mid => MidSkill,
        SkillStep.End => EndSkill,
        _ => null,
    };

    public bool IsShown
        => PreSkill is { Object.ActiveSelf: true } || MidSkill is { Object.ActiveSelf: true } || EndSkill is { Object.ActiveSelf: true };

    public void StartCooldown()
    {
        if (MidSkill != null) MidSkill.cdTm = MidSkill.skillCd;
    }
}

/// <summary>Which part of a skill a fighter plays.</summary>
public enum SkillStep
{
    None = 0, Pre = 1, Mid = 2, End = 3,
}

public enum SkillIndex
{
    None = 0, 技能1 = 1, 技能2 = 2, 技能3 = 3, 技能4 = 4, 技能5 = 5, 技能6 = 6,
}
