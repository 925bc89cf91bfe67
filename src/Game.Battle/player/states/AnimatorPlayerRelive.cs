namespace Game.Battle;

public sealed class AnimatorPlayerRelive : PlayerBehaviour
{
    public SoundClip? ReviveAudioClip;
    /// <summary>The name of a pooled effect.</summary>
    public string ReviveEffectObj = "";

    protected override PlayerStateType OwnState => PlayerStateType.Relive;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        PlayAtFixedPitch(ReviveAudioClip);
        DataManager.Instance.fightPool.Spawn(ReviveEffectObj, target.Transform.Position);
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (state.NormalisedTime > 1) EnterState(PlayerStateType.Move);
    }
}
