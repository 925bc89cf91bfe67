using System.Numerics;

namespace Game.Battle;

/// <summary>The hero is thrown into the air.</summary>
public class AnimatorPlayerFloating : PlayerBehaviour
{
    public LaunchGravity fall = new();

    protected override PlayerStateType OwnState => PlayerStateType.Floating;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        if (target.roleBaseType == RoleBaseType.PVPPlayer) Battle?.SetAddCombo();
        fall.Begin(target);
        target.CurDrag = LaunchGravity.DragOf(target.curForceZ, target.drag);
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        CheckDownState();
        if (target.IsGround && target.CurDrag != target.drag)
        {
            target.CurDrag = target.drag;
            target.AddForce(Vector3.Zero);
        }
        target.DoForceMove();
        if (state.NormalisedTime >= 1) AfterHurt(animator, state);
    }

    protected override void Exit(Animator animator, in StateInfo state)
    {
        target.curGravity = target.gravity;
        target.CurDrag = target.drag;
    }

    public void CheckDownState() => fall.CheckDownState(target, target.CurSpeedY);

    protected virtual void AfterHurt(Animator animator, in StateInfo state)
    {
        if (!target.IsGround) return;
        target.curFloatingValue = 0;
        AnimatorPlayerHurt.GetUp(target);
    }
}
