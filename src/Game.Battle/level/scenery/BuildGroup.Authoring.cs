namespace Game.Battle;

/// <summary>Authoring functions of the scenery, and its export to a record.</summary>
public sealed partial class BuildGroup
{
    public Transform[] builds = [];
    public NotBuild[] notBuilds = [];
    public SokobanBox[] sokobanBoxs = [];
    public SpringPath[] springPaths = [];

    /// <summary>Creates all pieces at once, for an author to change.</summary>
    public void Deserialize(BuildGroupData data)
    {
        SpawnManager.Instance.InitDic();
        PutScenery(data);
        builds = All(data.buildList, build =>
        {
            if (Make(build.prefabInfo) is not { } made) return null;
            BuildGroupTransition.BuildInfoData2Info(made, build);
            return made.Transform;
        });
        notBuilds = All(data.notBuilds, piece =>
        {
            var made = Make(piece)?.GetOrAdd<NotBuild>();
            made?.Deserialize(piece);
            return made;
        });
        sokobanBoxs = All(data.sokobanBoxs, InstantiateSokobanBox);
        springPaths = All(data.springPaths, InstantiateSpringPath);
        PutCycle(data);
    }

    /// <summary>Exports the scenery and clears its lists, which are collected again for each export.</summary>
    public BuildGroupData Serialize()
    {
        var data = new BuildGroupData
        {
            buildList = Array.ConvertAll(builds, static build =>
            {
                var info = new BuildInfoData();
                BuildGroupTransition.BuildInfoInfo2Data(info, build.Object);
                return info;
            }),
            notBuilds = Array.ConvertAll(notBuilds, static piece => piece.Serialize()),
            sokobanBoxs = Array.ConvertAll(sokobanBoxs, static box => box.Serialize()),
            springPaths = Array.ConvertAll(springPaths, static path => path.Serialize()),
            cycleBG = Get<CycleBG>()?.Serialize(),
            scenery = GetInChildren<LevelScenery>(true)?.Serialize(),
        };
        builds = [];
        notBuilds = [];
        sokobanBoxs = [];
        springPaths = [];
        return data;
    }

    public void CollectChildren()
    {
        notBuilds = [.. Object.GetAllInChildren<NotBuild>(true)];
        sokobanBoxs = [.. Object.GetAllInChildren<SokobanBox>(true)];
        springPaths = [.. Object.GetAllInChildren<SpringPath>(true)];
        var children = Transform.Children.Concat(parentForBuilds?.Children ?? []).ToArray();
        foreach (var child in children) PrefabInfoTransition.CleanName(child.Object);
        builds = Array.FindAll(children, child => GetIsBuild(child.Object));
    }

    /// <summary>Whether a piece is an ordinary building, none of the special kinds.</summary>
    public bool GetIsBuild(SceneObject piece)
        => piece.Transform != parentForBuilds && piece.Get<LevelScenery>() == null && !notBuilds.Any(other => other.Object == piece)
            && !sokobanBoxs.Any(other => other.Object == piece) && !springPaths.Any(other => other.Object == piece);

    /// <summary>Gives the scenery unlit materials on machines that don't draw light.</summary>
    public void InitQualityBuilds()
    {
        if (DeviceQualitySettings.IsLoadLightMap()) return;
        foreach (var renderer in Object.GetAllInChildren<Renderer>(true))
        {
            var material = renderer.OwnMaterial;
            if (material.Shader.Contains("Transparent")) material.Shader = "Unlit/Cutout";
            else if (!material.Shader.Contains("Water") && !material.Shader.Contains("Particle")) material.Shader = "Unlit/Opaque";
        }
    }

    private SceneObject? Make(PrefabInfoData? piece) => piece == null ? null : SpawnManager.Instance.GetBuildObjectInEdit(piece.buildName, Transform);

    private static T[] All<T, TRecord>(TRecord[] records, Func<TRecord, T?> make) where T : class => [.. records.Select(make).OfType<T>()];
}
