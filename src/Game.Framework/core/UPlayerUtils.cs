namespace Game.Framework;

/// <summary>The save store: texts and numbers by key. A saved value is on disk at the end of the frame.</summary>
public static class UPlayerUtils
{
    private const string ImeiKey = "imei";

    /// <summary>The cached state of a key, so that repeated reads are cheap.</summary>
    private sealed class Entry(string key)
    {
        public readonly string EncodedKey = MD5Code.Encode(key + imei);
        public string? EncodedText;
        /// <summary>Null if nothing is saved.</summary>
        public string? Text;
        public int ChangeCountAtRead = -1;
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
        if (ReadText(key) != value) Preferences.Set(FindEntry(key).EncodedKey, MD5Code.Encode(value));
        Preferences.Save();
    }

    public static void Save(string key, int value) => Save(key, Texts.Of(value));
    public static void Save(string key, float value) => Save(key, Texts.Of(value));

    public static string GetString(string key, string defaultValue) => ReadText(key) ?? defaultValue;
    public static int GetInt(string key, int defaultValue) => Texts.ToInt(ReadText(key), defaultValue);
    public static float GetFloat(string key, float defaultValue) => Texts.ToFloat(ReadText(key), defaultValue);

    public static bool HasKey(string key) => ReadText(key) != null;

    public static void DeleteKey(string key) => Preferences.Delete(FindEntry(key).EncodedKey);

    private static string? ReadText(string key)
    {
        var entry = FindEntry(key);
        if (entry.ChangeCountAtRead == Preferences.ChangeCount) return entry.Text;
        entry.ChangeCountAtRead = Preferences.ChangeCount;
        var encodedText = Preferences.Get(entry.EncodedKey);
        // Another key may have changed. Comparing references is enough, because an unchanged value stays the same object.
        if (ReferenceEquals(encodedText, entry.EncodedText)) return entry.Text;
        entry.EncodedText = encodedText;
        entry.Text = encodedText == null ? null : MD5Code.Decode(encodedText);
        return entry.Text;
    }

    private static Entry FindEntry(string key)
    {
        if (Entries.TryGetValue(key, out var existingEntry)) return existingEntry;
        var newEntry = new Entry(key);
        Entries[key] = newEntry;
        return newEntry;
    }

    private static string FindOrCreateImei()
    {
        var id = Preferences.Get(ImeiKey) ?? FindImeiInKeys() ?? Device.Current.Id;
        Preferences.Set(ImeiKey, id);
        Preferences.Save();
        return id;
    }

    /// <summary>The id that most saved keys end with, in case damage to the save has cost the id itself; null for a new player.</summary>
    private static string? FindImeiInKeys()
    {
        var idLength = Device.Current.Id.Length;
        var savedKeys = Preferences.Keys.Select(MD5Code.Decode).Where(key => key.Length > idLength);
        return savedKeys.GroupBy(key => key[^idLength..]).MaxBy(keys => keys.Count())?.Key;
    }
}
