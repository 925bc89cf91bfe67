using System.Numerics;

namespace Game.Battle;

/// <summary>A box that hits what it touches: a fist, a shot, a burning spot. It flies ahead if it has a speed, and ends by itself.</summary>
public sealed class EffectCollider : RoleSpawn
{
    public enum AttackMode
    {
        /// <summary>Hits nobody.</summary>
        Once = 0,
        /// <summary>Hits targets repeatedly while they stay inside.</summary>
        Loop = 1,
        /// <summary>Hits a target when it enters.</summary>
        Collider = 2,
    }

    public enum SceneAffectMode
    {
        Null = 0, Destroy = 1, Stay = 2,
    }

    public int attackTargetLayer;
    public bool isAutoDestroy = true;
    public float autoDestroyDelayTime = 1;
    public SoundClip? bornAC;
    /// <summary>Pooled effects, shown where the box hits and where it ends.</summary>
    public string hitBiontEffectObj = "";
    public string destroyEffectObj = "";
    public bool isPenetrateTarget;
    public SceneAffectMode sceneAffectMode;
    public AttackMode attackMode = AttackMode.Collider;
    public float attackCd;
    public float triggerDelayTime;
    public bool isAutoStopTrigger;
    public float autoStopTriggerTime;
    /// <summary>Keeps its direction instead of aiming at the target.</summary>
    public bool isHorizontal;
    public float speed;

    private ContactBox? myBoxCollider;
    private float curAutoDestroyDelayTime;
    private float curAttackCdTime;
    private bool curIsPauseAttack;
    private float curSpeed;
    private int loopEnemyCnt;
    private bool isInitialized;

    public Transform CurTransform => Transform;

    private ContactBox? Box => myBoxCollider ??= Get<ContactBox>();

    private bool HitsMonsters => attackTargetLayer == ConstData.EnemyLayer;

    protected override void SubInit()
    {
        var isDuel = DataManager.Instance.GetIsPVP;
        attackTargetLayer = roleSelf!.Master.roleBaseType switch
        {
            RoleBaseType.Player or RoleBaseType.AidPlayer or RoleBaseType.Pet => isDuel ? ConstData.PlayerLayer : ConstData.EnemyLayer,
            RoleBaseType.Enemy or RoleBaseType.PVPPlayer or RoleBaseType.PVPPet => ConstData.PlayerLayer,
            _ => attackTargetLayer,
        };
        if (isHorizontal) Get<RangeRotate>()?.Init(roleSelf, roleTarget);
        else AimAtTarget();
        SoundManager.self?.SetEffectAC(bornAC);
        SetBoxEnabled(triggerDelayTime <= 0);
        if (triggerDelayTime > 0) Tool.RunDelayed(this, () => SetBoxEnabled(true), triggerDelayTime, isIgnoreTimeScale: false);
        if (isAutoStopTrigger) Tool.RunDelayed(this, () => SetBoxEnabled(false), autoStopTriggerTime, isIgnoreTimeScale: false);
        curAutoDestroyDelayTime = Time.Now + autoDestroyDelayTime;
        curIsPauseAttack = attackMode == AttackMode.Loop;
        curSpeed = speed;
        isInitialized = true;
    }

    protected override void OnDisabled()
    {
        isInitialized = false;
        // One that is hidden together with its owner must not come back with him: it has no time left to end it.
        Object.Hide();
    }

