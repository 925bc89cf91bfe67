namespace Engine;

/// <summary>
/// Loaded things by path. After <see cref="LetGo"/> it only remembers them as long as somebody else refers to them, and so never
/// loads a second copy of what is still in use. What is missing is remembered too.
/// </summary>
internal sealed class Cache<T> where T : class
{
    private sealed class Entry
    {
        public T? Held;
        public WeakReference<T>? Seen;
    }

    private readonly Dictionary<string, Entry> entries = [];
    private readonly Lock gate = new();

    public bool TryGet(string path, out T? thing)
    {
        lock (gate)
        {
            thing = null;
            if (!entries.TryGetValue(path, out var entry)) return false;
            if (entry.Seen == null) return true;
            thing = entry.Held;
            if (thing != null) return true;
            if (entry.Seen.TryGetTarget(out thing)) entry.Held = thing;
            else entries.Remove(path);
            return thing != null;
        }
    }

    /// <summary>Keeps a thing, or another one that came first.</summary>
    public T? Set(string path, T? thing)
    {
        lock (gate)
        {
            if (TryGet(path, out var first)) return first;
            entries[path] = new Entry { Held = thing, Seen = thing == null ? null : new WeakReference<T>(thing) };
            return thing;
        }
    }

    public void LetGo()
    {
        lock (gate)
        {
            foreach (var entry in entries.Values) entry.Held = null;
        }
    }

    public void Clear()
    {
        lock (gate) entries.Clear();
    }
}
