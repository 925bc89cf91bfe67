using System.Globalization;

namespace Game.Tests;

/// <summary>Measures how responsive a hero feels: the results of each press, in seconds from the step in which it takes effect.</summary>
public static class FeelSheet
{
    private const float ArmsLength = 1.4f;

    /// <summary>
    /// <paramref name="Freeze"/> is how long hits freeze the hero's animation, <paramref name="Duration"/> when the next attack can begin, and
    /// <paramref name="Damage"/> the total damage to one monster, as a multiple of the hero's attack.
    /// </summary>
    public sealed record Move(string Name, int HitCount, float FirstHit, float Freeze, float Duration, float Damage);

    /// <summary>Measures each attack alone, from standing, with a monster at arm's length.</summary>
    public static List<Move> Measure(string heroName)
    {
        var moves = new List<Move>();
        using var stage = new HeroStage(heroName);
        var hero = stage.Hero;
        for (var i = 0; i < hero.attacks.Length; i++)
        {
            var previousAttack = i - 1;
            moves.Add(MeasureMove(stage, $"combo {i + 1}", () =>
            {
                hero.CurAttack = previousAttack;
                hero.curAtkTime = previousAttack + 1;
                hero.SetAttack();
            }));
        }
        moves.Add(MeasureMove(stage, "rush", () =>
        {
            hero.SetWaitRushAttack(true);
            hero.SetAttack();
        }));
        for (var i = 0; i < hero.skills.Length; i++)
        {
            var slot = i;
            moves.Add(MeasureMove(stage, $"skill {i + 1}", () => hero.SetSkill(slot)));
        }
        return moves;
    }

    public static string Format(string heroName, IEnumerable<Move> moves)
    {
        var lines = moves.Select(static move => string.Create(CultureInfo.InvariantCulture,
            $"  {move.Name,-8} {move.HitCount,2} hits   first {move.FirstHit:0.00}   still {move.Freeze:0.00}   "
            + $"over {move.Duration:0.00}   deals {move.Damage:0.0}"));
        return $"{heroName}\n{string.Join('\n', lines)}";
    }

    private static Move MeasureMove(HeroStage stage, string name, Action startMove)
    {
        const int maxSteps = 200;
        const int stepsUntilObjectsEnd = 130;
        var hero = stage.Hero;
        hero.ChangeRotation(isRight: true);
        var monster = stage.AddDummy(hero.Transform.Position.Z + ArmsLength);
        stage.Run(2);
        startMove();
        var (firstHitStep, frozenSteps, steps) = (0, 0, 0);
        do
        {
            stage.Run();
            if (firstHitStep == 0 && monster.Hits.Count > 0) firstHitStep = steps;
            if (!hero.animator.Enabled) frozenSteps++;
            steps++;
        }
        while (hero.StateType != PlayerStateType.Move && steps < maxSteps);
        // Objects that the hero has released may continue to hit.
        stage.Run(stepsUntilObjectsEnd);
        var (hitCount, damage) = (monster.Hits.Count, monster.Hits.Sum(static hit => hit.Attack.damage));
        monster.Object.Destroy();
        stage.Run(2);
        return new Move(name, hitCount, Seconds(firstHitStep), Seconds(frozenSteps), Seconds(steps - 1), damage / hero.GetAttackVal());

        static float Seconds(int steps) => steps * Time.FrameStep;
    }
}
