using System.Collections;
using System.Numerics;

namespace Game.Battle;

/// <summary>The three steps in which a battle is loaded. Each runs once and ends exactly at its share of the bar.</summary>
public sealed partial class GameControl
{
    private const float BuildBarFraction = 0.3f;
    private const float PlayerBarFraction = 0.2f;
    private const float EnemyBarFraction = 0.2f;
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
        StartRoutine(DelaySpawnPlayer(FindMissingHeroes()));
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
        var enemyLoading = enemyGroup?.LoadNewEnemys();
        FillPool(profile.fightPool, CommonEffects);
        FillPool(profile.uiPool, CommonMarks);
        var decks = profile.GetEquipedCard();
        var helperTemplates = playerIds.SelectMany(hero => decks.GetValueOrDefault(hero.roleId) ?? []).SelectMany(CardPassiveSkill.HelperTemplates);
        var petTemplates = playerIds.Concat(pvpPlayerIds).Where(hero => hero.roleId == petName.itemId).Select(_ => petName.prefabName);
        var hurtTemplates = hurtEffects.SelectMany(static row => row.effectNames);
        string[] summonedTemplates = [RoleBase.BaoPoEffect, .. hurtTemplates, .. helperTemplates, .. petTemplates];
        var preloading = StartRoutine(profile.fightPool.PreloadTemplates(enemyGroup?.Templates ?? [], summonedTemplates));
        yield return enemyLoading;
        yield return preloading;
        loadedAssetPercent = EnemyBarFraction;
    }

    private static void FillPool(ResourcePool? pool, (string Name, int Count)[] neededTemplates)
    {
        if (pool == null) return;
        foreach (var (name, count) in neededTemplates)
        {
            for (var i = pool.GetSpawnCount(name); i < count; i++)
            {
                pool.Spawn(name, Vector3.Zero, Quaternion.Identity, null, isAutoShow: false, isAdd: true);
            }
        }
    }

    private IEnumerator ShowBuilds()
    {
        // The level is still being read when the screens ask for its scenery.
        while (LevelSaver.Instance is { IsLoading: true }) yield return null;
        totalCount = builds.Sum(static group => group.GetBuildCount());
        loadingStep = BuildBarFraction / Math.Max(totalCount, 1);
        foreach (var group in builds.ToArray()) group.ShowBuild();
        yield return StartRoutine(FinishLoadingStep(BuildBarFraction));
    }

    /// <summary>Completes a loading step: its small amounts never add up exactly and a failed piece adds nothing, but the bar must fill.</summary>
    private IEnumerator FinishLoadingStep(float barFraction)
    {
        var lastPercent = -1f;
        var stalledFrames = 0;
        while (totalCount > 0 && loadedAssetPercent < barFraction - loadingStep / 2 && stalledFrames < MaxStalledFrames)
        {
            if (lastPercent != loadedAssetPercent)
            {
                lastPercent = loadedAssetPercent;
                stalledFrames = 0;
            }
            yield return null;
            stalledFrames++;
        }
        loadedAssetPercent = barFraction;
    }

    /// <summary>The heroes that may enter the battle, as often as needed, minus those that are already in the pool.</summary>
    private List<int> FindMissingHeroes()
    {
        var heroCounts = new OrderedDictionary<int, int>();
        foreach (var entry in playerIds.Concat(pvpPlayerIds)) CountHero(entry.roleId);
        CountHero(TryPlayerId);
        CountHero(expeditionPlayerId);
        var missingHeroes = new List<int>();
        foreach (var (hero, count) in heroCounts)
        {
            for (var i = DataManager.Instance.fightPool.GetSpawnCount(GetPlayerNames(hero)); i < count; i++) missingHeroes.Add(hero);
        }
        return missingHeroes;

        void CountHero(int heroId)
        {
            if (heroId > 0) heroCounts[heroId] = heroCounts.GetValueOrDefault(heroId) + 1;
        }
    }

    private IEnumerator DelaySpawnPlayer(List<int> heroes)
    {
        foreach (var hero in heroes)
        {
            InstantiateNewPlayer(hero);
            loadedAssetPercent += PlayerBarFraction / (heroes.Count + 1);
            yield return null;
        }
        loadedAssetPercent = PlayerBarFraction;
    }

    public void InstantiateNewPlayer(int roleId)
    {
        var template = GetPlayerNames(SkinItemId(roleId, DataManager.Instance.GetSkinIndex(roleId)));
        DataManager.Instance.fightPool.Spawn(template, Vector3.Zero, Quaternion.Identity, null, isAutoShow: false, isAdd: true);
    }
}
