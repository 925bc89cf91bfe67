namespace Game.Battle;

/// <summary>A boss that boxes the hero once it has caught him.</summary>
public interface IBoxing
{
    /// <summary>It holds the hero.</summary>
    bool IsCrash { get; set; }
    /// <summary>The hero got free.</summary>
    bool IsBreakAway { get; set; }
    Enemy GetEnemy { get; }
    NormalSkill? GetSkill { get; }
    /// <summary>The hint has been shown.</summary>
    bool GuideOnce { get; set; }
}
