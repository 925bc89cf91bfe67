namespace Game.Framework;

/// <summary>The save store: texts and numbers by key. A saved value is on disk at the end of the frame.</summary>
public static class UPlayerUtils
{
    private const string ImeiKey = "imei";

    /// <summary>The cached state of a key, so that repeated reads are cheap.</summary>
    private sealed class Entry(string key)
    {
        public readonly string StoredKey = MD5Code.Encode(key + imei);
        public string? Stored;
        /// <summary>Null if nothing is saved.</summary>
        public string? Text;
        public int ReadAtChange = -1;
    }

    private static readonly Dictionary<string, Entry> Entries = [];
    private static string? cachedImei;

    static UPlayerUtils() => World.AfterReset += () =>
    {
        Entries.Clear();
        cachedImei = null;
    };

    /// <summary>The device's id from the first run; it never changes, even if the device reports another one later.</summary>
    public static string imei => cachedImei ??= FindOrCreateImei();

    public static void Save(string key, string value)
    {
        if (Read(key) != value) Preferences.Set(Find(key).StoredKey, MD5Code.Encode(value));
        Preferences.Save();
    }

    public static void Save(string key, int value) => Save(key, Texts.Of(value));
    public static void Save(string key, float value) => Save(key, Texts.Of(value));

    public static string GetString(string key, string defaultValue) => Read(key) ?? defaultValue;
    public static int GetInt(string key, int defaultValue) => Texts.ToInt(Read(key), defaultValue);
    public static float GetFloat(string key, float defaultValue) => Texts.ToFloat(Read(key), defaultValue);

    public static bool HasKey(string key) => Read(key) != null;

    public static void DeleteKey(string key) => Preferences.Delete(Find(key).StoredKey);

    private static string? Read(string key)
    {
        var entry = Find(key);
        if (entry.ReadAtChange == Preferences.Changes) return entry.Text;
        entry.ReadAtChange = Preferences.Changes;
        var stored = Preferences.Get(entry.StoredKey);
        if (!ReferenceEquals(stored, entry.Stored)) (entry.Stored, entry.Text) = (stored, stored == null ? null : MD5Code.Decode(stored));
        return entry.Text;
    }

    private static Entry Find(string key)
    {
        if (!Entries.TryGetValue(key, out var entry)) Entries[key] = entry = new Entry(key);
        return entry;
    }

    private static string FindOrCreateImei()
    {
        var id = Preferences.Get(ImeiKey) ?? FindInKeys() ?? Device.Current.Id;
        Preferences.Set(ImeiKey, id);
        Preferences.Save();
        return id;
    }

    /// <summary>The id that most saved keys end with, in case damage to the save has cost the id itself; null for a new player.</summary>
    private static string? FindInKeys()
    {
        var length = Device.Current.Id.Length;
        return Preferences.Keys.Select(MD5Code.Decode).Where(key => key.Length > length).GroupBy(key => key[^length..]).MaxBy(keys => keys.Count())?.Key;
    }
}
