namespace Game.Battle;

public sealed class AnimatorPlayerWakeUp : PlayerBehaviour
{
    protected override PlayerStateType OwnState => PlayerStateType.WakeUp;

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (state.NormalisedTime <= 1) return;
        EnterState(PlayerStateType.Move);
        if (DataManager.Instance.gameMode == GameMode.PVP) target.ShowInvincible(false);
        CameraManager.Instance?.AdjustCameraPos();
    }
}
