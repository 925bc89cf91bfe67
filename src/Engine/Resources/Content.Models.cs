namespace Engine;

public static partial class Content
{
    private static readonly Cache<Model> Models = new();

    /// <summary>A model by path ("Models/Heroes/volt"), read once and shared.</summary>
    public static Model? Model(string path)
    {
        if (Models.TryGet(path, out var cachedModel)) return cachedModel;
        if (FindFile(path, ".glb.gz") is not { } file)
        {
            LogMissing("model", path);
            return Models.Set(path, null);
        }
        try
        {
            return Models.Set(path, ModelReader.Read(path, file));
        }
        // A damaged file can cause any exception in the reader. The game goes on without the model.
        catch (Exception error)
        {
            Log.Error($"the model {path} can't be read: {error.Message}");
            return Models.Set(path, null);
        }
    }
}
