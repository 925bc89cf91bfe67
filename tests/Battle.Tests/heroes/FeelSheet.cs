using System.Globalization;

namespace Game.Tests;

/// <summary>Measures how responsive a hero feels: the results of each press, in seconds from the step in which it takes effect.</summary>
public static class FeelSheet
{
    private const float AtArmsLength = 1.4f;

    /// <summary>
    /// <paramref name="Still"/> is how long hits freeze the hero's animation, <paramref name="Over"/> when the next attack can begin, and
    /// <paramref name="Deals"/> the total damage to one monster, as a multiple of the hero's attack.
    /// </summary>
    public sealed record Move(string Name, int Blows, float First, float Still, float Over, float Deals);

    /// <summary>Measures each attack alone, from standing, with a monster at arm's length.</summary>
    public static List<Move> Measure(string hero)
    {
        var moves = new List<Move>();
        using var stage = new HeroStage(hero);
        var he = stage.Hero;
        for (var i = 0; i < he.attacks.Length; i++)
        {
            var before = i - 1;
            moves.Add(Try(stage, $"combo {i + 1}", () =>
            {
                he.CurAttack = before;
                he.curAtkTime = before + 1;
                he.SetAttack();
            }));
        }
        moves.Add(Try(stage, "rush", () =>
        {
            he.SetWaitRushAttack(true);
            he.SetAttack();
        }));
        for (var i = 0; i < he.skills.Length; i++)
        {
            var slot = i;
            moves.Add(Try(stage, $"skill {i + 1}", () => he.SetSkill(slot)));
        }
        return moves;
    }

    public static string Write(string hero, IEnumerable<Move> moves)
    {
        var lines = moves.Select(static move => string.Create(CultureInfo.InvariantCulture,
            $"  {move.Name,-8} {move.Blows,2} hits   first {move.First:0.00}   still {move.Still:0.00}   over {move.Over:0.00}   deals {move.Deals:0.0}"));
        return $"{hero}\n{string.Join('\n', lines)}";
    }

    private static Move Try(HeroStage stage, string name, Action press)
    {
        const int longest = 200;
        const int untilAllIsGone = 130;
        var he = stage.Hero;
        he.ChangeRotation(true);
        var monster = stage.Put(he.Transform.Position.Z + AtArmsLength);
        stage.Run(2);
        press();
        var (first, still, steps) = (0, 0, 0);
        for (; steps < longest && (steps == 0 || he.StateType != PlayerStateType.Move); steps++)
        {
            stage.Run();
            if (first == 0 && monster.Hits.Count > 0) first = steps;
            if (!he.animator.Enabled) still++;
        }
        // Objects that the hero has released may continue to hit.
        stage.Run(untilAllIsGone);
        var (blows, damage) = (monster.Hits.Count, monster.Hits.Sum(static hit => hit.Blow.damage));
        monster.Object.Destroy();
        stage.Run(2);
        return new Move(name, blows, Seconds(first), Seconds(still), Seconds(steps - 1), damage / he.GetAttackVal());

        static float Seconds(int steps) => steps * Time.FrameStep;
    }
}
