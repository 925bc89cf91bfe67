using System.Numerics;

namespace Game.Battle;

/// <summary>Sucked to a point, or held inside of something.</summary>
public sealed class AnimatorPlayerAdsorption : PlayerBehaviour
{
    /// <summary>Nothing holds him longer.</summary>
    private const float Longest = 2;

    public float MoveTm = 0.2f;

    private float adsorptionSpeed;
    private float costTm;
    private bool isReachTarget;

    protected override PlayerStateType Own => PlayerStateType.Adsorption;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        var away = target.adsorptionPoint.Z - target.Transform.Position.Z;
        target.ChangeRotation(away >= 0);
        // Held without a pull, he counts on from the last time.
        if (target.adsorptionPoint != Vector3.Zero) (adsorptionSpeed, isReachTarget, costTm) = (MathF.Abs(away) / MoveTm, false, 0);
        if (target.isShowAdsorptionEffect) target.adsorptionEffect?.Show();
    }

    protected override void OnUpdate(Animator animator, StateInfo state, int layer)
    {
        if (target == null) return;
        costTm += Time.Step;
        // While the old animation fades he may have been struck, or strike, already.
        if (costTm >= Longest && target.StateType == Own) Go(PlayerStateType.Move);
        base.OnUpdate(animator, state, layer);
    }

    protected override void Run(Animator animator, in StateInfo state)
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
        target.SetAdsorption(false, Vector3.Zero, true);
    }

    protected override void Exit(Animator animator, in StateInfo state)
    {
        HideEffect();
        if (!target.isAdsorptionState) return;
        target.isAdsorptionState = false;
        target.CtlPlayer = true;
    }

    private void HideEffect()
    {
        target.adsorptionEffect?.Hide();
        target.isShowAdsorptionEffect = false;
    }
}
