namespace Engine;

/// <summary>Named actions, each bound to keys. They are ignored while the player types into a text field.</summary>
public static partial class Input
{
    private static readonly Dictionary<string, Key[]> Actions = [];

    /// <summary>Binds keys to an action, replacing those it had.</summary>
    public static void Bind(string action, params Key[] keys) => Actions[action] = keys;

    public static IReadOnlyList<Key> KeysOf(string action) => Actions.GetValueOrDefault(action, []);

    public static bool Pressed(string action) => IsAnyKeySet(action, WentDown);

    public static bool Held(string action) => IsAnyKeySet(action, IsDown) || IsAnyKeySet(action, WentDown);

    public static bool Released(string action) => IsAnyKeySet(action, WentUp);

    /// <summary>Consumes a key press, so that later checks in this step don't see it.</summary>
    internal static void ConsumePress(Key key) => WentDown[(int)key] = false;

    private static bool IsAnyKeySet(string action, bool[] states)
    {
        if (WantsText || !Actions.TryGetValue(action, out var keys)) return false;
        foreach (var key in keys)
        {
            if (states[(int)key]) return true;
        }
        return false;
    }
}
