using System.Numerics;

namespace Game.Battle;

/// <summary>Pulled to a point by a skill.</summary>
public class AdsorptionNormalEnemy : EnemyBehaviour
{
    private const float MoveTm = 0.3f;

    private float adsorptionSpeed;
    private float costTm;
    private bool isReachTarget;

    protected override Enemy.StateType OwnState => Enemy.StateType.Adsorption;

    protected override void Enter(in StateInfo state)
    {
        target.LookTarget();
        if (target.adsorptionPoint != Vector3.Zero) BeginPull();
        if (target.isShowAdsorptionEffect) target.adsorptionEffect?.Show();
        StateEnter();
    }

    protected override void UpdateState(in StateInfo state)
    {
        // A freeze or a shield may have absorbed the hit that ends every pull.
        if (!target.isAdsorptionState && !target.IsFrozen) target.SetBack();
        if (target.adsorptionPoint == Vector3.Zero) return;
        // A freeze held the monster here until the next pull.
        if (isReachTarget) BeginPull();
        if (costTm < MoveTm)
        {
            costTm += Time.Step;
            target.moveSpeed = adsorptionSpeed;
            target.DoMove(target.moveSpeed, canBeSlowed: false);
        }
        if (costTm < MoveTm) return;
        target.adsorptionPoint = Vector3.Zero;
        isReachTarget = true;
        if (target.isShowAdsorptionEffect)
        {
            target.isShowAdsorptionEffect = false;
            target.adsorptionEffect?.Hide();
        }
        target.SetAdsorption(isStart: false, Vector3.Zero, isShowEffect: true);
        target.ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt1 });
    }

    protected override void Exit()
    {
        target.isShowAdsorptionEffect = false;
        target.adsorptionEffect?.Hide();
    }

    protected virtual void StateEnter() { }

    private void BeginPull()
    {
        adsorptionSpeed = MathF.Abs(target.adsorptionPoint.Z - target.Transform.Position.Z) / MoveTm;
        isReachTarget = false;
        costTm = 0;
    }
}
