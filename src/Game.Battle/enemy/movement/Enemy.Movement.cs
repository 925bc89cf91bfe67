using System.Numerics;

namespace Game.Battle;

/// <summary>Walking, falling and being thrown. Only the controller moves the monster, and not while it is switched off.</summary>
public abstract partial class Enemy
{
    private const float MinPushSpeed = 0.5f;
    internal const float FeetRayHeight = 0.3f;
    /// <summary>
    /// Half the thickness of the box that stops heroes, plus the gap that a body keeps from it. With a larger gap, each attack of a
    /// hero who pushes against the box would move it a little, until he stands in the monster.
    /// </summary>
    internal const float BlockHalfThickness = 0.051f;
    protected static readonly Vector3 BlockOffset = new(0, 1, 0.3f);

    // Drawn for each life.
    public float runSpeed { get; set; }
    public float walkSpeed { get; set; }
    public float backStateTime { get; set; }

    public float moveSpeed { get; set; }
    public float curSpeedY { get; set; }
    public float nextSpeedY { get; set; }
    /// <summary>Remaining speed of a push along the lane.</summary>
    public float curSpeedZ { get; set; }
    public float curDrag { get; set; }
    /// <summary>Position to which the push leads next.</summary>
    public Vector3 nextPosition { get; set; }

    /// <summary>The part of an attack that carries the monster. Any other push replaces it, and continues when that part has ended.</summary>
    internal Component? carryingPart { get; set; }

    private float canPlayTm;
    private float endInterruptTm;
    private SceneObject? block;

    public bool isStopAnimator { get; protected set; }

    /// <summary>Stops heroes, but nobody else.</summary>
    public SceneObject Block
    {
        get
        {
            if (block.Exists()) return block;
            block = new SceneObject("阻挡框", spawnParentTF) { Layer = ConstData.PlayerOnlyLayer };
            block.Hide();
            block.Transform.LocalPosition = BlockOffset;
            block.Transform.LocalScale = new Vector3(1, 2, 0.1f);
            block.Add<ContactBox>();
            return block;
        }
    }

    public virtual void SetBlock(bool isBlock) => SetBlockActive(category == EnemyCategory.SuperElite && isBlock);

    /// <summary>
    /// Shows or hides the box. If the hero touches its position, or stands between it and the middle of the monster, it appears beside him
    /// instead. Otherwise it would push him behind the monster or into the next one, and his attacks would hit nobody.
    /// </summary>
    protected void SetBlockActive(bool isActive)
    {
        if (isActive)
        {
            Block.Transform.LocalPosition = BlockOffset;
            if (GameControl.Instance?.curPlayer is { } hero)
            {
                var heroZ = hero.Transform.Position.Z;
                var isHeroBetween = (heroZ - Transform.Position.Z) * (Block.Transform.Position.Z - heroZ) > 0;
                if (isHeroBetween || IsBlockAt(hero)) PlaceBlockBeside(hero);
            }
        }
        Block.SetActive(isActive);
    }

    /// <summary>Whether the box would touch the hero, however high he is.</summary>
    internal bool IsBlockAt(Player hero)
    {
        var distance = MathF.Abs(Block.Transform.Position.Z - hero.Transform.Position.Z);
        return distance < hero.characterControllerRadius + BlockHalfThickness;
    }

    /// <summary>Moves the box to the side of the hero on which the monster is, where it still stops his dashes.</summary>
    internal void PlaceBlockBeside(Player hero)
    {
        var heroZ = hero.Transform.Position.Z;
        var distance = hero.characterControllerRadius + BlockHalfThickness;
        Tool.SetPositionZ(Block.Transform, Transform.Position.Z > heroZ ? heroZ + distance : heroZ - distance);
    }

    public virtual void DoMove(float speed) => DoMove(speed, canBeSlowed: true);

    /// <summary>Moves the monster in the direction in which it looks.</summary>
    public virtual void DoMove(float speed, bool canBeSlowed)
    {
        if (canBeSlowed) speed = GetSlowedSpeed(speed);
        if (curStateType != StateType.Floating) curFloatingValue = 0;
        MoveBy(Transform.Forward * speed * Time.Step);
    }

    public void DomoveY(float speed) => MoveBy(Transform.Up * GetSlowedSpeed(speed) * Time.Step);

    public override void AddForce(Vector3 force)
    {
        curSpeedY = force.Y;
        curSpeedZ = force.Z;
        carryingPart = null;
    }

