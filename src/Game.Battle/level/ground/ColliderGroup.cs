namespace Game.Battle;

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

/// <summary>Creates these parts, each on an object of its own.</summary>
public sealed partial class ColliderGroup : Component, IStorage<ColliderGroupData>, ILevelGroup
{
    public GroundBoard[] grounds = [];
    public DoorsOfLevel? door;
    public MoveModeChange[] modeChanges = [];
    public WindChange[] windChanges = [];
    public FogSetting? fogSetting;
    public CameraConfig[] cameraConfigs = [];
    public SkyboxConfig? skyboxConfig;
    public Transform? birthPoint;
    public RoadEndGoal? roadEnd;
    public CameraValueSet[] cameraValueSets = [];
    public Organ[] organs = [];

    public void Deserialize(ColliderGroupData? data)
    {
        if (data == null) return;
        grounds = RoadModelConfig.CreateParts<GroundBoard, GroundData>(Transform, "碰撞框{0}", data.grounds, ConstData.GroundLayer, firstNumber: 0);
        door = RoadModelConfig.CreatePart<DoorsOfLevel, DoorsOfLevelData>(Transform, "关卡门", data.door);
        modeChanges = RoadModelConfig.CreateParts<MoveModeChange, MoveModeChangeData>(Transform, "移动切换", data.modeChanges);
        windChanges = RoadModelConfig.CreateParts<WindChange, WindChangeData>(Transform, "风向", data.windChanges);
        fogSetting = RoadModelConfig.CreatePart<FogSetting, FogSettingData>(Transform, "雾效", data.fogSetting);
        cameraConfigs = RoadModelConfig.CreateParts<CameraConfig, CameraConfigData>(Transform, "相机设置", data.cameraConfigs);
        skyboxConfig = RoadModelConfig.CreatePart<SkyboxConfig, SkyboxConfigData>(Transform, "天空盒", data.skyboxConfig);
        birthPoint = data.birthPoint == null ? null : PlaceBirthPoint(data.birthPoint);
        roadEnd = data.roadEnd == null ? null : PlaceRoadEnd(data.roadEnd);
        cameraValueSets = RoadModelConfig.CreateParts<CameraValueSet, CameraValueSetData>(Transform, "相机参数设置", data.cameraValueSets);
        organs = RoadModelConfig.CreateParts<Organ, OrganData>(Transform, "机关", data.organDatas, ConstData.PlayerOnlyLayer);
    }

    private Transform PlaceBirthPoint(TransformData transformData)
    {
        var point = new SceneObject("出生点", Transform).Transform;
        TransformTransition.TransformData2Info(point, transformData);
        if (GameControl.Instance is { } battle) battle.playerBitthPoint = point;
        CameraManager.Instance?.SetLookStartPoint(point);
        return point;
    }

    private RoadEndGoal PlaceRoadEnd(TransformData? transformData)
    {
        var goal = CreateZone<RoadEndGoal>("终点");
        TransformTransition.TransformData2Info(goal.Transform, transformData);
        return goal;
    }

    private T CreateZone<T>(string name) where T : Component, new()
    {
        var zone = RoadModelConfig.CreatePart<T>(Transform, name);
        RoadModelConfig.AddZone(zone.Object);
        return zone;
    }
}
