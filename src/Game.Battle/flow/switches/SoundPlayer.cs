namespace Game.Battle;

/// <summary>Plays a sound when shown.</summary>
public sealed class SoundPlayer : Component
{
    public enum AudioType
    {
        None = 0, Effect = 1, Speak = 2,
    }

    public AudioType audioType;
    public SoundClip? ac;

    protected override void OnEnabled()
    {
        if (ac == null || ResourcePool.IsMaking) return;
        switch (audioType)
        {
            // Effects are played without a change of pitch: some are the heroes' instruments, in tune with the music.
            case AudioType.Effect: SoundManager.self?.SetEffectAC(ac); break;
            case AudioType.Speak: SoundManager.self?.SetPlaySpeakAC(ac); break;
            default: DravoLog.Log("记得选择audioType"); break;
        }
    }

    /// <summary>Stops the voice line of an interrupted skill. That of a skill which can't be interrupted any more plays to its end.</summary>
    protected override void OnDisabled()
    {
        if (audioType != AudioType.Speak || ac == null || GetInParents<Player>(true) is not { } hero) return;
        var isInSkill = hero.CurSkill > 0 || (hero.StateType is PlayerStateType.Skill or PlayerStateType.SkillForKO);
        var canBeInterrupted = !isInSkill || hero.skills.ElementAtOrDefault(hero.CurSkill) is { isCanBeBreak: true };
        if (canBeInterrupted) SoundManager.self?.SetStopSpeakAC();
    }
}
