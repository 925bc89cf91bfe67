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
        grounds = RoadModelConfig.Parts<GroundBoard, GroundData>(Transform, "碰撞框{0}", data.grounds, ConstData.GroundLayer, first: 0);
        door = RoadModelConfig.Part<DoorsOfLevel, DoorsOfLevelData>(Transform, "关卡门", data.door);
        modeChanges = RoadModelConfig.Parts<MoveModeChange, MoveModeChangeData>(Transform, "移动切换", data.modeChanges);
        windChanges = RoadModelConfig.Parts<WindChange, WindChangeData>(Transform, "风向", data.windChanges);
        fogSetting = RoadModelConfig.Part<FogSetting, FogSettingData>(Transform, "雾效", data.fogSetting);
        cameraConfigs = RoadModelConfig.Parts<CameraConfig, CameraConfigData>(Transform, "相机设置", data.cameraConfigs);
        skyboxConfig = RoadModelConfig.Part<SkyboxConfig, SkyboxConfigData>(Transform, "天空盒", data.skyboxConfig);
        birthPoint = data.birthPoint == null ? null : PutBirthPoint(data.birthPoint);
        roadEnd = data.roadEnd == null ? null : PutRoadEnd(data.roadEnd);
        cameraValueSets = RoadModelConfig.Parts<CameraValueSet, CameraValueSetData>(Transform, "相机参数设置", data.cameraValueSets);
        organs = RoadModelConfig.Parts<Organ, OrganData>(Transform, "机关", data.organDatas, ConstData.PlayerOnlyLayer);
    }

    private Transform PutBirthPoint(TransformData place)
    {
        var point = new SceneObject("出生点", Transform).Transform;
        TransformTransition.TransformData2Info(point, place);
        if (GameControl.Instance is { } battle) battle.playerBitthPoint = point;
        CameraManager.Instance?.SetLookStartPoint(point);
        return point;
    }

    private RoadEndGoal PutRoadEnd(TransformData? place)
    {
        var goal = Zone<RoadEndGoal>("终点");
        TransformTransition.TransformData2Info(goal.Transform, place);
        return goal;
    }

    private T Zone<T>(string name) where T : Component, new()
    {
        var made = RoadModelConfig.Part<T>(Transform, name);
        RoadModelConfig.AddZone(made.Object);
        return made;
    }
}
