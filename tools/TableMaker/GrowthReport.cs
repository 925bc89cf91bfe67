using TableMaker.Tables;

namespace TableMaker;

/// <summary>Prints an overview of the growth: a hero's power, the rewards of a level, the cost of the next upgrades.</summary>
public static class GrowthReport
{
    // Player levels with the rank and points that players usually have by then.
    private static readonly (int Level, int Rank, int Point)[] TypicalPlayers =
        [(1, 1, 1), (8, 2, 11), (15, 2, 19), (24, 3, 31), (34, 3, 44), (44, 4, 56), (53, 4, 67), (60, 5, 84)];

    public static void Print(TextWriter output)
    {
        output.WriteLine("level  fair power  hero alone  gold a win  wins to level up  next point  next rank");
        foreach (var (level, rank, point) in TypicalPlayers)
        {
            var wins = level < Heroes.MaxLevel ? Prices.Amount(PlayerLevel, level + 1) / (20 + 4 * level) + 1 : 0;
            output.WriteLine($"{level,5}{Curve.Power(level),12:0}{BareHeroPower(level, rank, point),12:0}{Curve.Gold(level),12}{wins,18}" +
                $"{Prices.Amount(TriedPoint, point),12}{Prices.Amount(Heroes.All[0].Rank, rank + 1),11}");
        }
    }

    /// <summary>The power of a balanced hero from attributes, points and skills, without cards, devices and other collections.</summary>
    private static double BareHeroPower(int level, int rank, int point)
    {
        var hero = Heroes.All[0];
        var attributes = Heroes.Attributes(hero, rank, level);
        var pointValue = Heroes.PointValue(point);
        var power = Curve.Weight(Stat.Health) * 10 * (attributes.Life + pointValue)
            + Curve.Weight(Stat.Attack) * 0.4 * (attributes.Main + pointValue)
            + Curve.Weight(Stat.Defence) * 0.2 * (attributes.Armour + 0.3 * pointValue)
            + 5 * (1.5 * (attributes.Crit + 0.08 * pointValue) + 0.1 * (attributes.Other + pointValue));
        var skillLevel = Math.Min(Skills.MaxLevel, level / 2 + 2);
        return power + Enumerable.Range(0, Skills.PerHero).Sum(index => Skills.Power(index, skillLevel, rank));
    }
}
