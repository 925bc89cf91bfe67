namespace Game.Battle;

/// <summary>The monsters and level parts in the battle. They register and unregister themselves.</summary>
public sealed partial class GameControl
{
    /// <summary>Duration of a stop that doesn't end by itself.</summary>
    public const float MAX_TM = 100000;
    private const float MinMonsterDistance = 0.4f;
    private const float StepBackSeconds = 0.3f;
    /// <summary>Crowded monsters, and the two fighters of a duel, move apart up to this distance at this speed.</summary>
    private const float MinSeparation = 0.95f;
    private const float SeparationSpeed = 1.5f;

    public float layerDistance = 0.2f;

    /// <summary>All living monsters.</summary>
    public readonly List<Enemy> LevelEnemys = [];
    /// <summary>Monsters whose entrance is over.</summary>
    public readonly List<Enemy> enemysBorned = [];
    /// <summary>All living monsters, and the legs of the crab, which are hit separately.</summary>
    public RoleBase[] MonstersAndLegs => [.. LevelEnemys, .. zorcrennith?.legs.Where(static leg => !leg.isDead) ?? []];
    public readonly List<BlockBuild> blockBuilds = [];
    public readonly List<GroundBoard> groundBoards = [];
    /// <summary>Depths of the lanes: the middle one, then the near ones, then the outer ones.</summary>
    public readonly float[] layerXs = new float[5];
    public float MiddleLaneX => layerXs[0];

    public int curAttackBossEnemyNum { get; private set; }
    public int curAttackNormalEnemyNum { get; private set; }
    public bool HasEnemies => curAttackNormalEnemyNum + curAttackBossEnemyNum > 0;

    private readonly List<BlockCollider> blockColliders = [];
    private bool isSort;

    /// <summary>The piece of looping scenery that lies furthest ahead.</summary>
    public CycleBG? LastCycleBG
    {
        get;
        set
        {
            if (value == null || field == null || value.Transform.Position.Z > field.Transform.Position.Z) field = value;
        }
    }

    public void AddEnemyInList(Enemy enemy)
    {
        if (LevelEnemys.Contains(enemy)) return;
        LevelEnemys.Add(enemy);
        CountEnemy(enemy, 1);
    }

    public void RemoveEnemyInList(Enemy enemy)
    {
        if (LevelEnemys.Remove(enemy)) CountEnemy(enemy, -1);
    }

    public void RegisterEnemysBorned(Enemy enemy) => AddOnce(enemysBorned, enemy);
    public void UnregisterEnemysBorned(Enemy enemy) => enemysBorned.Remove(enemy);
    public void AddToColliders(BlockCollider collider) => AddOnce(blockColliders, collider);
    public void RemoveCollider(BlockCollider collider) => blockColliders.Remove(collider);
    public void AddToBoards(GroundBoard board) => AddOnce(groundBoards, board);
    public void RegisterBlockBuild(BlockBuild build) => AddOnce(blockBuilds, build);
    public void UnregisterBlockBuild(BlockBuild build) => blockBuilds.Remove(build);

    public void SetBlock(bool isBlock)
    {
        foreach (var collider in blockColliders) collider.SetBlock(isBlock);
    }

    /// <summary>Sorts the platforms along the lane and numbers them, once.</summary>
    public void SortBoards()
    {
        if (isSort) return;
        isSort = true;
        groundBoards.Sort(static (a, b) => CompareUtil.TransformCompare(a.Transform, b.Transform));
        for (var i = 0; i < groundBoards.Count; i++) groundBoards[i].index = i;
    }

    public void InitLayerX(float x)
    {
        layerXs[0] = x;
        layerXs[1] = x + layerDistance / 2;
        layerXs[2] = x - layerDistance / 2;
        layerXs[3] = x + layerDistance;
        layerXs[4] = x - layerDistance;
    }

    public void SetEnemysVisible(bool isShow) => ForEachEnemy(enemy =>
    {
        if (enemy.category != EnemyCategory.Boss) enemy.SetBody(isShow);
    });