    public override void DoForceMove() => ForceMove();

    /// <summary>Moves the monster by one step of a push, which slows down.</summary>
    public virtual void ForceMove()
    {
        if (MathF.Abs(curSpeedZ) <= MinPushSpeed)
        {
            curSpeedZ = 0;
            return;
        }
        var nextSpeedZ = MathF.Sign(curSpeedZ) * Math.Max(MathF.Abs(curSpeedZ) - curDrag * Time.Step, 0);
        MoveBy(new Vector3(0, 0, Time.Step * (curSpeedZ + nextSpeedZ) / 2 * PoisonSpeedFactor));
        curSpeedZ = nextSpeedZ;
        nextPosition = Transform.Position + new Vector3(0, 0, nextSpeedZ * Time.Step);
    }

    /// <summary>Poison slows the monster further down with every call.</summary>
    public override void ConstSpeedMove()
    {
        var speedFactor = IsFrozen ? 0 : PoisonSpeedFactor;
        curSpeedY *= speedFactor;
        curSpeedZ *= speedFactor;
        MoveBy(new Vector3(0, curSpeedY, curSpeedZ) * Time.Step);
    }

    /// <summary>Throws the monster back from a wall or the edge of the screen.</summary>
    public void BoundRebound()
    {
        curSpeedZ = curSpeedZ > 0 ? -MathF.Abs(boundForce.Z) : MathF.Abs(boundForce.Z);
        curSpeedY = boundForce.Y;
        cameraShark?.Show();
    }

    /// <summary>Moves the monster by one step of a jump or fall.</summary>
    public virtual void Down()
    {
        var isStanding = isGround && curSpeedY <= 0;
        if (!isGravity || isStanding) return;
        nextSpeedY = curSpeedY - curGravity * Time.Step;
        var stepY = Time.Step * (curSpeedY + nextSpeedY) / 2;
        // At full speed, a monster could pass a thin board within one step.
        var rayStart = groundPoint.Position + new Vector3(0, FeetRayHeight, 0);
        if (stepY < 0 && Contacts.Ray(rayStart, -Vector3.UnitY, out var hit, FeetRayHeight - stepY, ConstData.GroundLayerMask))
        {
            stepY = Math.Max(stepY, Math.Min(FeetRayHeight - hit.Distance, 0));
        }
        MoveBy(new Vector3(0, stepY, 0));
        curSpeedY = nextSpeedY;
    }

    public override void Rotate(Vector3 forward)
    {
        // Along the lane the rotation is always exactly 0 or 180 degrees, because other code checks which of the two it is.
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

    /// <summary>Turns only if the target has clearly passed the monster.</summary>
    public void SetRotationToTarget()
    {
        if (MathF.Abs(distanceToPlayer) <= 1) return;
        var isTargetBehind = distanceToPlayer > 0 == IsLookRight;
        if (isTargetBehind) Rotate(new Vector3(0, 0, -distanceToPlayer));
    }

    public void Mirror(bool isLeft)
    {
        var scale = animator.Transform.LocalScale;
        animator.Transform.LocalScale = scale with { X = isLeft ? -MathF.Abs(scale.X) : MathF.Abs(scale.X) };
    }

    public void SetMirrorNormal() => Mirror(false);

    /// <summary>Pauses the animation for this time, or resumes it.</summary>
    public override void SetInterrupt(float seconds, bool isStart)
    {
        if (isStart == isStopAnimator) return;
        isStopAnimator = isStart;
        if (isStart) endInterruptTm = Time.Now + seconds;
        animator.Enabled = !isStart;
    }

    /// <summary>Plays the sound of the steps, once the last one has ended.</summary>
    public void playMoveAudio()
    {
        if (moveAC == null || Time.Now < canPlayTm) return;
        SoundManager.self?.SetEffectAC(moveAC);
        canPlayTm = Time.Now + moveAC.Length;
    }

    /// <summary>Not a boss, nor a monster that attacks, flies or is held.</summary>
    public override bool CanBePushedAside => IsBorned && curHp > 0 && category != EnemyCategory.Boss && !isStopAnimator
        && curStateType is (StateType.Move or StateType.Idle or StateType.Hurt or StateType.Back);

    protected void MoveBy(Vector3 offset)
    {
        if (moveControl is { Enabled: true } body) body.Move(offset);
    }

    private float GetSlowedSpeed(float speed) => IsFrozen ? 0 : speed * PoisonSpeedFactor;
}
