namespace Fights;

public enum FightResult
{
    Stuck, Lost, Won,
}

/// <summary>The statistics of a fight.</summary>
public sealed class FightRecord(string level, int seed)
{
    /// <summary>The living monsters, and when they appeared.</summary>
    private readonly Dictionary<Enemy, float> spawnTimes = [];
    private float lastLife = 1;

    public string Level => level;
    public int Seed => seed;
    public FightResult Result { get; private set; }
    public float Minutes { get; private set; }
    /// <summary>The hero's lowest share of health.</summary>
    public float LowestLife { get; private set; } = 1;
    public int Hits { get; private set; }
    /// <summary>The team's power relative to the level's recommendation.</summary>
    public float Power { get; private set; }
    /// <summary>The state at the end.</summary>
    public string FinalState { get; private set; } = "";
    /// <summary>A log of the fight: monsters that came and fell, each hit on the hero, and scenes shared with a boss.</summary>
    public List<string> Events { get; } = [];
    public HashSet<string> Errors { get; } = [];

    public void RecordStep(GameControl battle)
    {
        foreach (var enemy in battle.enemysBorned.Where(static enemy => enemy.curHp > 0))
        {
            if (spawnTimes.TryAdd(enemy, Minutes * 60)) AddEnemyEvent(enemy, "comes");
        }
        // Defeated monsters are removed from enemysBorned immediately.
        foreach (var enemy in spawnTimes.Keys.Where(enemy => enemy.curHp <= 0 || !battle.enemysBorned.Contains(enemy)).ToArray())
        {
            spawnTimes.Remove(enemy, out var spawnTime);
            AddEnemyEvent(enemy, $"falls after {Minutes * 60 - spawnTime:0} s");
        }
        if (battle.curPlayer is not { HP: > 0 } hero) return;
        var currentLife = Math.Max(hero.curHp / hero.HP, 0);
        if (currentLife < lastLife)
        {
            Hits++;
            var attackers = battle.LevelEnemys.Where(static enemy
                => enemy.curStateType is Enemy.StateType.Attack or Enemy.StateType.Skill or Enemy.StateType.HPChange)
                .Select(static enemy => $"{enemy.enemyType} {enemy.animator.State().Name}");
            AddEvent($"life {currentLife:P0} (-{lastLife - currentLife:P0}) while he is in {hero.StateType}: {string.Join(", ", attackers)}");
        }
        lastLife = currentLife;
        LowestLife = Math.Min(LowestLife, currentLife);
        if (battle.CurGameState == GameState.Runing) Minutes += Time.Step / 60;

        void AddEnemyEvent(Enemy enemy, string description)
            => AddEvent($"{enemy.enemyType} {description}, {spawnTimes.Count} there, hero at {battle.curPlayer?.Transform.Position.Z:0}");
    }

    public void AddEvent(string description) => Events.Add($"{Minutes * 60,6:0.0} s  {description}");

    public void SetResult(FightResult result, float power, string finalState)
    {
        Result = result;
        Power = power;
        FinalState = finalState;
    }
}
