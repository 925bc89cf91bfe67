using System.Numerics;

namespace Game.Battle;

/// <summary>The crab boss shows the hero around before the fight.</summary>
public sealed class AnimatorPlayerClampForShow : GrabBehaviour
{
    /// <summary>Height to which the boss lifts the hero.</summary>
    public float targetY;

    private ZorcrennithBox? box;

    protected override PlayerStateType OwnState => PlayerStateType.ClampForShow;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        if (!state.IsName("ClampForShow.Struggle")) return;
        target.IsGravity = false;
        target.Transform.Position += new Vector3(0, targetY, 0);
        target.ChangeRotation(isRight: true);
        target.Transform.Forward = -Vector3.UnitX;
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (state.IsName("ClampForShow.Struggle"))
        {
            if (!target.isOverClampForShow) return;
            box = DropInBox();
            animator.Play("ClampForShow.Over");
        }
        else if (state.NormalisedTime >= 1)
        {
            SetCarrier(null);
            if (box.Exists()) box.Object.Hide();
            target.ChangeRotation(isRight: true);
            target.CtlPlayer = true;
            EnterState(PlayerStateType.Move);
        }
    }
}
