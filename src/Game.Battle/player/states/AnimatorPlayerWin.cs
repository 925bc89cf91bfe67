namespace Game.Battle;

/// <summary>The victory pose, followed by the result.</summary>
public sealed class AnimatorPlayerWin : PlayerBehaviour
{
    public SoundClip? WinAudioClip;

    private bool isShowResult;

    protected override PlayerStateType OwnState => PlayerStateType.Win;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        PlaySound(WinAudioClip);
        isShowResult = false;
        if (target.IsUser) Battle?.KillAllEnemyWhenWin();
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (isShowResult || state.NormalisedTime < 1 || !target.IsUser) return;
        isShowResult = true;
        Send(new GameWinEvent(WinStep.NoticeUIShowResult));
    }
}
