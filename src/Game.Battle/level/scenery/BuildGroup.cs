using System.Collections;
using System.Numerics;

namespace Game;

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
    /// <summary>Baked light, for each of its renderers. Here light is drawn, not baked; a file that brings some keeps it.</summary>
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
    /// <summary>Size, then place.</summary>
    public Vector4 lightmapTilingOffset;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("lightmapIndex", ref lightmapIndex);
        data.Serialize("lightmapTilingOffset", ref lightmapTilingOffset);
    }
}

/// <summary>Scenery of a level. It is put up while the loading screen shows, a piece a frame.</summary>
public sealed class BuildGroup : Component
{
    private const float BuildShare = 0.3f;

    private BuildGroupData buildData = new();
    private Transform? parentForBuilds;

    public void SetData(BuildGroupData data) => buildData = data;

    public int GetBuildCount()
        => buildData.buildList.Length + buildData.notBuilds.Length + buildData.sokobanBoxs.Length + buildData.springPaths.Length;

    public void ShowBuild() => StartRoutine(DelayShow());

    private IEnumerator DelayShow()
    {
        parentForBuilds = new SceneObject("建筑物", Transform).Transform;
        if (buildData.scenery != null) parentForBuilds.Object.Add<LevelScenery>().Deserialize(buildData.scenery);
        foreach (var build in buildData.buildList)
        {
            Count();
            Put(build.prefabInfo, (Transform)parentForBuilds);
            yield return null;
        }
        foreach (var piece in buildData.notBuilds)
        {
            Count();
            Put(piece, Transform);
            yield return null;
        }
        foreach (var box in buildData.sokobanBoxs)
        {
            Count();
            Make(box.prefabInfo)?.Get<SokobanBox>()?.Deserialize(box);
            yield return null;
        }
        foreach (var spring in buildData.springPaths)
        {
            Count();
            Make(spring.prefabInfo)?.Get<SpringPath>()?.Deserialize(spring);
            yield return null;
        }
        if (GameControl.Instance is { totalCount: < 1 } battle) battle.loadedAssetPercent = BuildShare;
        if (buildData.cycleBG != null) Object.GetOrAdd<CycleBG>().Deserialize(buildData.cycleBG);
        EnvirmentManager.Instance?.AddParent(Transform, clearBefore: true, nowRefresh: true);
    }

    /// <summary>A piece that can't be found counts too, or the bar would never arrive.</summary>
    private static void Count()
    {
        if (GameControl.Instance is not { } battle) return;
        battle.loadedAssetPercent += battle.loadingStep;
        battle.totalCount--;
    }

    private static void Put(PrefabInfoData? piece, Transform parent)
    {
        if (piece == null || DataManager.Instance.fightPool.Spawn(piece.buildName, Vector3.Zero, Quaternion.Identity, parent, true, false) is not { } made) return;
        piece.transformData?.Place(made);
    }

    private SceneObject? Make(PrefabInfoData? piece) => piece == null ? null : SpawnManager.GetBuildObjectInEdit(piece.buildName, Transform);
}
