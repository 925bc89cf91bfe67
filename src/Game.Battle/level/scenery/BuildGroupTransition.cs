namespace Game.Battle;

/// <summary>Takes the place of a building into its record, and back.</summary>
public static class BuildGroupTransition
{
    /// <summary>Baked light that a file brought along, kept for the next file.</summary>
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
