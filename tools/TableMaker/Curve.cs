namespace TableMaker;

/// <summary>The combat values, with the same numbers as in the tables.</summary>
public enum Stat { Health = 1, Attack, Defence, Dodge, Crit, CritDamage, Cooldown }

/// <summary>The curve that monsters, prices and rewards follow, and the rounding that all tables share.</summary>
public static class Curve
{
    /// <summary>The combat power that is an even match for monsters of a level.</summary>
    public static double Power(double level) => 1700 + 150 * level + 9.5 * level * level + 0.26 * level * level * level;

    /// <summary>The attack of a hero with that power.</summary>
    public static double Attack(double level) => Power(level) * Math.Min(0.055, 0.037 + 0.0004 * level);

    /// <summary>The recommended power against monsters of a level.</summary>
    public static int RecommendedPower(double level) => 50 * Round(Power(level) / 50);

    /// <summary>The gold reward for a level.</summary>
    public static int Gold(double level) => Round(0.02 * Power(level));

    /// <summary>The combat power that one point of a value adds.</summary>
    public static double Weight(Stat stat) => stat switch
    {
        Stat.Health => 0.4,
        Stat.Attack => 4,
        Stat.Defence => 20,
        _ => 5,
    };

    public static int Round(double value) => (int)Round(value, 0);

    /// <summary>Rounds halves up. The small offset corrects halves that are slightly too low in binary.</summary>
    public static double Round(double value, int digits)
    {
        var scale = Math.Pow(10, digits);
        return Math.Floor(value * scale + 0.5 + 1e-7) / scale;
    }
}
