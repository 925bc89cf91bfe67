using System.Numerics;

namespace Game.Battle;

/// <summary>Drops a monster onto the position that it aims at.</summary>
public sealed class MoveToPlayer : Component
{
    public float moveTm = 0.3f;
    /// <summary>y is added to the height aimed at; z is how far short of it the monster stops.</summary>
    public Vector3 addPos;
    public bool CheckPlayerPos;
    public float checkDis;

    private Enemy? enemy;
    private float hideTm;

    protected override void OnCreated() => enemy = GetInParents<Enemy>(true);

    protected override void OnEnabled()
    {
        if (enemy == null) return;
        var aimPoint = RoleBase.GetPoint(enemy.attackPoint);
        var start = enemy.Transform.Position;
        var distance = MathF.Abs(aimPoint.Z - start.Z);
        var speedY = (start.Y - aimPoint.Y - addPos.Y) / moveTm;
        var speedZ = addPos.Z > distance ? 0 : (distance - addPos.Z) / moveTm;
        enemy.AddForce(enemy.Transform.Forward * speedZ - Vector3.UnitY * speedY);
        enemy.carryingPart = this;
        hideTm = Time.Now + moveTm;
    }

    /// <summary>Without this the monster would slide on as soon as it walks again.</summary>
    protected override void OnDisabled()
    {
        if (enemy?.carryingPart == this) enemy.AddForce(Vector3.Zero);
    }

    protected override void Update()
    {
        if (enemy == null || Time.Now >= hideTm)
        {
            Object.Hide();
            return;
        }
        enemy.ConstSpeedMove();
        if (!CheckPlayerPos || GameControl.Instance?.curPlayer is not { } hero) return;
        if (MathF.Abs(hero.Transform.Position.Z - enemy.Transform.Position.Z) < checkDis) Object.Hide();
    }
}
