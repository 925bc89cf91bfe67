using System.Numerics;

namespace Game.Battle;

// However Zor Hulvar is killed, it first lies on the ground and then explodes.

public sealed class HurtZorHulvar : HurtNormalEnemy
{
    protected override void AfterHurt()
    {
        if (!target.IsGround) return;
        target.AddForce(Vector3.Zero);
        if (target.CurHurtType != HurtType.Hurt1) EnterState(Enemy.StateType.WakeUp);
        else if (target.curHp <= 0) EnterState(Enemy.StateType.Dead);
        else target.SetBack();
    }
}

public sealed class FloatingZorHulvar : FloatingNormalEnemy
{
    protected override void AfterHurt()
    {
        if (!target.IsGround) return;
        target.curFloatingValue = 0;
        EnterState(Enemy.StateType.WakeUp);
    }
}

public sealed class DeadZorHulvar : DeadNormalEnemy
{
    public float showEffectTm = 0.99f;
    public float hurtTm = 0.99f;

    private bool isEffect;
    private bool ishurt;

    private ZorHulvar ZorHulvar => (ZorHulvar)target;

    protected override void StateEnter()
    {
        isEffect = false;
        ishurt = false;
    }

    protected override void StateUpdate()
    {
        var state = target.animator.State();
        if (state.HasJustReached(showEffectTm, ref isEffect)) ZorHulvar.SetEffect();
        if (state.HasJustReached(hurtTm, ref ishurt)) ZorHulvar.SetHurt();
    }
}
