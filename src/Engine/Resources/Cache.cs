namespace Engine;

/// <summary>
/// Loaded resources by path. After <see cref="ReleaseUnused"/> they are only weakly referenced: unused ones can be collected, while those still in
/// use are never loaded a second time. Missing resources are remembered too.
/// </summary>
internal sealed class Cache<T> where T : class
{
    private sealed class Entry
    {
        public T? Strong;
        public WeakReference<T>? Weak;
    }

    private readonly Dictionary<string, Entry> entries = [];
    private readonly Lock entriesLock = new();

    public bool TryGet(string path, out T? resource)
    {
        lock (entriesLock)
        {
            resource = null;
            if (!entries.TryGetValue(path, out var entry)) return false;
            // A resource that is known to be missing.
            if (entry.Weak == null) return true;
            resource = entry.Strong;
            if (resource != null) return true;
            if (entry.Weak.TryGetTarget(out resource)) entry.Strong = resource;
            else entries.Remove(path);
            return resource != null;
        }
    }

    /// <summary>Stores a resource, unless another thread was faster. Returns the one that is stored.</summary>
    public T? Set(string path, T? resource)
    {
        lock (entriesLock)
        {
            if (TryGet(path, out var existing)) return existing;
            entries[path] = new Entry { Strong = resource, Weak = resource == null ? null : new WeakReference<T>(resource) };
            return resource;
        }
    }

    public void ReleaseUnused()
    {
        lock (entriesLock)
        {
            foreach (var entry in entries.Values) entry.Strong = null;
        }
    }

    public void Clear()
    {
        lock (entriesLock) entries.Clear();
    }
}
