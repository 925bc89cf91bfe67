using System.Numerics;

namespace Game.Battle;

/// <summary>The hero is pulled to a point, or held inside an object.</summary>
public sealed class AnimatorPlayerAdsorption : PlayerBehaviour
{
    /// <summary>Maximum seconds in this state.</summary>
    private const float MaxSeconds = 2;

    public float MoveTm = 0.2f;

    private float adsorptionSpeed;
    private float costTm;
    private bool isReachTarget;

    protected override PlayerStateType OwnState => PlayerStateType.Adsorption;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        var offset = target.adsorptionPoint.Z - target.Transform.Position.Z;
        target.ChangeRotation(offset >= 0);
        // If the hero is held without being pulled, the time isn't reset.
        if (target.adsorptionPoint != Vector3.Zero)
        {
            adsorptionSpeed = MathF.Abs(offset) / MoveTm;
            isReachTarget = false;
            costTm = 0;
        }
        if (target.isShowAdsorptionEffect) target.adsorptionEffect?.Show();
    }

    protected override void OnUpdate(Animator animator, StateInfo state, int layer)
    {
        if (target == null) return;
        costTm += Time.Step;
        // While this animation fades out, the hero may already be in another state.
        if (costTm >= MaxSeconds && target.StateType == OwnState) EnterState(PlayerStateType.Move);
        base.OnUpdate(animator, state, layer);
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (target.adsorptionPoint == Vector3.Zero || isReachTarget) return;
        if (costTm < MoveTm)
        {
            target.MoveOnly(new Vector3(0, 0, adsorptionSpeed));
            return;
        }
        target.adsorptionPoint = Vector3.Zero;
        isReachTarget = true;
        HideEffect();
        target.SetAdsorption(isStart: false, Vector3.Zero, isShowEffect: true);
    }

    protected override void Exit(Animator animator, in StateInfo state) => HideEffect();

    private void HideEffect()
    {
        target.adsorptionEffect?.Hide();
        target.isShowAdsorptionEffect = false;
    }
}
