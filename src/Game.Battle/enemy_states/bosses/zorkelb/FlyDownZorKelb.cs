using System.Numerics;

namespace Game.Battle;

/// <summary>The boss lands by itself.</summary>
public sealed class FlyDownZorKelb : EnemyBehaviour
{
    public float downSpeed = 8;

    private float endDownTm;

    protected override Enemy.StateType OwnState => Enemy.StateType.FlyDown;

    protected override void Enter(in StateInfo state)
    {
        var position = target.Transform.Position;
        target.AddForce(new Vector3(0, -downSpeed, 0));
        endDownTm = Time.Now + (position.Y - RoleBase.GetPoint(position).Y) / downSpeed;
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (!target.IsGravity)
        {
            target.ConstSpeedMove();
            if (Time.Now < endDownTm) return;
            target.AddForce(Vector3.Zero);
            target.IsGravity = true;
        }
        if (!target.IsGround) return;
        ((ZorKelb)target).BeginGroundPhase();
        target.LookTarget();
        target.ChoseNextAttack();
        target.ChoseNextSkill();
        EnterState(Enemy.StateType.Move);
    }
}
