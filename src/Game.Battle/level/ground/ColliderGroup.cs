namespace Game;

/// <summary>Ground, walls, zones and mechanisms of a level.</summary>
public sealed class ColliderGroupData : IDataSerializable
{
    public GroundData[] grounds = [];
    public DoorsOfLevelData? door;
    public MoveModeChangeData[] modeChanges = [];
    public WindChangeData[] windChanges = [];
    public FogSettingData? fogSetting;
    public CameraConfigData[] cameraConfigs = [];
    public SkyboxConfigData? skyboxConfig;
    public TransformData? birthPoint;
    public TransformData? roadEnd;
    public CameraValueSetData[] cameraValueSets = [];
    public OrganData[] organDatas = [];

    public void Serialize(DataSerializer data)
    {
        data.Serialize("grounds", ref grounds);
        data.Serialize("door", ref door);
        data.Serialize("modeChanges", ref modeChanges);
        data.Serialize("windChanges", ref windChanges);
        data.Serialize("fogSetting", ref fogSetting);
        data.Serialize("cameraConfigs", ref cameraConfigs);
        data.Serialize("skyboxConfig", ref skyboxConfig);
        data.Serialize("birthPoint", ref birthPoint);
        data.Serialize("roadEnd", ref roadEnd);
        data.Serialize("cameraValueSets", ref cameraValueSets);
        data.Serialize("organDatas", ref organDatas);
    }
}

/// <summary>Builds them, each on an object of its own.</summary>
public sealed class ColliderGroup : Component
{
    public void Deserialize(ColliderGroupData data)
    {
        for (var i = 0; i < data.grounds.Length; i++) Part<GroundBoard>($"碰撞框{i}", ConstData.GroundLayer).Deserialize(data.grounds[i]);
        if (data.door != null) Part<DoorsOfLevel>("关卡门").Deserialize(data.door);
        foreach (var zone in data.modeChanges) Part<MoveModeChange>("移动切换").Deserialize(zone);
        foreach (var zone in data.windChanges) Part<WindChange>("风向").Deserialize(zone);
        if (data.fogSetting != null) Part<FogSetting>("雾效").Deserialize(data.fogSetting);
        foreach (var camera in data.cameraConfigs) Part<CameraConfig>("相机设置").Deserialize(camera);
        if (data.skyboxConfig != null) Part<SkyboxConfig>("天空盒").Deserialize(data.skyboxConfig);
        if (data.birthPoint != null) PutBirthPoint(data.birthPoint);
        if (data.roadEnd != null)
        {
            var goal = Part<RoadEndGoal>("终点");
            RoadModelConfig.AddZone(goal.Object);
            data.roadEnd.Place(goal.Transform);
        }
        foreach (var zone in data.cameraValueSets) Part<CameraValueSet>("相机参数设置").Deserialize(zone);
        foreach (var organ in data.organDatas) Part<Organ>("机关", ConstData.PlayerOnlyLayer).Deserialize(organ);
    }

    private void PutBirthPoint(TransformData place)
    {
        var point = new SceneObject("出生点", Transform).Transform;
        place.Place(point);
        if (GameControl.Instance is { } battle) battle.playerBitthPoint = point;
        CameraManager.Instance?.SetLookStartPoint(point);
    }

    private T Part<T>(string name, int layer = 0) where T : Component, new() => RoadModelConfig.Part<T>(Transform, name, layer);
}
