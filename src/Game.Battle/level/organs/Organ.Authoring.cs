namespace Game.Battle;

/// <summary>Authoring functions of a mechanism, and its export to a record.</summary>
public sealed partial class Organ
{
    /// <summary>Authoring: the battle field whose position and size <see cref="SetPosition"/> takes over.</summary>
    public SceneObject? enemyCreate;

    /// <summary>Exports the mechanism and clears its lists, which are collected again for each export.</summary>
    public OrganData Serialize()
    {
        var data = new OrganData
        {
            selfData = new TransformData { localPosition = Transform.Position, localScale = Get<ContactBox>()!.size },
            openType = openType,
            cameraLook = cameraLook.OrNull()?.Serialize(),
            cycleBG = cycleBG.Exists(),
            guide = guide.OrNull()?.Serialize(),
            triggerTry = triggerTry.OrNull()?.Serialize(),
            organClose = organClose.Exists() ? TransformTransition.ToData(organClose.Transform) : null,
            doAnimators = Array.ConvertAll(doAnimators, static part => part.Serialize()),
            setActives = Array.ConvertAll(setActives, static part => part.Serialize()),
            moves = Array.ConvertAll(moves, static part => part.Serialize()),
            switchDoors = Array.ConvertAll(switchDoors, static part => part.Serialize()),
        };
        doAnimators = [];
        setActives = [];
        moves = [];
        switchDoors = [];
        return data;
    }

    public void CollectChildren()
    {
        doAnimators = [.. Object.GetAllInChildren<OrganDoAnimator>(true)];
        setActives = [.. Object.GetAllInChildren<OrganSetActive>(true)];
        moves = [.. Object.GetAllInChildren<OrganMove>(true)];
        switchDoors = [.. Object.GetAllInChildren<SwitchDoor>(true)];
    }

    public void SetPosition()
    {
        if (!enemyCreate.Exists())
        {
            Log.Error("屌丝，拖一个enemyCreate啊");
            return;
        }
        Transform.Position = enemyCreate.Transform.Position;
        if (Get<ContactBox>() is { } zone && enemyCreate.Get<ContactBox>() is { } fieldZone) zone.size = fieldZone.size;
    }

    public void CreateSetCameraLook() => CreatePart(ref cameraLook, "镜头移动");
    public void CreateGuide() => CreatePart(ref guide, "引导");
    public void CreateTry() => CreatePart(ref triggerTry, "试用");

    public void CreateOrganClose()
    {
        if (organClose.Exists()) Log.Error("屌丝，已经有了OrganClose了");
        else organClose = PlaceCloseZone(null);
    }

    public void CreateStartCycleBG() => cycleBG = RoadModelConfig.CreatePart<StartCycleBG>(Transform, "循环背景");
    public void CreateSwitchDoor() => RoadModelConfig.CreatePart<SwitchDoor>(Transform, "开关门");

    private void CreatePart<T>(ref T? part, string name) where T : Component, new()
    {
        if (part.Exists()) Log.Error($"屌丝，已经有了{typeof(T).Name}了");
        else part = RoadModelConfig.CreatePart<T>(Transform, name);
    }
}
