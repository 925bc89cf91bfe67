using System.Collections;
using System.Numerics;

namespace Game.Battle;

/// <summary>The three steps in which a battle is loaded. Each runs once and ends exactly at its share of the bar.</summary>
public sealed partial class GameControl
{
    private const float BuildShare = 0.3f;
    private const float PlayerShare = 0.2f;
    private const float EnemyShare = 0.2f;
    private const int MaxStalledFrames = 30 * 20;
    /// <summary>Effects that every fight shows, and how many at once. They are created while loading, so that none delays a frame.</summary>
    private static readonly (string Name, int Count)[] CommonEffects =
    [
        ("hurt-hit-1", 8), ("hurt-hit-2", 8), ("touch-light", 8), ("own-slash", 2), ("own-slash-round", 2), ("MonsterDeath", 4),
        ("EnemyDrop_coin", 12), ("land", 1),
    ];
    private static readonly (string Name, int Count)[] CommonMarks =
    [
        ("DamageNumber", 16), ("HurtNumber", 4), ("BiontHp", 8), ("HealNumber", 2), ("BuffNumber", 2), ("shieldHurtNum", 2), ("BlockedWord", 1),
        ("DodgedWord", 1),
    ];

    /// <summary>Progress of the current loading step.</summary>
    public float loadedAssetPercent;
    /// <summary>Progress added by each loaded piece.</summary>
    public float loadingStep;
    public int totalCount;
    public EnemyGroup? enemyGroup;
    public readonly List<BuildGroup> builds = [];

    private bool isLoadEnemys;
    private bool isLoadBuilds;
    private bool isLoadPlayers;

    public void LoadBuilds()
    {
        if (isLoadBuilds) return;
        isLoadBuilds = true;
        loadedAssetPercent = 0;
        StartRoutine(ShowBuilds());
    }

    public void LoadPlayers()
    {
        if (isLoadPlayers) return;
        isLoadPlayers = true;
        loadedAssetPercent = 0;
        StartRoutine(DelaySpawnPlayer(MissingHeroes()));
    }

    public void LoadEnemys()
    {
        if (isLoadEnemys) return;
        isLoadEnemys = true;
        loadedAssetPercent = 0;
        totalCount = 0;
        StartRoutine(PrepareFight());
    }

    /// <summary>Creates the monsters, and meanwhile preloads the templates that all fighters use.</summary>
    private IEnumerator PrepareFight()
    {
        var profile = DataManager.Instance;
        var enemys = enemyGroup?.LoadNewEnemys();
        Fill(profile.fightPool, CommonEffects);
        Fill(profile.uiPool, CommonMarks);
        var decks = profile.GetEquipedCard();
        var helpers = playerIds.SelectMany(hero => decks.GetValueOrDefault(hero.roleId) ?? []).SelectMany(CardPassiveSkill.Called);
        var pets = playerIds.Concat(pvpPlayerIds).Where(hero => hero.roleId == petName.itemId).Select(_ => petName.prefabName);
        string[] called = [RoleBase.BaoPoEffect, .. hurtEffects.SelectMany(static row => row.effectNames), .. helpers, .. pets];
        var reading = StartRoutine(profile.fightPool.ReadAhead(enemyGroup?.Templates ?? [], called));
        yield return enemys;
        yield return reading;
        loadedAssetPercent = EnemyShare;
    }

    private static void Fill(ResourcePool? pool, (string Name, int Count)[] wanted)
    {
        foreach (var (name, count) in wanted)
        {
            for (var i = pool?.GetSpawnCount(name) ?? count; i < count; i++) pool!.Spawn(name, Vector3.Zero, Quaternion.Identity, null, false, true);
        }
    }

    private IEnumerator ShowBuilds()
    {
        // The level is still being read when the screens ask for its scenery.
        while (LevelSaver.Instance is { IsLoading: true }) yield return null;
        totalCount = builds.Sum(static group => group.GetBuildCount());
        loadingStep = BuildShare / Math.Max(totalCount, 1);
        foreach (var group in builds.ToArray()) group.ShowBuild();
        yield return StartRoutine(Finish(BuildShare));
    }

    /// <summary>Completes a loading step: its small amounts never add up exactly and a failed piece adds nothing, but the bar must fill.</summary>
    private IEnumerator Finish(float share)
    {
        for (var (seen, still) = (-1f, 0); loadedAssetPercent < share - loadingStep / 2 && totalCount > 0 && still < MaxStalledFrames; still++)
        {
            if (seen != loadedAssetPercent) (seen, still) = (loadedAssetPercent, 0);
            yield return null;
        }
        loadedAssetPercent = share;
    }

    /// <summary>The heroes that may enter the battle, as often as needed, minus those that are already in the pool.</summary>
    private List<int> MissingHeroes()
    {
        var wanted = new OrderedDictionary<int, int>();
        foreach (var entry in playerIds.Concat(pvpPlayerIds)) Count(entry.roleId);
        Count(TryPlayerId);
        Count(expeditionPlayerId);
        var missing = new List<int>();
        foreach (var (hero, count) in wanted)
        {
            for (var i = DataManager.Instance.fightPool.GetSpawnCount(GetPlayerNames(hero)); i < count; i++) missing.Add(hero);
        }
        return missing;

        void Count(int hero)
        {
            if (hero > 0) wanted[hero] = wanted.GetValueOrDefault(hero) + 1;
        }
    }

    private IEnumerator DelaySpawnPlayer(List<int> heroes)
    {
        foreach (var hero in heroes)
        {
            InstantiateNewPlayer(hero);
            loadedAssetPercent += PlayerShare / (heroes.Count + 1);
            yield return null;
        }
        loadedAssetPercent = PlayerShare;
    }

    public void InstantiateNewPlayer(int roleId)
        => DataManager.Instance.fightPool.Spawn(GetPlayerNames(SkinnedId(roleId, DataManager.Instance.GetSkinIndex(roleId))), Vector3.Zero,
            Quaternion.Identity, null, false, true);
}
