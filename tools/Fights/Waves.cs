using System.Numerics;

namespace Fights;

/// <summary>
/// Five waves, the same for each hero: a crowd, shooters and flyers, a few big monsters. The hero can't fall; only the time counts.
/// </summary>
internal sealed class Waves
{
    private const float MostSeconds = 400;
    private const float Between = 1;
    private const int Power = 3000;
    private const int MonsterLevel = 14;

    private static readonly (string Kind, float Place, float Life)[][] Plan =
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

    private Waves(int id, int seed)
    {
        lane = new Lane(seed, profile =>
        {
            profile.SaveSelectRoleTeamIds([new PVPRoleId(0, id, 0)]);
            HeroGrowth.RaiseTo(profile, id, Power);
        });
        Lane.Fight.InitPlayer(id);
        hero = Lane.Fight.curPlayer!;
        lane.Enter(hero, 0);
        Lane.Fight.StopAttackPlayer = false;
    }

    /// <summary>How many seconds a hero needs for all waves.</summary>
    public static float Clear(int hero, int seed)
    {
        var fight = new Waves(hero, seed);
        var seconds = Plan.Sum(fight.Clear);
        World.Reset();
        return seconds;
    }

    private float Clear((string Kind, float Place, float Life)[] wave)
    {
        lane.Run(Between);
        var monsters = Array.ConvertAll(wave, one => Send(one.Kind, hero.Transform.Position.Z + one.Place, one.Life));
        var seconds = 0f;
        for (; seconds < MostSeconds && Array.Exists(monsters, static monster => monster.Exists() && monster.curHp > 0); seconds += Lane.StepSeconds)
        {
            player.Play();
            lane.Run();
            hero.curHp = hero.HP;
        }
        return seconds;
    }

    private Enemy Send(string kind, float place, float life)
        => Monsters.Send(kind, new Vector3(0, 0.02f, place), hero, plan => (plan.enemyLevel, plan.hpAdd) = (MonsterLevel, life));
}
