using System.Collections;
using System.Numerics;

namespace Game;

public sealed class EnemyGroupData : IDataSerializable
{
    public EnemyCreatData[] enemyCreat = [];

    public void Serialize(DataSerializer data) => data.Serialize("enemyCreat", ref enemyCreat);
}

/// <summary>All monsters of a level: fields, their waves, and who comes in each.</summary>
public sealed class EnemyGroup : Component
{
    private const float LoadShare = 0.2f;
    private const int FewestFrames = 20;

    private readonly List<EnemyCreat> enemyCreats = [];
    private readonly OrderedDictionary<EnemyType, int> enemyCountTotal = [];

    public void Deserialize(EnemyGroupData? data)
    {
        if (data == null) return;
        foreach (var field in data.enemyCreat)
        {
            var made = RoadModelConfig.Part<EnemyCreat>(Transform, $"第{enemyCreats.Count + 1}个战斗场", ConstData.PlayerOnlyLayer);
            made.Deserialize(field);
            enemyCreats.Add(made);
        }
    }

    /// <summary>Has the pool make what the largest wave of each kind needs, a monster a frame.</summary>
    public void LoadNewEnemys()
    {
        GetNewEnemys();
        StartRoutine(DelayShow());
    }

    public void GetNewEnemys()
    {
        if (GameControl.Instance is not { } battle) return;
        enemyCountTotal.Clear();
        foreach (var wave in Object.GetAllInChildren<EnemyWaveConfig>(true))
        {
            battle.EnemyCountTotal += wave.enemyConfigs.Count;
            foreach (var (type, count) in wave.GetEnemyCount()) enemyCountTotal[type] = Math.Max(enemyCountTotal.GetValueOrDefault(type), count);
        }
        battle.totalCount = 0;
        foreach (var type in enemyCountTotal.Keys.ToArray())
        {
            enemyCountTotal[type] -= DataManager.Instance.fightPool.GetSpawnCount(EnemyConfig.GetPrefabName(type));
            battle.totalCount += Math.Max(enemyCountTotal[type], 0);
        }
        battle.totalCount = Math.Max(battle.totalCount, FewestFrames);
    }

    private IEnumerator DelayShow()
    {
        if (GameControl.Instance is not { } battle) yield break;
        var missing = enemyCountTotal.SelectMany(static entry => Enumerable.Repeat(entry.Key, Math.Max(entry.Value, 0))).ToList();
        battle.loadingStep = LoadShare / battle.totalCount;
        for (var i = 0; i < battle.totalCount; i++)
        {
            if (i < missing.Count) InstantiateEnemy(missing[i]);
            battle.loadedAssetPercent += battle.loadingStep;
            yield return null;
        }
        enemyCountTotal.Clear();
        battle.loadedAssetPercent = LoadShare;
    }

    public static void InstantiateEnemy(EnemyType type)
        => DataManager.Instance.fightPool.Spawn(EnemyConfig.GetPrefabName(type), Vector3.Zero, Quaternion.Identity, null, false, true);
}
