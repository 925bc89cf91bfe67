namespace Game.Battle;

/// <summary>A boss that boxes the hero once it has caught him.</summary>
public interface IBoxing
{
    /// <summary>Whether the boss has caught the hero.</summary>
    bool IsCrash { get; set; }
    /// <summary>Whether the hero has broken free.</summary>
    bool IsBreakAway { get; set; }
    Enemy GetEnemy { get; }
    NormalSkill? GetSkill { get; }
    /// <summary>Whether the hint has been shown.</summary>
    bool GuideOnce { get; set; }
}
