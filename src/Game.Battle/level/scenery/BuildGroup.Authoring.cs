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
        CreateScenery(data);
        builds = CreateAll(data.buildList, build =>
        {
            if (CreatePiece(build.prefabInfo) is not { } building) return null;
            BuildGroupTransition.BuildInfoData2Info(building, build);
            return building.Transform;
        });
        notBuilds = CreateAll(data.notBuilds, piece =>
        {
            var notBuild = CreatePiece(piece)?.GetOrAdd<NotBuild>();
            notBuild?.Deserialize(piece);
            return notBuild;
        });
        sokobanBoxs = CreateAll(data.sokobanBoxs, InstantiateSokobanBox);
        springPaths = CreateAll(data.springPaths, InstantiateSpringPath);
        CreateCycleBackground(data);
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
        => piece.Transform != parentForBuilds && piece.Get<LevelScenery>() == null && !notBuilds.Any(part => part.Object == piece)
            && !sokobanBoxs.Any(part => part.Object == piece) && !springPaths.Any(part => part.Object == piece);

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

    private SceneObject? CreatePiece(PrefabInfoData? piece)
        => piece == null ? null : SpawnManager.Instance.GetBuildObjectInEdit(piece.buildName, Transform);

    /// <summary>Creates a part for each record. Those that can't be created are left out.</summary>
    private static T[] CreateAll<T, TRecord>(TRecord[] records, Func<TRecord, T?> create) where T : class
        => [.. records.Select(create).OfType<T>()];
}
