namespace Game.Data;

/// <summary>
/// A collection that the save store keeps as one text. It is read when somebody first needs it, so that nothing new can be saved over
/// what was there, whoever comes first.
/// </summary>
internal sealed class SavedCollection<T> where T : class
{
    private readonly string key;
    private readonly Func<string, T> read;
    private readonly Func<T, string> write;
    private readonly string atStart;
    private T? value;

    public SavedCollection(string key, Func<string, T> read, Func<T, string> write, string atStart = "")
    {
        (this.key, this.read, this.write, this.atStart) = (key, read, write, atStart);
        World.Emptied += () => value = null;
    }

    public T Value => value ?? Load();
    public T Load() => value = read(UPlayerUtils.GetString(key, atStart));
    public void Save() => UPlayerUtils.Save(key, write(Value));
}
