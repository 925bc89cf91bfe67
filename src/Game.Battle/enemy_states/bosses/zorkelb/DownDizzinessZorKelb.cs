using System.Numerics;

namespace Game;

/// <summary>It lies there, dizzy: the moment to hit it.</summary>
public sealed class DownDizzinessZorKelb : EnemyBehaviour
{
    public float downDizzinessTm = 10;

    private float endDizzinessTm;
    private Transform? dizzinessEffect;

    protected override Enemy.StateType Own => Enemy.StateType.DownDizziness;

    protected override void Enter(in StateInfo state)
    {
        endDizzinessTm = Time.Now + downDizzinessTm;
        dizzinessEffect = target.ShowBuffEffect(AttackBuff.眩晕);
    }

    protected override void Run(in StateInfo state)
    {
        if (Time.Now > endDizzinessTm) Go(Enemy.StateType.DownDizzinessOver);
    }

    protected override void Exit()
    {
        if (dizzinessEffect != null) ResourcePool.SetRecycleOrDestroy(dizzinessEffect.Object);
        dizzinessEffect = null;
    }
}

/// <summary>And gets up.</summary>
public sealed class DownDizzinessOverZorKelb : EnemyBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.DownDizzinessOver;

    protected override void Run(in StateInfo state)
    {
        if (state.NormalisedTime >= 1) Go(Enemy.StateType.Back);
    }
}
