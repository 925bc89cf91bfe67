using System.Numerics;

namespace Game.Battle;

/// <summary>The boss lies stunned, which is the moment to hit it.</summary>
public sealed class DownDizzinessZorKelb : EnemyBehaviour
{
    public float downDizzinessTm = 10;
    /// <summary>Position of the stun effect relative to the boss: over its head while it lies there.</summary>
    public Vector3 starsAt;

    private float endDizzinessTm;
    private Transform? dizzinessEffect;

    protected override Enemy.StateType OwnState => Enemy.StateType.DownDizziness;

    protected override void Enter(in StateInfo state)
    {
        endDizzinessTm = Time.Now + downDizzinessTm;
        dizzinessEffect = target.ShowBuffEffect(AttackBuff.眩晕);
        if (dizzinessEffect != null) dizzinessEffect.LocalPosition = starsAt;
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (Time.Now > endDizzinessTm) EnterState(Enemy.StateType.DownDizzinessOver);
    }

    protected override void Exit()
    {
        if (dizzinessEffect != null) ResourcePool.SetRecycleOrDestroy(dizzinessEffect.Object);
        dizzinessEffect = null;
    }
}

/// <summary>The boss gets up again.</summary>
public sealed class DownDizzinessOverZorKelb : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.DownDizzinessOver;

    protected override void UpdateState(in StateInfo state)
    {
        if (state.NormalisedTime >= 1) EnterState(Enemy.StateType.Back);
    }
}
