using System.Numerics;

namespace Game.Battle;

/// <summary>The dodge back. An attack during it, or soon after, becomes a rush.</summary>
public sealed class AnimatorPlayerBackJump : PlayerBehaviour
{
    /// <summary>z is the direction in which the hero looks, y is up.</summary>
    public Vector3 force;
    /// <summary>Animation progress from which the force moves the hero.</summary>
    public float addForceTime = 0.2f;

    protected override PlayerStateType OwnState => PlayerStateType.BackJump;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        target.AddForce(target.Transform.Forward * force.Z + Vector3.UnitY * force.Y);
        target.willRushAttack = false;
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (state.NormalisedTime >= addForceTime) target.DoForceMove();
        if (state.NormalisedTime < 1) return;
        var startsRush = target.willRushAttack;
        target.willRushAttack = false;
        EnterState(startsRush ? PlayerStateType.RushAttack : PlayerStateType.Move);
        if (!startsRush) target.SetWaitRushAttack(true);
        target.SetDodgeActionEnd();
    }
}
