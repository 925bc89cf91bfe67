namespace Fights;

public enum FightResult
{
    Stuck, Lost, Won,
}

/// <summary>The statistics of a fight.</summary>
public sealed class FightRecord(string level, int seed)
{
    /// <summary>The living monsters, and when they appeared.</summary>
    private readonly Dictionary<Enemy, float> alive = [];
    private float life = 1;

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
    public string Stand { get; private set; } = "";
    /// <summary>A log of the fight: monsters that came and fell, each hit on the hero, and scenes shared with a boss.</summary>
    public List<string> Course { get; } = [];
    public HashSet<string> Errors { get; } = [];

    public void Watch(GameControl battle)
    {
        foreach (var enemy in battle.enemysBorned.Where(enemy => enemy.curHp > 0 && alive.TryAdd(enemy, Minutes * 60))) Count(enemy, "comes");
        // Defeated monsters are removed from enemysBorned immediately.
        foreach (var enemy in alive.Keys.Where(enemy => enemy.curHp <= 0 || !battle.enemysBorned.Contains(enemy)).ToArray())
        {
            alive.Remove(enemy, out var since);
            Count(enemy, $"falls after {Minutes * 60 - since:0} s");
        }
        if (battle.curPlayer is not { HP: > 0 } hero) return;
        var now = Math.Max(hero.curHp / hero.HP, 0);
        if (now < life)
        {
            Hits++;
            var strikers = battle.LevelEnemys.Where(static enemy
                => enemy.curStateType is Enemy.StateType.Attack or Enemy.StateType.Skill or Enemy.StateType.HPChange)
                .Select(static enemy => $"{enemy.enemyType} {enemy.animator.State().Name}");
            Note($"life {now:P0} (-{life - now:P0}) while he is in {hero.StateType}: {string.Join(", ", strikers)}");
        }
        life = now;
        LowestLife = Math.Min(LowestLife, now);
        if (battle.CurGameState == GameState.Runing) Minutes += Time.Step / 60;

        void Count(Enemy enemy, string what) => Note($"{enemy.enemyType} {what}, {alive.Count} there, hero at {battle.curPlayer?.Transform.Position.Z:0}");
    }

    public void Note(string what) => Course.Add($"{Minutes * 60,6:0.0} s  {what}");

    public void End(FightResult result, float power, string stand) => (Result, Power, Stand) = (result, power, stand);
}
