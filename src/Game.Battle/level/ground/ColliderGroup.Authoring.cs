namespace Game.Battle;

/// <summary>Authoring functions of a group, and its export to a record.</summary>
public sealed partial class ColliderGroup
{
    /// <summary>Exports the group and clears its lists. The parts themselves stay in the scene.</summary>
    public ColliderGroupData Serialize()
    {
        var data = new ColliderGroupData
        {
            grounds = Array.ConvertAll(grounds, static part => part.Serialize()),
            door = door.OrNull()?.Serialize(),
            modeChanges = Array.ConvertAll(modeChanges, static part => part.Serialize()),
            windChanges = Array.ConvertAll(windChanges, static part => part.Serialize()),
            fogSetting = fogSetting.OrNull()?.Serialize(),
            cameraConfigs = Array.ConvertAll(cameraConfigs, static part => part.Serialize()),
            skyboxConfig = skyboxConfig.OrNull()?.Serialize(),
            birthPoint = birthPoint.Exists() ? TransformTransition.ToData(birthPoint) : null,
            roadEnd = roadEnd.Exists() ? TransformTransition.ToData(roadEnd.Transform) : null,
            cameraValueSets = Array.ConvertAll(cameraValueSets, static part => part.Serialize()),
            organDatas = Array.ConvertAll(organs, static part => part.Serialize()),
        };
        grounds = [];
        modeChanges = [];
        windChanges = [];
        cameraConfigs = [];
        cameraValueSets = [];
        organs = [];
        door = null;
        fogSetting = null;
        skyboxConfig = null;
        birthPoint = null;
        roadEnd = null;
        return data;
    }

    /// <summary>Drops parts that were deleted in the meantime.</summary>
    public void CollectChildren()
    {
        grounds = GetExisting(grounds);
        modeChanges = GetExisting(modeChanges);
        windChanges = GetExisting(windChanges);
        cameraConfigs = GetExisting(cameraConfigs);
        cameraValueSets = GetExisting(cameraValueSets);
        organs = GetExisting(organs);
        foreach (var organ in organs) organ.CollectChildren();
    }

    public void CreateTransform() => grounds = [.. grounds, RoadModelConfig.CreatePart<GroundBoard>(Transform, "碰撞框", ConstData.GroundLayer)];

    public void CreateDoorsOfLevel()
    {
        door = RoadModelConfig.CreatePart<DoorsOfLevel>(Transform, "关卡门");
        door.CreatDoors();
    }

    public void CreateMoveModeChange() => modeChanges = [.. modeChanges, CreateZone<MoveModeChange>("移动切换")];
    public void CreateWindChange() => windChanges = [.. windChanges, CreateZone<WindChange>("风向")];
    public void CreateCameraConfig() => cameraConfigs = [.. cameraConfigs, RoadModelConfig.CreatePart<CameraConfig>(Transform, "相机设置")];
    public void CreateCameraValueSet() => cameraValueSets = [.. cameraValueSets, CreateZone<CameraValueSet>("相机参数设置")];
    public void CreateOrgan() => organs = [.. organs, CreateZone<Organ>("机关")];

    public void CreateFogSetting()
    {
        if (fogSetting.Exists()) Log.Error("屌丝，已经有了雾效了");
        else fogSetting = RoadModelConfig.CreatePart<FogSetting>(Transform, "雾效");
    }

    public void CreateSkyboxConfig()
    {
        if (skyboxConfig.Exists()) Log.Error("屌丝，已经设置了天空盒了");
        else skyboxConfig = RoadModelConfig.CreatePart<SkyboxConfig>(Transform, "天空盒");
    }

    public void CreateBirthPoint()
    {
        if (birthPoint.Exists()) Log.Error("屌丝，已经有了出生点了");
        else birthPoint = new SceneObject("出生点", Transform).Transform;
    }

    public void CreateRoadEndGoal()
    {
        if (roadEnd.Exists()) Log.Error("屌丝，已经有了终点了");
        else roadEnd = PlaceRoadEnd(null);
    }

    private static T[] GetExisting<T>(T[] parts) where T : Component => Array.FindAll(parts, static part => part.Exists());
}
