using System.Globalization;
using System.Numerics;

namespace Game.Tests;

public sealed class HeroDamageTests
{
    /// <summary>
    /// What each skill does to a boss from in front, as a multiple of the hero's attack. For a hero whose damage has changed, the test prints
    /// the new row.
    /// </summary>
    private static readonly Dictionary<string, double[]> UsualDamage = new()
    {
        ["dawn"] = [2.1, 2.8, 2.6, 4.5],
        ["cairn"] = [2.1, 3.6, 3.5, 4.5],
        ["sylphe"] = [2.2, 2.8, 3.5, 4.6],
        ["prism"] = [2.2, 1.8, 3.5, 4.6],
        ["tide"] = [2.1, 2.8, 3.5, 4.5],
        ["pyre"] = [2.2, 2.8, 3.5, 4.6],
        ["umbra"] = [1.9, 2.6, 2.9, 4.6],
        ["volt"] = [4.5, 2.9, 3.6, 4.6],
        ["dart"] = [1.4, 3.4, 4.9, 4.5],
        ["regent"] = [2.2, 3.1, 1.9, 3.2],
        ["ember"] = [2.2, 2.9, 3.5, 4.6],
        ["zenith"] = [2.2, 2.9, 3.6, 4.1],
        ["omen"] = [3.4, 4.2, 2.4, 4.9],
        ["comet"] = [2.2, 3.3, 2.7, 6.5],
        ["reef"] = [1.8, 2.9, 1.7, 4.7],
        ["forge"] = [2.2, 3.3, 3.6, 5.2],
        ["wraith"] = [2.2, 2.8, 3.5, 3.7],
        ["willow"] = [2.6, 2.9, 3.5, 4.6],
        ["bastion"] = [3.2, 3.0, 3.5, 4.5],
        ["tempest"] = [2.2, 3.9, 1.8, 4.7],
        ["bathys"] = [2.2, 2.9, 3.5, 4.6],
        ["delta"] = [2.2, 2.8, 3.6, 4.6],
        ["caldera"] = [3.4, 2.4, 3.6, 4.6],
        ["fang"] = [5.0, 3.4, 4.4, 2.7],
    };

    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void A_hero_stays_in_front_of_a_boss_and_deals_the_usual_damage_with_each_skill(string heroName)
    {
        const int attackSteps = 75, skillSteps = 150;
        using var stage = new HeroStage(heroName);
        var hero = stage.Hero;
        stage.Battle.StopAttackPlayer = true;
        var boss = stage.SpawnReady("Drommok", hero.Transform.Position.Z + 1);
        // It is never thrown into the air, where some skills miss it.
        boss.shieldValue = int.MaxValue;
        boss.InitTyrants();
        var position = boss.Transform.Position;
        var attackDamage = 0.0;
        var skillDamage = new double[hero.skills.Length];
        for (var skill = 0; skill < skillDamage.Length; skill++)
        {
            // Some skills end with a leap back.
            if (DistanceToBoss() > 1) hero.Transform.Position = position - Vector3.UnitZ;
            attackDamage += MeasureDamage(attackSteps, () => hero.SetAttack());
            stage.RunUntil(() => hero.StateType == PlayerStateType.Move);
            Assert.True(hero.SetSkill(skill));
            skillDamage[skill] = MeasureDamage(skillSteps, static () => { });
            Assert.True(DistanceToBoss() > 0.7f, $"after skill {skill + 1} he is {DistanceToBoss():0.00} from the middle of the boss");
        }

        Assert.InRange(attackDamage, 22, 27);
        var row = string.Join(", ", skillDamage.Select(static damage => damage.ToString("0.0", CultureInfo.InvariantCulture)));
        Assert.True(UsualDamage.TryGetValue(heroName, out var expectedDamage) && expectedDamage.Length == skillDamage.Length
            && expectedDamage.Zip(skillDamage).All(static pair => Math.Abs(pair.Second / pair.First - 1) < 0.1), $"now [\"{heroName}\"] = [{row}],");

        float DistanceToBoss() => position.Z - hero.Transform.Position.Z;

        float MeasureDamage(int steps, Action action)
        {
            boss.HP = 1e6f;
            boss.curHp = 1e6f;
            for (var step = 0; step < steps; step++)
            {
                boss.Transform.Position = position;
                action();
                stage.Run();
            }
            return (boss.HP - boss.curHp) / hero.GetAttackVal();
        }
    }
}
