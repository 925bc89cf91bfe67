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
        PutScenery(buildData);
        parentForBuilds = new SceneObject("建筑物", Transform).Transform;
        Action[] pieces =
        [
            .. buildData.buildList.Select<BuildInfoData, Action>(build => () => InstantiateBuild(build)),
            .. buildData.notBuilds.Select<PrefabInfoData, Action>(piece => () => InstantiateNotBuild(piece)),
            .. buildData.sokobanBoxs.Select<SokobanBoxData, Action>(box => () => InstantiateSokobanBox(box)),
            .. buildData.springPaths.Select<SpringPathData, Action>(path => () => InstantiateSpringPath(path)),
        ];
        foreach (var put in pieces)
        {
            Count();
            put();
            yield return null;
        }
        PutCycle(buildData);
        EnvirmentManager.Instance?.AddParent(Transform, clearBefore: true, nowRefresh: true);
    }

    /// <summary>Missing pieces count too, or the loading bar would never fill.</summary>
    private static void Count()
    {
        if (GameControl.Instance is not { } battle) return;
        battle.loadedAssetPercent += battle.loadingStep;
        battle.totalCount--;
    }

    private void InstantiateBuild(BuildInfoData build)
    {
        if (Lend(build.prefabInfo, parentForBuilds) is { } made) BuildGroupTransition.BuildInfoData2Info(made.Object, build);
    }

    /// <summary>Placed before it is shown, because moving pieces start where they are at that moment.</summary>
    private void InstantiateNotBuild(PrefabInfoData piece)
    {
        if (Lend(piece, Transform, isShown: false) is not { } made) return;
        made.Object.GetOrAdd<NotBuild>().Deserialize(piece);
        made.Object.Show();
    }

    private SokobanBox? InstantiateSokobanBox(SokobanBoxData box) => RoadModelConfig.FromTemplate<SokobanBox, SokobanBoxData>(Transform, box, box.prefabInfo);
    private SpringPath? InstantiateSpringPath(SpringPathData path)
        => RoadModelConfig.FromTemplate<SpringPath, SpringPathData>(Transform, path, path.prefabInfo);

    private static Transform? Lend(PrefabInfoData? piece, Transform? parent, bool isShown = true)
        => piece == null ? null : DataManager.Instance.fightPool.Spawn(piece.buildName, Vector3.Zero, Quaternion.Identity, parent, isShown, false);

    private void PutScenery(BuildGroupData data) => RoadModelConfig.Part<LevelScenery, LevelSceneryData>(Transform, "布景", data.scenery);

    private void PutCycle(BuildGroupData data)
    {
        if (data.cycleBG != null) Object.GetOrAdd<CycleBG>().Deserialize(data.cycleBG);
    }
}
