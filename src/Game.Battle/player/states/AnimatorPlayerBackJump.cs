using System.Numerics;

namespace Game.Battle;

/// <summary>The dodge back; whoever attacks during it, or soon after, rushes forward.</summary>
public sealed class AnimatorPlayerBackJump : PlayerBehaviour
{
    /// <summary>z along his facing, y upward.</summary>
    public Vector3 force;
    /// <summary>The moment from which the push carries him.</summary>
    public float addForceTime = 0.2f;

    protected override PlayerStateType Own => PlayerStateType.BackJump;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        target.AddForce(target.Transform.Forward * force.Z + Vector3.UnitY * force.Y);
        target.willRushAttack = false;
    }

    protected override void Run(Animator animator, in StateInfo state)
    {
        if (state.NormalisedTime >= addForceTime) target.DoForceMove();
        if (state.NormalisedTime < 1) return;
        var rushes = target.willRushAttack;
        target.willRushAttack = false;
        Go(rushes ? PlayerStateType.RushAttack : PlayerStateType.Move);
        if (!rushes) target.SetWaitRushAttack(true);
        target.SetDodgeActionEnd();
    }
}
