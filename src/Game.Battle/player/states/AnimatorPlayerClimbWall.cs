using System.Numerics;

namespace Game.Battle;

/// <summary>The hero climbs up a box, then onto it.</summary>
public sealed class AnimatorPlayerClimbWall : PlayerBehaviour
{
    private const float TopMargin = 0.1f;

    /// <summary>Animation progress at which the hero is up, and at which he is over the edge.</summary>
    public float upNormalizedTime = 0.6f;
    public float hNormalizedTime = 0.9f;
    public float hDistance = 0.8f;

    private Vector3 climbSpeed;
    private bool isChangeSpeed;

    protected override PlayerStateType OwnState => PlayerStateType.ClimbWall;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        var height = (target.SokobanBox?.GetHighPointPos() ?? 0) + TopMargin - GetPlayerRealStandPos().Y;
        climbSpeed = new Vector3(0, height / (state.Length * upNormalizedTime), 0);
        target.IsGravity = false;
        target.SetShowSword(false);
        isChangeSpeed = false;
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (state.NormalisedTime <= hNormalizedTime)
        {
            if (!isChangeSpeed && state.NormalisedTime > upNormalizedTime)
            {
                isChangeSpeed = true;
                climbSpeed = new Vector3(0, 0, hDistance / (state.Length * (hNormalizedTime - upNormalizedTime)));
            }
            target.MoveOnly(climbSpeed);
        }
        else
        {
            target.IsGravity = true;
        }
        if (state.NormalisedTime < 1) return;
        EnterState(PlayerStateType.Move);
        target.SetRemoveSokobanBox();
    }

    protected override void Exit(Animator animator, in StateInfo state)
    {
        target.SetShowSword(true);
        target.IsGravity = true;
    }

    public Vector3 GetPlayerRealStandPos()
    {
        var hasGround = Contacts.Ray(target.groundPoint.Position, -Vector3.UnitY, out var hit, Player.GroundRayLength, ConstData.GroundLayerMask);
        return hasGround ? hit.Point : target.Transform.Position;
    }
}
