namespace Game.Battle;

/// <summary>Settings for one difficulty level of a rival.</summary>
public sealed class LevelConfig
{
    public PVPBrainLevel level;
    /// <summary>Number of combos that the rival knows in one fight.</summary>
    public int trickCount;
    /// <summary>The hardest type among them, "A" to "E".</summary>
    public string maxType = "A";
    /// <summary>Chance in percent that the rival breaks off after a press.</summary>
    public int stopRate;
    public bool canDodge;
    public bool canExplosiveGas;

    /// <summary>Default settings of all levels, from the easiest to the hardest.</summary>
    public static readonly LevelConfig[] Defaults =
    [
        new() { level = PVPBrainLevel.新手, trickCount = 2, stopRate = 58 },
        new() { level = PVPBrainLevel.普通, trickCount = 2, stopRate = 52 },
        new() { level = PVPBrainLevel.专业, trickCount = 2, maxType = "B", stopRate = 26, canDodge = true },
        new() { level = PVPBrainLevel.大师, trickCount = 2, maxType = "B", stopRate = 24, canDodge = true, canExplosiveGas = true },
        new() { level = PVPBrainLevel.宗师, trickCount = 3, maxType = "C", stopRate = 20, canDodge = true, canExplosiveGas = true },
        new() { level = PVPBrainLevel.猥琐, trickCount = 3, maxType = "C", stopRate = 16, canDodge = true, canExplosiveGas = true },
    ];

    public static int Letter2Number(string letter) => letter is ['B' or 'C' or 'D' or 'E'] ? letter[0] - 'A' : 0;
    public static string Number2Letter(int number) => number is >= 1 and <= 4 ? ((char)('A' + number)).ToString() : "A";
}
