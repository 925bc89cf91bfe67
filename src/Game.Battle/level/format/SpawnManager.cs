namespace Game.Battle;

/// <summary>Creates parts of a level from templates, by their short names.</summary>
public sealed class SpawnManager : DDOLSingleton<SpawnManager>
{
    private readonly Dictionary<string, string> prefabInfoDic = [];

    public static SpawnManager Instance => mInstance;

    protected override void OnCreated() => InitDic();

    public void InitDic()
    {
        prefabInfoDic.Clear();
        foreach (var path in LoadPrefabName.GetListFile()) prefabInfoDic[MethodExtension.GetSubString(path, "/")] = path;
    }

    public SceneObject? GetBuildObjectInEdit(string name, Transform? parent = null)
    {
        if (!prefabInfoDic.TryGetValue(name, out var path) || Content.Template("Prefab/" + path) is not { } template)
        {
            Log.Error($"error: 未找到{name}!");
            return null;
        }
        var copy = template.Copy(parent);
        copy.Name = name;
        return copy;
    }

    // Does nothing: light is computed at run time, so templates have no baked light.
    public void ImportLightData() { }
    public void AddLightData(SceneObject build) { }
}
