using System.Numerics;

namespace Game.Battle;

/// <summary>The boss lands by itself.</summary>
public sealed class FlyDownZorKelb : EnemyBehaviour
{
    public float downSpeed = 8;

    private float endDownTm;

    protected override Enemy.StateType Own => Enemy.StateType.FlyDown;

    protected override void Enter(in StateInfo state)
    {
        var place = target.Transform.Position;
        target.AddForce(new Vector3(0, -downSpeed, 0));
        endDownTm = Time.Now + (place.Y - RoleBase.GetPoint(place).Y) / downSpeed;
    }

    protected override void Run(in StateInfo state)
    {
        if (!target.IsGravity)
        {
            target.ConstSpeedMove();
            if (Time.Now < endDownTm) return;
            target.AddForce(Vector3.Zero);
            target.IsGravity = true;
        }
        if (!target.IsGround) return;
        ((ZorKelb)target).BeginGround();
        target.LookTarget();
        target.ChoseNextAttack();
        target.ChoseNextSkill();
        Go(Enemy.StateType.Move);
    }
}
