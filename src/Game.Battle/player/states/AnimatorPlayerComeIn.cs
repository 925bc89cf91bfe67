namespace Game.Battle;

/// <summary>The first hero's entrance; the battle's screens wait for its end.</summary>
public sealed class AnimatorPlayerComeIn : PlayerBehaviour
{
    public SoundClip? ComeStartAudioClip;

    protected override PlayerStateType OwnState => PlayerStateType.ComeIn;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        target.SetBody(true);
        PlayAtFixedPitch(ComeStartAudioClip);
        target.ComeInCameraTF?.Object.Show();
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (state.NormalisedTime <= 1) return;
        if (Battle is { CurGameState: GameState.None } && target.IsUser) Send(new GameStartEvent(GameStartStep.ShowGamePanel));
        EnterState(PlayerStateType.Move);
        target.SetComeInAni(false);
    }
}