    protected override void Update()
    {
        if (!isInitialized) return;
        if (curSpeed != 0) Transform.Position += Transform.Forward * curSpeed * Time.Step;
        if (attackMode == AttackMode.Loop && curIsPauseAttack && Time.Now >= curAttackCdTime)
        {
            curAttackCdTime = Time.Now + attackCd;
            curIsPauseAttack = false;
            loopEnemyCnt = 0;
        }
        if (isAutoDestroy && Time.Now >= curAutoDestroyDelayTime) EndWithEffect();
    }

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (isInitialized && attackMode == AttackMode.Collider) HandleContact(other);
    }

    protected override void OnTriggerStay(SceneObject other)
    {
        if (isInitialized && attackMode == AttackMode.Loop && !curIsPauseAttack) HandleContact(other);
    }

    /// <summary>
    /// Number of hits that complete a round of repeated damage: one per living monster inside the box.
    /// Hits on the dead don't count.
    /// </summary>
    public int getLoopAttackEnemyCount()
    {
        if (GameControl.Instance is not { } battle || Box is not { } box) return 0;
        var count = 0;
        var direction = Transform.Angles == default ? 1 : -1;
        var scale = Transform.WorldScale;
        foreach (var enemy in battle.LevelEnemys)
        {
            if (enemy is Zorcrennith { CurStageI: 0 }) count += 3;
            if (enemy.curStateType == Enemy.StateType.Dead) continue;
            var offset = Vector3.Abs(enemy.Transform.Position - Transform.Position - new Vector3(0, box.center.Y, direction * box.center.Z));
            var isInside = offset.Z <= scale.Z * box.size.Z * 0.5f + enemy.characterControllerRadius * 0.5f
                && offset.Y <= scale.Y * box.size.Y * 0.5f + enemy.characterControllerHeight;
            if (isInside) count++;
        }
        return count;
    }

    private void HandleContact(SceneObject other)
    {
        // Hitboxes ignore each other.
        if (other.Get<EffectCollider>() != null) return;
        if (other.Layer == attackTargetLayer)
        {
            HitTarget(other);
        }
        else if (other.Layer == ConstData.GroundLayer)
        {
            if (sceneAffectMode == SceneAffectMode.Stay) curSpeed = 0;
            if (sceneAffectMode == SceneAffectMode.Destroy) EndWithEffect();
        }
        else if (other.Layer == ConstData.PlayerAndEnemyLayer && other.GetInParents<BlockBuild>(true) is { } wall)
        {
            wall.ReceiveAttack(attacker: null, attackParam: null);
            Launch(hitBiontEffectObj, other.Transform.Position);
            if (!isPenetrateTarget) EndWithEffect();
        }
    }

    private void HitTarget(SceneObject other)
    {
        var victim = other.GetInParents<RoleBase>(true);
        // In duels the owner is on the layer of the targets. His shots don't end at his own body.
        if (victim == roleSelf!.Master) return;
        if (HitsMonsters)
        {
            // A shot that ends here must not be wasted on the body of the crab while only its legs can be hurt.
            if (!isPenetrateTarget && victim is Enemy enemy) victim = enemy.GetTargetPart(roleSelf);
            if (victim is Enemy or Leg)
            {
                DealHit(victim);
                damagePoint?.Sound(victim);
                damagePoint?.Shake();
                if (victim is not Enemy { curStateType: Enemy.StateType.Dead }) loopEnemyCnt++;
            }
        }
        else if (victim == roleTarget && victim is Player hero)
        {
            curIsPauseAttack = true;
            hero.SetDodge(isStart: false, roleSelf!, dodgeRadius: 0);
            DealHit(hero);
        }
        Launch(hitBiontEffectObj, other.Transform.Position);
        if (!isPenetrateTarget) EndWithEffect();
        if (attackMode != AttackMode.Loop) return;
        var isRoundComplete = HitsMonsters ? loopEnemyCnt >= getLoopAttackEnemyCount() : DataManager.Instance.gameMode != GameMode.PVP;
        if (isRoundComplete) curIsPauseAttack = true;
    }

    private void EndWithEffect()
    {
        Launch(destroyEffectObj, Transform.Position);
        Object.Hide();
    }

    private void AimAtTarget()
    {
        if (roleTarget == null) return;
        var aimPoint = roleSelf switch
        {
            Enemy monster => monster.attackPoint,
            Wingman companion => companion.attackPoint,
            _ => (Vector3?)null,
        };
        if (aimPoint is { } point) Transform.LookAt(point + roleTarget.characterControllerCenter);
    }

    private void SetBoxEnabled(bool isOn)
    {
        if (Box is { } box) box.Enabled = isOn;
    }
}
