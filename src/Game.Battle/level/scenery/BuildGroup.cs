using System.Collections;
using System.Numerics;

namespace Game.Battle;

public sealed class BuildGroupData : IDataSerializable
{
    public BuildInfoData[] buildList = [];
    public PrefabInfoData[] notBuilds = [];
    public SokobanBoxData[] sokobanBoxs = [];
    public SpringPathData[] springPaths = [];
    public CycleBGData? cycleBG;
    public LevelSceneryData? scenery;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("buildList", ref buildList);
        data.Serialize("notBuilds", ref notBuilds);
        data.Serialize("sokobanBoxs", ref sokobanBoxs);
        data.Serialize("springPaths", ref springPaths);
        data.Serialize("cycleBG", ref cycleBG);
        data.Serialize("scenery", ref scenery);
    }
}

public sealed class BuildInfoData : IDataSerializable
{
    public PrefabInfoData? prefabInfo;
    /// <summary>Baked light of each renderer. The game computes its light at run time, but keeps the values that a file contains.</summary>
    public LightingMapData[]? lightingMap;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("prefabInfo", ref prefabInfo);
        data.Serialize("lightingMap", ref lightingMap!);
    }
}

public sealed class LightingMapData : IDataSerializable
{
    /// <summary>-1 for none.</summary>
    public int lightmapIndex;
    /// <summary>Scale, then offset.</summary>
    public Vector4 lightmapTilingOffset;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("lightmapIndex", ref lightmapIndex);
        data.Serialize("lightmapTilingOffset", ref lightmapTilingOffset);
    }
}

/// <summary>Scenery of a level. It is created while the loading screen shows, one piece per frame.</summary>
public sealed partial class BuildGroup : Component, IStorage<BuildGroupData>, ILevelGroup
{
    private BuildGroupData buildData = new();
    private Transform? parentForBuilds;

    public void SetData(BuildGroupData data) => buildData = data;

    public int GetBuildCount()
        => buildData.buildList.Length + buildData.notBuilds.Length + buildData.sokobanBoxs.Length + buildData.springPaths.Length;

    public void ShowBuild()
    {
        SetLightMap();
        StartRoutine(DelayShow());
    }

    /// <summary>Light is computed at run time: logs an error if the level brings baked light.</summary>
    public static void SetLightMap()
    {
        if (DeviceQualitySettings.IsLoadLightMap() && LevelSaver.Instance?.CurLevelConfig is { lightMapName: not "" } level)
        {
            Log.Error($"the baked light {level.lightMapName} of {level.levelName} isn't shown");
        }
    }

    private IEnumerator DelayShow()
    {
        CreateScenery(buildData);
        parentForBuilds = new SceneObject("建筑物", Transform).Transform;
        Action[] createActions =
        [
            .. buildData.buildList.Select<BuildInfoData, Action>(build => () => InstantiateBuild(build)),
            .. buildData.notBuilds.Select<PrefabInfoData, Action>(piece => () => InstantiateNotBuild(piece)),
            .. buildData.sokobanBoxs.Select<SokobanBoxData, Action>(box => () => InstantiateSokobanBox(box)),
            .. buildData.springPaths.Select<SpringPathData, Action>(path => () => InstantiateSpringPath(path)),
        ];
        foreach (var createPiece in createActions)
        {
            CountPiece();
            createPiece();
            yield return null;
        }
        CreateCycleBackground(buildData);
        EnvirmentManager.Instance?.AddParent(Transform, clearBefore: true, nowRefresh: true);
    }

    /// <summary>Missing pieces count too, or the loading bar would never fill.</summary>
    private static void CountPiece()
    {
        if (GameControl.Instance is not { } battle) return;
        battle.loadedAssetPercent += battle.loadingStep;
        battle.totalCount--;
    }

    private void InstantiateBuild(BuildInfoData build)
    {
        if (SpawnPiece(build.prefabInfo, parentForBuilds) is { } spawnedPiece) BuildGroupTransition.BuildInfoData2Info(spawnedPiece.Object, build);
    }

    /// <summary>Sets the position of the piece before showing it, because moving pieces start where they are at that moment.</summary>
    private void InstantiateNotBuild(PrefabInfoData piece)
    {
        if (SpawnPiece(piece, Transform, isShown: false) is not { } spawnedPiece) return;
        spawnedPiece.Object.GetOrAdd<NotBuild>().Deserialize(piece);
        spawnedPiece.Object.Show();
    }

    private SokobanBox? InstantiateSokobanBox(SokobanBoxData box)
        => RoadModelConfig.CreateFromTemplate<SokobanBox, SokobanBoxData>(Transform, box, box.prefabInfo);

    private SpringPath? InstantiateSpringPath(SpringPathData path)
        => RoadModelConfig.CreateFromTemplate<SpringPath, SpringPathData>(Transform, path, path.prefabInfo);

    private static Transform? SpawnPiece(PrefabInfoData? piece, Transform? parent, bool isShown = true)
    {
        if (piece == null) return null;
        return DataManager.Instance.fightPool.Spawn(piece.buildName, Vector3.Zero, Quaternion.Identity, parent, isShown, isAdd: false);
    }

    private void CreateScenery(BuildGroupData data) => RoadModelConfig.CreatePart<LevelScenery, LevelSceneryData>(Transform, "布景", data.scenery);

    private void CreateCycleBackground(BuildGroupData data)
    {
        if (data.cycleBG != null) Object.GetOrAdd<CycleBG>().Deserialize(data.cycleBG);
    }
}
