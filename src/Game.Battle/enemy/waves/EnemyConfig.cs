using System.Numerics;

namespace Game.Battle;

public enum SpawnPointType
{
    None = 0, WithPoint = 1, WithPlayer = 2,
}

/// <summary>Position and size of a monster that is there before the fight.</summary>
public sealed class SceneEnemyData : IDataSerializable
{
    public TransformData selfData = new();
    public Vector3 center;
    public float radius;
    public float height;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("selfData", ref selfData!);
        data.Serialize("center", ref center);
        data.Serialize("radius", ref radius);
        data.Serialize("height", ref height);
    }
}

public sealed class EnemyConfigData : IDataSerializable
{
    public EnemyType enemyType;
    public float NextTime;
    public SpawnPointType spawnPointType;
    public TransformData? CreatPos;
    public float CreatPositionOfView = 1;
    public bool lookRight;
    public int dropID = -1;
    public int enemyLevel;
    public int enemyBuffLevel;
    public EnemyComeAnimation enemyCome;
    public IdleType idleType;
    public int groupIndex;
    public int waveIndex;
    public float searchRadius;
    public bool isElite;
    public Vector3 eliteScale = Vector3.One;
    public float hpAdd = 1;
    public float attackAdd = 1;
    public bool isStartTeam;
    public bool isKeyEnemy;
    public float speed;
    public bool specialBox;
    public float firstWaveDelay;
    public float waveDelay;
    public SceneEnemyData? sceneEnemy;
    public MovePathLineData? path;

    public void Serialize(DataSerializer data)
    {
        data.SerializeEnum("enemyType", ref enemyType);
        data.Serialize("NextTime", ref NextTime);
        data.SerializeEnum("spawnPointType", ref spawnPointType);
        data.Serialize("CreatPos", ref CreatPos);
        data.Serialize("CreatPositionOfView", ref CreatPositionOfView);
        data.Serialize("lookRight", ref lookRight);
        data.Serialize("dropID", ref dropID);
        data.Serialize("enemyLevel", ref enemyLevel);
        data.Serialize("enemyBuffLevel", ref enemyBuffLevel);
        data.SerializeEnum("enemyCome", ref enemyCome);
        data.SerializeEnum("idleType", ref idleType);
        data.Serialize("groupIndex", ref groupIndex);
        data.Serialize("waveIndex", ref waveIndex);
        data.Serialize("searchRadius", ref searchRadius);
        data.Serialize("isElite", ref isElite);
        data.Serialize("eliteScale", ref eliteScale);
        data.Serialize("hpAdd", ref hpAdd);
        data.Serialize("attackAdd", ref attackAdd);
        data.Serialize("isStartTeam", ref isStartTeam);
        data.Serialize("isKeyEnemy", ref isKeyEnemy);
        data.Serialize("speed", ref speed);
        data.Serialize("specialBox", ref specialBox);
        data.Serialize("firstWaveDelay", ref firstWaveDelay);
        data.Serialize("waveDelay", ref waveDelay);
        data.Serialize("sceneEnemy", ref sceneEnemy);
        data.Serialize("path", ref path);
    }
}

/// <summary>One monster of a wave: its kind, and where and how it enters.</summary>
public sealed partial class EnemyConfig : Component, IStorage<EnemyConfigData>
{
    /// <summary>Minimum distance from the ends of the stage at which a monster appears.</summary>
    private const float StageEndMargin = 1.5f;
    private const float RayStartHeight = 50;
    private const float RayLength = 100;

    public EnemyType enemyType;
    public float nextTime;
    /// <summary>-1 uses the value of the level.</summary>
    public int enemyLevel = -1;
    public int enemyBuffLevel = -1;
    public SpawnPointType spawnPointType;
    public Transform? spawnPoint;
    public float posOfView = 1;
    public bool lookRight;
    /// <summary>-1 if the monster carries no loot.</summary>
    public int dropID;
    public EnemyComeAnimation enemyCome;
    public IdleType idleType;
    public int groupIndex = -1;
    public int waveIndex = -1;
    public float searchRadius;
    public bool isElite;
    public Vector3 eliteScale = Vector3.One;
    public float hpAdd = 1;
    public float attackAdd = 1;
    public bool isStartTeam;
    public bool isKeyEnemy;
    public float speed;
    public bool specialBox;
    public float firstWaveDelay = 5;
    public float waveDelay = 10;
    public SceneEnemyData? sceneEnemyData;

    private static GameControl? Battle => GameControl.Instance;

