using System.Collections;
using System.Numerics;

namespace Game.Battle;

public sealed class EnemyGroupData : IDataSerializable
{
    public EnemyCreatData[] enemyCreat = [];

    public void Serialize(DataSerializer data) => data.Serialize("enemyCreat", ref enemyCreat);
}

/// <summary>All monsters of a level: the battle fields, their waves, and the monsters in each.</summary>
public sealed class EnemyGroup : Component, IStorage<EnemyGroupData>, ILevelGroup
{
    /// <summary>The last hundredth of the bar is left for the other preparations of the fight.</summary>
    private const float LoadShare = 0.19f;
    private const int MadeInAFrame = 4;

    private readonly OrderedDictionary<EnemyType, int> enemyCountTotal = [];
    private EnemyCreat[] enemyCreats = [];

    /// <summary>Templates of all monsters to be created.</summary>
    public IEnumerable<string> Templates => enemyCountTotal.Keys.Select(EnemyConfig.GetPrefabName);

    public void Deserialize(EnemyGroupData? data)
    {
        if (data == null) return;
        // Templates may have been added since the last level.
        SpawnManager.Instance.InitDic();
        enemyCreats = RoadModelConfig.Parts<EnemyCreat, EnemyCreatData>(Transform, "第{0}个战斗场", data.enemyCreat, ConstData.PlayerOnlyLayer);
    }

    /// <summary>Exports the fields and clears the list, which is collected again for each export.</summary>
    public EnemyGroupData Serialize()
    {
        var data = new EnemyGroupData { enemyCreat = Array.ConvertAll(enemyCreats, static field => field.Serialize()) };
        enemyCreats = [];
        return data;
    }

    public void CollectChildren()
    {
        enemyCreats = [.. Object.GetAllInChildren<EnemyCreat>(true)];
        foreach (var field in enemyCreats) field.CollectChildren();
    }

    public EnemyCreat CreateEnemyCreat()
    {
        var field = RoadModelConfig.Part<EnemyCreat>(Transform, "场");
        RoadModelConfig.AddZone(field.Object);
        enemyCreats = [.. enemyCreats, field];
        Log.Error("屌丝，记得给场拖两个预制体门!!!");
        return field;
    }

    /// <summary>Creates the monsters that the largest wave of each kind needs, a few per frame.</summary>
    public Routine? LoadNewEnemys()
    {
        GetNewEnemys();
        return StartRoutine(DelayShow());
    }

    public void GetNewEnemys()
    {
        if (GameControl.Instance is not { } battle) return;
        enemyCountTotal.Clear();
        foreach (var wave in Object.GetAllInChildren<EnemyWaveConfig>(true))
        {
            battle.EnemyCountTotal += wave.enemyConfigs.Length;
            foreach (var (type, count) in wave.GetEnemyCount()) enemyCountTotal[type] = Math.Max(enemyCountTotal.GetValueOrDefault(type), count);
        }
        battle.totalCount = 0;
        foreach (var type in enemyCountTotal.Keys.ToArray())
        {
            enemyCountTotal[type] -= DataManager.Instance.fightPool.GetSpawnCount(EnemyConfig.GetPrefabName(type));
            battle.totalCount += Math.Max(enemyCountTotal[type], 0);
        }
    }

    private IEnumerator DelayShow()
    {
        if (GameControl.Instance is not { } battle) yield break;
        var missing = enemyCountTotal.SelectMany(static entry => Enumerable.Repeat(entry.Key, Math.Max(entry.Value, 0))).ToList();
        var files = missing.Distinct().ToDictionary(static type => type, static type => ResourcePool.Read(EnemyConfig.GetPrefabName(type)));
        foreach (var some in missing.Chunk(MadeInAFrame))
        {
            foreach (var type in some)
            {
                while (files[type] is { IsDone: false }) yield return null;
                InstantiateEnemy(type);
                battle.loadedAssetPercent += LoadShare / battle.totalCount;
            }
            yield return null;
        }
        enemyCountTotal.Clear();
        battle.loadedAssetPercent = LoadShare;
    }

    public static void InstantiateEnemy(EnemyType type)
        => DataManager.Instance.fightPool.Spawn(EnemyConfig.GetPrefabName(type), Vector3.Zero, Quaternion.Identity, null, false, true);
}
