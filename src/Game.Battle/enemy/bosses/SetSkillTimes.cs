namespace Game.Battle;

/// <summary>Repeats a skill in the second phase of a boss.</summary>
public sealed class SetSkillTimes : Component
{
    public NormalSkill normalSkill;
    public int executeTimes = 1;

    protected override void OnEnabled() => normalSkill.executeTimes = GetInParents<Boss>(true) is { valueIndex: > 0 } ? executeTimes : 1;
}
