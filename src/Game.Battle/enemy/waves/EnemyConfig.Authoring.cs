using System.Numerics;

namespace Game.Battle;

/// <summary>Authoring functions of an entry, and its export to a record.</summary>
public sealed partial class EnemyConfig
{
    public EnemyConfigData Serialize()
    {
        var isInScene = enemyCome == EnemyComeAnimation.DefaultIdle;
        return new EnemyConfigData
        {
            enemyType = enemyType, NextTime = nextTime, enemyLevel = enemyLevel, enemyBuffLevel = enemyBuffLevel,
            spawnPointType = spawnPointType,
            CreatPos = spawnPointType == SpawnPointType.WithPoint && spawnPoint != null ? TransformTransition.ToDataWorld(spawnPoint) : null,
            CreatPositionOfView = posOfView, lookRight = lookRight, dropID = dropID,
            enemyCome = enemyCome, idleType = idleType, groupIndex = groupIndex, waveIndex = waveIndex,
            searchRadius = searchRadius, isElite = isElite, eliteScale = eliteScale, hpAdd = hpAdd, attackAdd = attackAdd,
            isStartTeam = isStartTeam, isKeyEnemy = isKeyEnemy, speed = speed, specialBox = specialBox,
            firstWaveDelay = firstWaveDelay, waveDelay = waveDelay,
            sceneEnemy = isInScene && GetInChildren<Enemy>(true) is { } enemy ? ToData(enemy) : null,
            path = isInScene || enemyCome == EnemyComeAnimation.Move ? Get<MovePathLine>()?.Serialize() : null,
        };
    }

    public Transform CreatePoint()
    {
        spawnPoint = MyBezier.CreatePoint("spawnPoint", Transform);
        spawnPoint.Object.Add<SpawnPoint>();
        return spawnPoint;
    }

    /// <summary>Creates the monster as a child of its entry. Only for monsters that are there before the fight.</summary>
    public Enemy? CreateEnemy()
    {
        if (GetInChildren<Enemy>(true) != null)
        {
            Log.Error("屌丝，下面有一个怪物了");
            return null;
        }
        // The template may have been added just now.
        SpawnManager.Instance.InitDic();
        var enemyObject = SpawnManager.Instance.GetBuildObjectInEdit(GetPrefabName(enemyType), Transform);
        enemyObject?.Show();
        if (enemyObject?.Get<Enemy>() is not { } enemy) return null;
        // It is only shown, at the size that it has in the fight.
        enemy.Enabled = false;
        enemy.Transform.LocalScale = Vector3.One;
        return enemy;
    }

    public void CreateMovePath()
    {
        if (Get<MovePathLine>() != null) Log.Error("屌丝，已经有路径线了!");
        else Object.Add<MovePathLine>();
    }

    private static SceneEnemyData ToData(Enemy enemy)
    {
        var data = new SceneEnemyData();
        data.selfData.localPosition = enemy.Transform.Position;
        data.selfData.localRotation = enemy.Transform.Angles;
        data.selfData.localScale = enemy.animator.Transform.LocalScale;
        if (enemy.moveControl is { } body)
        {
            data.center = body.center;
            data.radius = body.radius;
            data.height = body.height;
        }
        return data;
    }
}