    public void Deserialize(EnemyConfigData data)
    {
        enemyType = data.enemyType;
        nextTime = data.NextTime;
        enemyLevel = data.enemyLevel;
        enemyBuffLevel = data.enemyBuffLevel;
        spawnPointType = data.spawnPointType;
        posOfView = data.CreatPositionOfView;
        lookRight = data.lookRight;
        dropID = data.dropID;
        enemyCome = data.enemyCome;
        idleType = data.idleType;
        groupIndex = data.groupIndex;
        waveIndex = data.waveIndex;
        searchRadius = data.searchRadius;
        isElite = data.isElite;
        eliteScale = data.eliteScale;
        hpAdd = data.hpAdd;
        attackAdd = data.attackAdd;
        isStartTeam = data.isStartTeam;
        isKeyEnemy = data.isKeyEnemy;
        speed = data.speed;
        specialBox = data.specialBox;
        firstWaveDelay = data.firstWaveDelay;
        waveDelay = data.waveDelay;
        if (spawnPointType == SpawnPointType.WithPoint && data.CreatPos != null)
        {
            TransformTransition.TransformData2InfoWorld(CreatePoint(), data.CreatPos);
        }
        if (enemyCome == EnemyComeAnimation.DefaultIdle)
        {
            if (Battle != null) sceneEnemyData = data.sceneEnemy;
            else if (data.sceneEnemy is { } placement && CreateEnemy() is { } enemy) PlaceInScene(enemy, placement);
        }
        var usesPath = enemyCome is EnemyComeAnimation.DefaultIdle or EnemyComeAnimation.Move;
        if (usesPath && data.path != null) Object.Add<MovePathLine>().Deserialize(data.path);
    }

    public Enemy? SpawnEnemy()
    {
        var position = GetSpawnPoint();
        var rotation = EulerAngles.RotationToward(lookRight ? Vector3.UnitZ : -Vector3.UnitZ, Vector3.UnitY);
        var templateName = GetPrefabName(enemyType);
        var spawned = DataManager.Instance.fightPool.Spawn(templateName, position, rotation, parentTF: null, isAutoShow: true, isAdd: false);
        var enemy = spawned?.Object.Get<Enemy>();
        if (enemy != null && enemyCome == EnemyComeAnimation.DefaultIdle && sceneEnemyData is { } placement) PlaceInScene(enemy, placement);
        // A boss always has an entrance.
        if (GetIsBoss()) enemyCome = EnemyComeAnimation.ComeAnimation;
        enemy?.SpawnInit(this);
        return enemy;
    }

    public Vector3 GetSpawnPoint()
    {
        var laneX = Battle?.MiddleLaneX ?? Transform.Position.X;
        var heroPosition = Battle?.curPlayer?.Transform.Position ?? Transform.Position;
        if (spawnPointType == SpawnPointType.WithPoint && spawnPoint != null) return GetPoint(spawnPoint.Position);
        if (spawnPointType == SpawnPointType.WithPlayer) return GetPoint(heroPosition with { X = laneX });
        if (enemyType == EnemyType.ThessikCoin && StageBounds.Current is { } stage)
        {
            return GetPoint(new Vector3(laneX, heroPosition.Y, lookRight ? stage.Low.Z + 1 : stage.High.Z - 1));
        }
        return GetPoint((GetInParents<EnemyCreat>(true)?.Transform.Position ?? Transform.Position) with { X = laneX });
    }

    public Vector3 GetPoint(Vector3 spawnPosition)
    {
        var z = spawnPosition.Z + posOfView;
        return GetPosition(spawnPosition with { Z = StageBounds.Current?.ClampInside(z, StageEndMargin) ?? z });
    }

    /// <summary>Returns the ground above or below a point, or the point itself if there is none.</summary>
    public static Vector3 GetPosition(Vector3 point)
    {
        var rayStart = point + new Vector3(0, RayStartHeight, 0);
        return Contacts.Ray(rayStart, -Vector3.UnitY, out var hit, RayLength, ConstData.GroundLayerMask) ? hit.Point : point;
    }

    /// <summary>Templates have the name of their kind, except for one.</summary>
    public static string GetPrefabName(EnemyType type) => type switch
    {
        EnemyType.SkullVaskol => "SkullVaskor",
        EnemyType.PVP => "",
        _ => type.ToString(),
    };

    /// <summary>Whether the template of this monster is that of a boss.</summary>
    public bool GetIsBoss()
    {
        var templateName = GetPrefabName(enemyType);
        return templateName != "" && Content.Template("Prefab/Enemies/" + templateName)?.Get<Enemy>() is { category: EnemyCategory.Boss };
    }

    private static void PlaceInScene(Enemy enemy, SceneEnemyData placement)
    {
        enemy.Transform.Position = placement.selfData.localPosition;
        enemy.Transform.LocalScale = Vector3.One;
        enemy.Transform.Rotation = EulerAngles.ToQuaternion(placement.selfData.localRotation);
        if (placement.selfData.localScale != Vector3.Zero) enemy.animator.Transform.LocalScale = placement.selfData.localScale;
        if (placement.height > 0 && enemy.moveControl is { } body)
        {
            body.center = placement.center;
            body.radius = placement.radius;
            body.height = placement.height;
        }
    }
}
