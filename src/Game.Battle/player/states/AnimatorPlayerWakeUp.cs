namespace Game.Battle;

public sealed class AnimatorPlayerWakeUp : PlayerBehaviour
{
    protected override PlayerStateType Own => PlayerStateType.WakeUp;

    protected override void Run(Animator animator, in StateInfo state)
    {
        if (state.NormalisedTime <= 1) return;
        Go(PlayerStateType.Move);
        if (DataManager.Instance.gameMode == GameMode.PVP) target.ShowInvincible(false);
        CameraManager.Instance?.AdjustCameraPos();
    }
}