    /// <summary>Freezes the sender's opponents, or releases them.</summary>
    public void SetStopAnimator(RoleBase sender, bool isStop)
    {
        if (DataManager.Instance.GetIsPVP) SkillTargets.RivalOf(sender)?.SetInterrupt(MAX_TM, isStop);
        else if (sender.roleBaseType != RoleBaseType.AidPlayer) ForEachEnemy(enemy => enemy.SetInterrupt(MAX_TM, isStop));
    }

    public void KillAllEnemyWhenWin() => ForEachEnemy(enemy =>
    {
        if (!enemy.isLastEnemy) enemy.SetDeadEffect();
    });

    /// <summary>Runs with each hit, so it must not allocate.</summary>
    public void SetEnemyBlock(bool isBlock)
    {
        for (var i = LevelEnemys.Count - 1; i >= 0; i--) LevelEnemys[i].SetBlock(isBlock);
    }

    public void SetEnemyIgnoreCd(bool isIgnore) => ForEachEnemy(enemy => enemy.SetIgnoreCd(isIgnore));

    public void NoticeEnemy(Enemy.StopReason reason)
    {
        StopAttackPlayer = true;
        ForEachEnemy(enemy => enemy.StopAttackPlayer(reason));
    }

    public void ChangeEnemyTarget(Player target) => ForEachEnemy(enemy =>
    {
        if (enemy.target != target) enemy.CheckAttackTarget();
    });

    /// <summary>For developers: makes all monsters check whether the player's companion is a target.</summary>
    public void TestChangeTarget()
    {
        if (curPet != null) ChangeEnemyTarget(curPet);
    }

    /// <summary>Iterates over a copy, because the action may remove the monster.</summary>
    private void ForEachEnemy(Action<Enemy> action)
    {
        foreach (var enemy in LevelEnemys.ToArray()) action(enemy);
    }

    /// <summary>
    /// When two monsters overlap, the first one steps back. Looks at separate pairs of neighbours:
    /// the first and the second, the third and the fourth, and so on.
    /// </summary>
    private void CorrectOverlap()
    {
        if (LevelEnemys.Count < 2 || StopAttackPlayer) return;
        LevelEnemys.Sort(static (a, b) => CompareUtil.TransformCompare(a.Transform, b.Transform));
        for (var i = 0; i + 1 < LevelEnemys.Count; i += 2)
        {
            var first = LevelEnemys[i];
            var second = LevelEnemys[i + 1];
            if (!first.GetIsCanBeCorrect() || !second.GetIsCanBeCorrect()) continue;
            if (second.Transform.Position.Z - first.Transform.Position.Z >= MinMonsterDistance) continue;
            first.backTime = StepBackSeconds;
            first.ChangeStateOut(Enemy.StateType.Back);
        }
    }

    /// <summary>Pushes neighbours of the last sorting, and the two fighters of a duel, apart. They slide, without a step animation.</summary>
    private void KeepApart()
    {
        for (var i = 0; i + 1 < LevelEnemys.Count; i++) KeepApart(LevelEnemys[i], LevelEnemys[i + 1]);
        if (curPlayer != null && curPVPPlayer != null) KeepApart(curPlayer, curPVPPlayer);
    }

    private static void KeepApart(RoleBase first, RoleBase second)
    {
        if (!first.CanBePushedAside || !second.CanBePushedAside) return;
        var offset = second.Transform.Position - first.Transform.Position;
        if (MathF.Abs(offset.Z) >= MinSeparation || MathF.Abs(offset.Y) >= MinSeparation) return;
        var direction = offset.Z < 0 ? -1 : 1;
        var pushDistance = Math.Min((MinSeparation - MathF.Abs(offset.Z)) / 2, SeparationSpeed * Time.Step) * direction;
        first.PushAside(-pushDistance);
        second.PushAside(pushDistance);
    }

    private void CountEnemy(Enemy enemy, int change)
    {
        // Crystals can't be defeated: if they counted, the fight would never end.
        if (enemy.enemyType == EnemyType.CryStal) return;
        if (enemy.category == EnemyCategory.Boss) curAttackBossEnemyNum += change;
        else curAttackNormalEnemyNum += change;
    }

    private static void AddOnce<T>(List<T> list, T item)
    {
        if (!list.Contains(item)) list.Add(item);
    }
}
