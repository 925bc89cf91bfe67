namespace Game.Data;

/// <summary>Masking of reward counts in memory, and two small helpers.</summary>
public static class MethodExtension
{
    /// <summary>Masks a count: adds 1 to its absolute value and gives it a random sign.</summary>
    public static int Encode(int value)
    {
        var masked = (int)Math.Min(Math.Abs((long)value), int.MaxValue - 1) + 1;
        return Dice.Int(0, 100) < 50 ? -masked : masked;
    }

    public static int Decode(int value) => Math.Abs(value) - 1;

    /// <summary>The text after the last <paramref name="value"/>, or the whole text if there is none.</summary>
    public static string GetSubString(string str, string value)
    {
        var index = str.LastIndexOf(value, StringComparison.Ordinal);
        return index < 0 ? str : str[(index + value.Length)..];
    }

    public static T GetOrAddComponent<T>(this SceneObject obj) where T : Component, new() => obj.GetOrAdd<T>();
}
