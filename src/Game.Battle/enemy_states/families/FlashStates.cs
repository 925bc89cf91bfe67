using System.Numerics;

namespace Game.Battle;

// States of monsters that vanish before a hit lands.

/// <summary>The monster vanishes and reappears behind the hero, or in front of him if there is a wall behind. Then it attacks.</summary>
public sealed class FlashHyperDrevon : EnemyBehaviour
{
    public float disZWithPlayer = 1.3f;
    /// <summary>Animation progress at which the monster disappears and reappears elsewhere.</summary>
    public float flashTm = 0.6f;
    public string flashEffectName = "";

    private bool isFlash;

    protected override Enemy.StateType OwnState => Enemy.StateType.Flash;

    protected override void Enter(in StateInfo state) => isFlash = false;

    protected override void UpdateState(in StateInfo state)
    {
        if (state.HasJustReached(flashTm, ref isFlash))
        {
            SpawnFlashEffect();
            if (Hero is { } hero) MoveBehindHero(hero);
            target.LookTarget();
            SpawnFlashEffect();
        }
        if (state.NormalisedTime < 1) return;
        target.CurAttack = 0;
        EnterState(Enemy.StateType.Attack);
    }

    private void MoveBehindHero(Player hero)
    {
        var backward = hero.IsLookRight ? -Vector3.UnitZ : Vector3.UnitZ;
        var rayStart = hero.Transform.Position + new Vector3(0, Enemy.FeetRayHeight, 0);
        var direction = Contacts.Ray(rayStart, backward, out _, disZWithPlayer, ConstData.GroundLayerMask) ? -backward : backward;
        target.Transform.Position = RoleBase.GetPoint(hero.Transform.Position) + direction * disZWithPlayer;
    }

    private void SpawnFlashEffect()
    {
        if (flashEffectName == "") return;
        DataManager.Instance.fightPool.Spawn(
            flashEffectName, target.Transform.Position, target.Transform.Rotation, parentTF: null, isAutoShow: true, isAdd: false);
    }
}

/// <summary>A monster that was left behind may vanish instead of running after the hero.</summary>
public sealed class MoveHyperDrevon : MoveNormalEnemy
{
    protected override void StateEnter() { }

    protected override bool OutOfCameraAction() => !((IFlash)target).SetFlash() && base.OutOfCameraAction();
}

/// <summary>The boss creates three copies of itself: one on each side of its lane, and one on the hero's side.</summary>
public sealed class HPChangeHyperDrevonBoss : HPChangeBoss
{
    private const string avatarName = "HyperDrevonAvatar";

    public float avatarDisWithPlayer = 1;
    public float spawnAvatarTm = 0.5f;

    protected override void StateUpdate(in StateInfo state)
    {
        if (target is not HyperDrevonBoss { isSpawnAvatar: false } boss || state.NormalisedTime < spawnAvatarTm) return;
        boss.isSpawnAvatar = true;
        SpawnAvatars(boss);
    }

    private void SpawnAvatars(HyperDrevonBoss boss)
    {
        var position = boss.Transform.Position;
        var heroSideZ = (Hero?.Transform.Position.Z ?? position.Z) >= position.Z ? avatarDisWithPlayer : -avatarDisWithPlayer;
        Vector3[] offsets = [new(-avatarDisWithPlayer, 0, 0), new(avatarDisWithPlayer, 0, 0), new(0, 0, heroSideZ)];
        foreach (var offset in offsets)
        {
            var spawned = DataManager.Instance.fightPool.Spawn(
                avatarName, position + offset, boss.Transform.Rotation, parentTF: null, isAutoShow: true, isAdd: false);
            if (spawned?.Object.Get<HyperDrevonAvatar>() is not { } avatar) continue;
            boss.AddAvatar(avatar);
            var config = avatar.Object.GetOrAdd<EnemyConfig>();
            config.enemyType = avatar.enemyType;
            config.enemyLevel = boss.level;
            config.enemyBuffLevel = boss.buffLevel;
            config.dropID = -1;
            config.enemyCome = EnemyComeAnimation.Attack;
            avatar.SpawnInit(config);
        }
    }
}

public sealed class AttackHyperDrevonAvatar : AttackNormalEnemy
{
    protected override void AfterAttack()
    {
        if (target.GetIsOnTrack()) base.AfterAttack();
        else EnterState(Enemy.StateType.MoveToTrack);
    }
}
