namespace Engine;

/// <summary>
/// The resource types that fields can name by path, with their loaders. Resources are shared: copies of an object refer to the same one.
/// </summary>
internal static class ContentKinds
{
    private static readonly Dictionary<Type, Func<string, object?>> LoadersByType = new()
    {
        [typeof(Sprite)] = Content.Sprite,
        [typeof(SoundClip)] = Sounds.Clip,
        [typeof(Model)] = Content.Model,
        [typeof(Machine)] = Content.Machine,
        [typeof(Material)] = Content.Material,
        [typeof(Picture)] = Content.Picture,
    };

    public static bool Has(Type type) => LoadersByType.ContainsKey(type);

    public static object? Find(Type type, string path) => LoadersByType[type](path);
}
