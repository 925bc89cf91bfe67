namespace Game.Battle;

/// <summary>The hero was hit: he staggers, or is thrown down.</summary>
public sealed class AnimatorPlayerHurt : PlayerBehaviour
{
    /// <summary>For a light hit, and for one that throws the hero down.</summary>
    public SoundClip[] HurtAudioClips = [];

    protected override PlayerStateType OwnState => PlayerStateType.Hurt;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        if (HurtAudioClips.Length > 1) PlaySound(HurtAudioClips[target.CurHurtType == HurtType.Hurt1 ? 0 : 1]);
        target.IsGravity = true;
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        target.DoForceMove();
        if (target.CurHurtType == HurtType.Hurt2 && DataManager.Instance.GetIsPVP)
        {
            EnterState(PlayerStateType.Floating);
            return;
        }
        if (state.NormalisedTime <= 1) return;
        if (target.CurHurtType == HurtType.Hurt1) EnterState(PlayerStateType.Move);
        else GetUp(target);
        target.CurHurtType = HurtType.None;
    }

    /// <summary>Lets the hero get up. In a ranked duel he can't be hit meanwhile.</summary>
    internal static void GetUp(Player hero)
    {
        hero.SetAnimation(PlayerStateType.WakeUp);
        if (DataManager.Instance.gameMode == GameMode.PVP) hero.ShowInvincible(true);
    }
}
