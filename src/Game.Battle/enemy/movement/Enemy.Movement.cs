using System.Numerics;

namespace Game.Battle;

/// <summary>Walking, falling and being thrown. Only its controller moves it, and one that is switched off doesn't.</summary>
public abstract partial class Enemy
{
    private const float WeakForce = 0.5f;
    internal const float AboveFeet = 0.3f;

    // Drawn anew for each life.
    public float runSpeed { get; set; }
    public float walkSpeed { get; set; }
    public float backStateTime { get; set; }

    public float moveSpeed { get; set; }
    public float curSpeedY { get; set; }
    public float nextSpeedY { get; set; }
    /// <summary>The push that it still has along the lane.</summary>
    public float curSpeedZ { get; set; }
    public float curDrag { get; set; }
    /// <summary>Where the push leads it next.</summary>
    public Vector3 nextPosition { get; set; }

    /// <summary>The part of an attack that carries it along. Any other push takes it from that, and outlasts it.</summary>
    internal Component? carrier { get; set; }

    private float canPlayTm;
    private float endInterruptTm;
    private SceneObject? block;

    public bool isStopAnimator { get; protected set; }

    /// <summary>Stops heroes, and lets everybody else through.</summary>
    public SceneObject Block
    {
        get
        {
            if (block.Exists()) return block;
            block = new SceneObject("阻挡框", spawnParentTF) { Layer = ConstData.PlayerOnlyLayer };
            block.Hide();
            (block.Transform.LocalPosition, block.Transform.LocalScale) = (new Vector3(0, 1, 0.3f), new Vector3(1, 2, 0.1f));
            block.Add<ContactBox>();
            return block;
        }
    }

    public virtual void SetBlock(bool isBlock) => Block.SetActive(category == EnemyCategory.SuperElite && isBlock);

    public virtual void DoMove(float speed) => DoMove(speed, true);

    /// <summary>Along its own facing.</summary>
    public virtual void DoMove(float speed, bool isSetSpeed)
    {
        if (isSetSpeed) speed = Slowed(speed);
        if (curStateType != StateType.Floating) curFloatingValue = 0;
        Shift(Transform.Forward * speed * Time.Step);
    }

    public void DomoveY(float speed) => Shift(Transform.Up * Slowed(speed) * Time.Step);

    public override void AddForce(Vector3 dir) => (curSpeedY, curSpeedZ, carrier) = (dir.Y, dir.Z, null);

    public override void DoForceMove() => ForceMove();

    /// <summary>One step of a push that dies down.</summary>
    public virtual void ForceMove()
    {
        if (MathF.Abs(curSpeedZ) <= WeakForce)
        {
            curSpeedZ = 0;
            return;
        }
        var next = MathF.Sign(curSpeedZ) * Math.Max(MathF.Abs(curSpeedZ) - curDrag * Time.Step, 0);
        Shift(new Vector3(0, 0, Time.Step * (curSpeedZ + next) / 2 * SlowDown));
        curSpeedZ = next;
        nextPosition = Transform.Position + new Vector3(0, 0, next * Time.Step);
    }

    /// <summary>Poison makes it slower with every call.</summary>
    public override void ConstSpeedMove()
    {
        var share = IsFrozen ? 0 : SlowDown;
        (curSpeedY, curSpeedZ) = (curSpeedY * share, curSpeedZ * share);
        Shift(new Vector3(0, curSpeedY, curSpeedZ) * Time.Step);
    }

    /// <summary>Thrown back by a wall or the edge of the picture.</summary>
    public void BoundRebound()
    {
        curSpeedZ = curSpeedZ > 0 ? -MathF.Abs(boundForce.Z) : MathF.Abs(boundForce.Z);
        curSpeedY = boundForce.Y;
        cameraShark?.Show();
    }

    public virtual void Down()
    {
        if (!isGravity || curSpeedY <= 0 && isGround) return;
        nextSpeedY = curSpeedY - curGravity * Time.Step;
        var step = Time.Step * (curSpeedY + nextSpeedY) / 2;
        // A thin board is no longer than a blink away at full speed: it is met on the way, not passed between two steps.
        var body = groundPoint.Position + new Vector3(0, AboveFeet, 0);
        if (step < 0 && Contacts.Ray(body, -Vector3.UnitY, out var hit, AboveFeet - step, ConstData.GroundLayerMask))
        {
            step = Math.Max(step, Math.Min(AboveFeet - hit.Distance, 0));
        }
        Shift(new Vector3(0, step, 0));
        curSpeedY = nextSpeedY;
    }

    public override void Rotate(Vector3 forward)
    {
        // Along the lane it faces exactly forward or back: others ask which of the two it is.
        if (forward is { X: 0, Y: 0 })
        {
            if (forward.Z != 0) Rotate(forward.Z > 0 ? Quaternion.Identity : Player.Backward);
        }
        else
        {
            base.Rotate(forward);
        }
    }

    public void LookTarget()
    {
        if (target != null) Rotate(new Vector3(0, 0, target.Transform.Position.Z - Transform.Position.Z));
    }

    /// <summary>Turns only if the target has passed it well.</summary>
    public void SetRotationToTarget()
    {
        if (MathF.Abs(distanceToPlayer) <= 1) return;
        if (distanceToPlayer > 0 == IsLookRight) Rotate(new Vector3(0, 0, -distanceToPlayer));
    }

    public void Mirror(bool isLeft)
    {
        var scale = animator.Transform.LocalScale;
        animator.Transform.LocalScale = scale with { X = isLeft ? -MathF.Abs(scale.X) : MathF.Abs(scale.X) };
    }

    public void SetMirrorNormal() => Mirror(false);

    /// <summary>Freezes the pose for so long, or lets it go on.</summary>
    public override void SetInterrupt(float interruptTm, bool isStart)
    {
        if (isStart == isStopAnimator) return;
        isStopAnimator = isStart;
        if (isStart) endInterruptTm = Time.Now + interruptTm;
        animator.Enabled = !isStart;
    }

    /// <summary>Its steps, one after the other.</summary>
    public void playMoveAudio()
    {
        if (moveAC == null || Time.Now < canPlayTm) return;
        SoundManager.self?.SetEffectAC(moveAC);
        canPlayTm = Time.Now + moveAC.Length;
    }

    /// <summary>Not while it strikes, flies, hangs or is a boss.</summary>
    public override bool CanGiveWay => IsBorned && curHp > 0 && category != EnemyCategory.Boss && !isStopAnimator
        && curStateType is (StateType.Move or StateType.Idle or StateType.Hurt or StateType.Back);

    protected void Shift(Vector3 by)
    {
        if (moveControl is { Enabled: true } body) body.Move(by);
    }

    private float Slowed(float speed) => IsFrozen ? 0 : speed * SlowDown;
}
