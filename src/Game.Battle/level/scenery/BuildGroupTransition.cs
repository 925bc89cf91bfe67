namespace Game.Battle;

/// <summary>Copies the position of a building to its record and back.</summary>
public static class BuildGroupTransition
{
    /// <summary>Baked light from a level file, kept for its next export.</summary>
    private sealed class BakedLight : Component
    {
        public LightingMapData[] renderers = [];
    }

    public static void BuildInfoInfo2Data(BuildInfoData data, SceneObject build)
    {
        data.prefabInfo = new PrefabInfoData { buildName = build.Name, transformData = TransformTransition.ToData(build.Transform) };
        data.lightingMap = build.Get<BakedLight>()?.renderers;
    }

    public static void BuildInfoData2Info(SceneObject build, BuildInfoData data)
    {
        PrefabInfoTransition.PrefabData2Info(build.Transform, data.prefabInfo);
        if (data.lightingMap != null) build.GetOrAdd<BakedLight>().renderers = data.lightingMap;
    }
}
