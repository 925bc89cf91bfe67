namespace Engine;

/// <summary>What the game calls its keys. While the player types into a field, no action is heard.</summary>
public static partial class Input
{
    private static readonly Dictionary<string, Key[]> Actions = [];

    /// <summary>Gives an action its keys, instead of those it had.</summary>
    public static void Bind(string action, params Key[] keys) => Actions[action] = keys;

    public static IReadOnlyList<Key> KeysOf(string action) => Actions.GetValueOrDefault(action, []);

    public static bool Pressed(string action) => Any(action, WentDown);

    public static bool Held(string action) => Any(action, IsDown) || Any(action, WentDown);

    public static bool Released(string action) => Any(action, WentUp);

    /// <summary>Takes a press away from all who ask later in this step.</summary>
    internal static void Use(Key key) => WentDown[(int)key] = false;

    private static bool Any(string action, bool[] states)
    {
        if (WantsText || !Actions.TryGetValue(action, out var keys)) return false;
        foreach (var key in keys)
        {
            if (states[(int)key]) return true;
        }
        return false;
    }
}
