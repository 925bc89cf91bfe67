namespace Engine;

/// <summary>All running animators, and the objects mounted on the joints that they move.</summary>
public static class Animators
{
    private static readonly List<Animator?> Running = [];
    private static readonly List<JointMount?> Mounts = [];

    internal static void Reset()
    {
        Running.Clear();
        Mounts.Clear();
        StateTable.Reset();
        PlayableStates.Reset();
    }

    internal static void Add(Animator animator) => Running.Add(animator);
    internal static void Add(JointMount mount) => Mounts.Add(mount);
    internal static void Remove(Animator animator) => ClearEntry(Running, animator);
    internal static void Remove(JointMount mount) => ClearEntry(Mounts, mount);

    internal static void Step()
    {
        Running.RemoveAll(static animator => animator == null);
        Mounts.RemoveAll(static mount => mount == null);
        // Update all states before showing any, because behaviours may act on other fighters.
        var count = Running.Count;
        for (var i = 0; i < count; i++) Running[i]?.Step();
        for (var i = 0; i < Running.Count; i++) Running[i]?.ApplyState();
        for (var i = 0; i < Mounts.Count; i++) Mounts[i]?.Follow();
    }

    /// <summary>Leaves a gap in the list until the next step, because a loop may be running through the list right now.</summary>
    private static void ClearEntry<T>(List<T?> list, T item) where T : class
    {
        var index = list.IndexOf(item);
        if (index >= 0) list[index] = null;
    }
}
