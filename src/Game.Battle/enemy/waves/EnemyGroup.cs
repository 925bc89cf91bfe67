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
    private const float LoadBarFraction = 0.19f;
    private const int CreatedPerFrame = 4;

    private readonly OrderedDictionary<EnemyType, int> enemyCountTotal = [];
    private EnemyCreat[] enemyCreats = [];

    /// <summary>Templates of all monsters to be created.</summary>
    public IEnumerable<string> Templates => enemyCountTotal.Keys.Select(EnemyConfig.GetPrefabName);

    public void Deserialize(EnemyGroupData? data)
    {
        if (data == null) return;
        // Templates may have been added since the last level.
        SpawnManager.Instance.InitDic();
        enemyCreats = RoadModelConfig.CreateParts<EnemyCreat, EnemyCreatData>(Transform, "第{0}个战斗场", data.enemyCreat, ConstData.PlayerOnlyLayer);
    }

    /// <summary>Exports the fields and clears the list, which is collected again for each export.</summary>
    public EnemyGroupData Serialize()
    {
        var data = new EnemyGroupData { enemyCreat = Array.ConvertAll(enemyCreats, static battlefield => battlefield.Serialize()) };
        enemyCreats = [];
        return data;
    }

    public void CollectChildren()
    {
        enemyCreats = [.. Object.GetAllInChildren<EnemyCreat>(true)];
        foreach (var battlefield in enemyCreats) battlefield.CollectChildren();
    }

    public EnemyCreat CreateEnemyCreat()
    {
        var battlefield = RoadModelConfig.CreatePart<EnemyCreat>(Transform, "场");
        RoadModelConfig.AddZone(battlefield.Object);
        enemyCreats = [.. enemyCreats, battlefield];
        Log.Error("屌丝，记得给场拖两个预制体门!!!");
        return battlefield;
    }

    /// <summary>Creates the monsters that the largest wave of each kind needs, a few per frame.</summary>
    public Routine? LoadNewEnemys()
    {
        GetNewEnemys();
        return StartRoutine(DelayShow());
    }

    /// <summary>Counts the monsters that the pool lacks. Also tells the battle how many monsters the level has.</summary>
    public void GetNewEnemys()
    {
        if (GameControl.Instance is not { } battle) return;
        enemyCountTotal.Clear();
        foreach (var wave in Object.GetAllInChildren<EnemyWaveConfig>(true))
        {
            battle.EnemyCountTotal += wave.enemyConfigs.Length;
            foreach (var (type, count) in wave.GetEnemyCount())
            {
                enemyCountTotal[type] = Math.Max(enemyCountTotal.GetValueOrDefault(type), count);
            }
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
        var missingTypes = enemyCountTotal.SelectMany(static entry => Enumerable.Repeat(entry.Key, Math.Max(entry.Value, 0))).ToList();
        var templateReads = missingTypes.Distinct()
            .ToDictionary(static type => type, static type => ResourcePool.Read(EnemyConfig.GetPrefabName(type)));
        foreach (var batch in missingTypes.Chunk(CreatedPerFrame))
        {
            foreach (var type in batch)
            {
                while (templateReads[type] is { IsDone: false }) yield return null;
                InstantiateEnemy(type);
                battle.loadedAssetPercent += LoadBarFraction / battle.totalCount;
            }
            yield return null;
        }
        enemyCountTotal.Clear();
        battle.loadedAssetPercent = LoadBarFraction;
    }

    public static void InstantiateEnemy(EnemyType type)
        => DataManager.Instance.fightPool.Spawn(
            EnemyConfig.GetPrefabName(type), Vector3.Zero, Quaternion.Identity, parentTF: null, isAutoShow: false, isAdd: true);
}
