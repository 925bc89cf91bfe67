using System.Numerics;

namespace Game.Battle;

/// <summary>The crab boss holds the hero in its shears, then in front of its face.</summary>
public sealed class AnimatorPlayerClampForPlier : GrabBehaviour
{
    /// <summary>Position of the hero relative to the boss.</summary>
    public Vector3 targetPosWithBoss;

    private ZorcrennithBox? box;

    protected override PlayerStateType OwnState => PlayerStateType.ClampForPlier;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        if (!state.IsName("ClampForPlier.Fall")) return;
        target.ChangeRotation(isRight: true);
        target.IsGravity = false;
        BeginGrab(Enemy.StopReason.克雷尼斯夹击, hidesShadow: true);
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (state.IsName("ClampForPlier.Stop") || state.IsName("ClampForPlier.Over"))
        {
            target.IsGravity = true;
            if (state.NormalisedTime >= 1) Land(isInBox: state.IsName("ClampForPlier.Over"));
        }
        else if (target.zorcrennith is not { } boss || !boss.Exists())
        {
            Land(isInBox: false);
        }
        else if (state.IsName("ClampForPlier.Fall"))
        {
            if (target.followTF.Exists()) target.Transform.Position = target.followTF.Position;
            if (HasLetGo(boss))
            {
                Land(isInBox: false);
                return;
            }
            if (boss.curStateType != Enemy.StateType.Stampede) return;
            target.Transform.Position = boss.Transform.Position + targetPosWithBoss;
            target.Transform.Forward = -Vector3.UnitX;
            BeginStruggle(animator, "ClampForPlier.Struggle");
        }
        else if (target.isBreakAway)
        {
            boss.SetEndClamp(Enemy.HeroGotFree);
            animator.Play("ClampForPlier.Stop");
        }
        else if (IsTimeUp)
        {
            box = DropInBox();
            boss.SetEndClamp(Enemy.HeroStayedCaught);
            animator.Play("ClampForPlier.Over");
        }
    }

    private void Land(bool isInBox)
    {
        if (isInBox)
        {
            SetCarrier(null);
            if (box.Exists()) box.Object.Hide();
        }
        target.IsGravity = true;
        target.ChangeRotation(isRight: true);
        EndGrab();
    }
}
