namespace Game;

/// <summary>
/// A collection that the save store keeps as one text. It is read when somebody first needs it, so that nothing new can be saved over
/// what was there, whoever comes first.
/// </summary>
internal sealed class SavedCollection<T> where T : class
{
    private readonly string key;
    private readonly Func<string, T> read;
    private readonly Func<T, string> write;
    private T? value;

    public SavedCollection(string key, Func<string, T> read, Func<T, string> write)
    {
        (this.key, this.read, this.write) = (key, read, write);
        World.Emptied += () => value = null;
    }

    public T Value => value ?? Load();
    public T Load() => value = read(UPlayerUtils.GetString(key, ""));
    public void Save() => UPlayerUtils.Save(key, write(Value));
}
