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
        grounds = Left(grounds);
        modeChanges = Left(modeChanges);
        windChanges = Left(windChanges);
        cameraConfigs = Left(cameraConfigs);
        cameraValueSets = Left(cameraValueSets);
        organs = Left(organs);
        foreach (var organ in organs) organ.CollectChildren();
    }

    public void CreateTransform() => grounds = [.. grounds, RoadModelConfig.Part<GroundBoard>(Transform, "碰撞框", ConstData.GroundLayer)];

    public void CreateDoorsOfLevel()
    {
        door = RoadModelConfig.Part<DoorsOfLevel>(Transform, "关卡门");
        door.CreatDoors();
    }

    public void CreateMoveModeChange() => modeChanges = [.. modeChanges, Zone<MoveModeChange>("移动切换")];
    public void CreateWindChange() => windChanges = [.. windChanges, Zone<WindChange>("风向")];
    public void CreateCameraConfig() => cameraConfigs = [.. cameraConfigs, RoadModelConfig.Part<CameraConfig>(Transform, "相机设置")];
    public void CreateCameraValueSet() => cameraValueSets = [.. cameraValueSets, Zone<CameraValueSet>("相机参数设置")];
    public void CreateOrgan() => organs = [.. organs, Zone<Organ>("机关")];

    public void CreateFogSetting()
    {
        if (fogSetting.Exists()) Log.Error("屌丝，已经有了雾效了");
        else fogSetting = RoadModelConfig.Part<FogSetting>(Transform, "雾效");
    }

    public void CreateSkyboxConfig()
    {
        if (skyboxConfig.Exists()) Log.Error("屌丝，已经设置了天空盒了");
        else skyboxConfig = RoadModelConfig.Part<SkyboxConfig>(Transform, "天空盒");
    }

    public void CreateBirthPoint()
    {
        if (birthPoint.Exists()) Log.Error("屌丝，已经有了出生点了");
        else birthPoint = new SceneObject("出生点", Transform).Transform;
    }

    public void CreateRoadEndGoal()
    {
        if (roadEnd.Exists()) Log.Error("屌丝，已经有了终点了");
        else roadEnd = PutRoadEnd(null);
    }

    private static T[] Left<T>(T[] parts) where T : Component => Array.FindAll(parts, static part => part.Exists());
}
