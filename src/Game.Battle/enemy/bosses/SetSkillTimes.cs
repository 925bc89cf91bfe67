namespace Game.Battle;

/// <summary>In its second phase the winged giant repeats a skill.</summary>
public sealed class SetSkillTimes : Component
{
    public NormalSkill normalSkill;
    public int executeTimes = 1;

    protected override void OnEnabled() => normalSkill.executeTimes = GetInParents<Boss>(true) is { valueIndex: > 0 } ? executeTimes : 1;
}
