namespace Game.Data;

/// <summary>
/// A collection that is saved as one text. It is loaded at the first access, so that no change can overwrite a save that wasn't read yet.
/// </summary>
internal sealed class SavedCollection<T> where T : class
{
    private readonly string key;
    private readonly Func<string, T> read;
    private readonly Func<T, string> write;
    private readonly Func<int, int, bool>? isKnown;
    private T? value;
    private string unknown = "";

    /// <summary>For <paramref name="isKnown"/> see <see cref="SaveText.RemoveUnknown"/>.</summary>
    public SavedCollection(string key, Func<string, T> read, Func<T, string> write, Func<int, int, bool>? isKnown = null)
    {
        this.key = key;
        this.read = read;
        this.write = write;
        this.isKnown = isKnown;
        World.AfterReset += () => value = null;
    }

    public T Value => value ?? Load();

    public T Load()
    {
        var text = UPlayerUtils.GetString(key, "");
        if (isKnown != null) text = SaveText.RemoveUnknown(text, isKnown, out unknown);
        value = read(text);
        return value;
    }

    public void Save() => UPlayerUtils.Save(key, write(Value) + unknown);
}
