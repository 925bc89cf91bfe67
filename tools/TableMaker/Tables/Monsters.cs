using TableMaker.Writing;

namespace TableMaker.Tables;

public static class Monsters
{
    public const int TopLevel = 100;

    public enum Size { Plain, Strong, Boss }

    /// <summary>Every monster belongs to one of these groups.</summary>
    private static readonly Dictionary<Size, int[]> Kinds = new()
    {
        [Size.Plain] = [0, 1, 2, 3, 4, 21, 25, 26, 36],
        [Size.Strong] = [5, 6, 7, 8, 9, 10, 19, 22, 27, 28],
        [Size.Boss] = [11, 12, 13, 14, 15, 16, 17, 18, 20, 23, 24, 29, 30, 31, 32, 33, 34, 35],
    };

    // Factors for health and strength; 1 for kinds that aren't listed.
    private static readonly Dictionary<int, (double Life, double Strength)> Build = new()
    {
        [1] = (0.8, 1.1), [2] = (1.2, 0.9), [3] = (0.9, 1), [4] = (0.75, 1), [25] = (0.75, 1), [21] = (1.25, 1), [26] = (1, 0),
        [5] = (0.9, 1.1), [6] = (1.15, 1), [7] = (1.1, 1), [9] = (1.1, 0.9), [10] = (0.9, 1.15),
        [19] = (0.3, 0.6), [22] = (1.25, 1.05), [27] = (1, 0), [28] = (1.5, 0.3),
        [12] = (0.9, 0.8), [18] = (0.95, 0.6), [30] = (0.9, 0.9), [13] = (1, 0.85), [14] = (1.1, 0.95), [32] = (1.1, 0.8), [15] = (0.75, 0.7),
        [16] = (0.85, 0.7), [20] = (0.85, 0.75), [23] = (1.1, 1), [31] = (0.75, 0.55), [34] = (1.1, 0.85), [33] = (0.6, 0.8), [35] = (1, 0.75),
    };

    public static TableFile All()
    {
        var table = new XmlTable("Monster_Data", "id", "level");
        foreach (var (type, size) in Kinds.SelectMany(kinds => kinds.Value.Select(type => (type, kinds.Key))).Order())
            for (var level = 1; level <= TopLevel; level++) table.Row(Row(type, size, level));
        return table.File();
    }

    private static (string, object?)[] Row(int type, Size size, int level)
    {
        var (life, strength) = Build.GetValueOrDefault(type, (1, 1));
        double power = Curve.Power(level), attack = Curve.Attack(level);

        // Heroes' skills grow faster than their basic attacks.
        var bulk = 11 + 0.57 * level;
        var (health, shield, drops) = size switch
        {
            Size.Plain => (bulk * attack, 0, 3),
            Size.Strong => (3 * bulk * attack, 60, 6),
            _ => (power * Math.Min(20, 4.5 + 0.75 * level), 200, 20),
        };
        // Bosses come one at a time, and attack more often.
        double blow = size == Size.Boss ? 0.09 : 0.07, harder = size == Size.Plain ? 1 : 1.05, thicker = size == Size.Plain ? 1 : 1.5;
        return
        [
            ("id", type), ("level", level), ("shieldValue", shield), ("dropAmount", drops), ("life", Curve.Round(health * life)),
            ("str", Curve.Round((blow + 0.0002 * level) * power * strength * harder)),
            ("arm", Curve.Round(0.02 * attack * thicker, 1)), ("magicVal", 40 + 4 * level),
        ];
    }
}
