namespace Game.Battle;

/// <summary>Is heard when it is shown.</summary>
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
        if (ac == null) return;
        switch (audioType)
        {
            case AudioType.Effect: SoundManager.self?.SetEffectAC(ac); break;
            case AudioType.Speak: SoundManager.self?.SetPlaySpeakAC(ac); break;
            default: DravoLog.Log("记得选择audioType"); break;
        }
    }

    /// <summary>A call breaks off with its skill, but goes on where that goes on to its next part.</summary>
    protected override void OnDisabled()
    {
        if (audioType != AudioType.Speak || ac == null || GetInParents<Player>(true) is not { } hero) return;
        if (hero.StateType is not (PlayerStateType.Skill or PlayerStateType.SkillForKO)) SoundManager.self?.SetStopSpeakAC();
    }
}
