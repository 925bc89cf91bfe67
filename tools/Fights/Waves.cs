using System.Numerics;

namespace Fights;

/// <summary>
/// Five waves, the same for each hero: a crowd, shooters and flyers, a few big monsters. The hero can't fall; only the time counts.
/// </summary>
internal sealed class Waves
{
    private const float MaxSeconds = 400;
    private const float PauseSeconds = 1;
    private const int Power = 3000;
    private const int MonsterLevel = 14;

    private static readonly (string Template, float Offset, float HealthFactor)[][] PlannedWaves =
    [
        [("Drevon", 4, 1), ("Drevon", 5, 1), ("Quarnoid", 6, 1), ("Drevon", -5, 1)],
        [("VULM", 7, 1), ("Drevon", 4, 1), ("Drevon", -4, 1), ("VULM", -7, 1)],
        [("Quarnoid", 4, 1), ("Quarnoid", 4.8f, 1), ("Quarnoid", 5.6f, 1), ("Drevon", 6.4f, 1), ("Drevon", 7.2f, 1), ("Drevon", 8, 1)],
        [("Quarnoid", 5, 4)],
        [("Drevon", 3, 1), ("Drevon", -3, 1), ("Quarnoid", 6, 1), ("Quarnoid", -6, 1), ("Drevon", 4.5f, 1.5f)],
    ];

    private readonly AveragePlayer player = new();
    private readonly Lane lane;
    private readonly Player hero;

    private Waves(int heroId, int seed)
    {
        lane = new Lane(seed, profile =>
        {
            profile.SaveSelectRoleTeamIds([new PVPRoleId(0, heroId, 0)]);
            HeroGrowth.RaiseTo(profile, heroId, Power);
        });
        Lane.Battle.InitPlayer(heroId);
        hero = Lane.Battle.curPlayer!;
        lane.EnterHero(hero, 0);
        Lane.Battle.StopAttackPlayer = false;
    }

    /// <summary>How many seconds a hero needs for all waves.</summary>
    public static float MeasureSeconds(int heroId, int seed)
    {
        var waves = new Waves(heroId, seed);
        var seconds = PlannedWaves.Sum(waves.ClearWave);
        World.Reset();
        return seconds;
    }

    private float ClearWave((string Template, float Offset, float HealthFactor)[] wave)
    {
        lane.RunSeconds(PauseSeconds);
        var monsters = Array.ConvertAll(wave, monster => Spawn(monster.Template, hero.Transform.Position.Z + monster.Offset, monster.HealthFactor));
        var seconds = 0f;
        while (seconds < MaxSeconds && Array.Exists(monsters, static monster => monster.Exists() && monster.curHp > 0))
        {
            player.PlayStep();
            lane.Step();
            hero.curHp = hero.HP;
            seconds += Lane.StepSeconds;
        }
        return seconds;
    }

    private Enemy Spawn(string template, float z, float healthFactor)
        => Monsters.Spawn(template, new Vector3(0, 0.02f, z), hero, config =>
        {
            config.enemyLevel = MonsterLevel;
            config.hpAdd = healthFactor;
        });
}
