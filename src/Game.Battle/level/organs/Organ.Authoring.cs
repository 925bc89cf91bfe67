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
        if (Get<ContactBox>() is { } own && enemyCreate.Get<ContactBox>() is { } field) own.size = field.size;
    }

    public void CreateSetCameraLook() => Create(ref cameraLook, "镜头移动");
    public void CreateGuide() => Create(ref guide, "引导");
    public void CreateTry() => Create(ref triggerTry, "试用");

    public void CreateOrganClose()
    {
        if (organClose.Exists()) Log.Error("屌丝，已经有了OrganClose了");
        else organClose = PutClose(null);
    }

    public void CreateStartCycleBG() => cycleBG = RoadModelConfig.Part<StartCycleBG>(Transform, "循环背景");
    public void CreateSwitchDoor() => RoadModelConfig.Part<SwitchDoor>(Transform, "开关门");

    private void Create<T>(ref T? kept, string name) where T : Component, new()
    {
        if (kept.Exists()) Log.Error($"屌丝，已经有了{typeof(T).Name}了");
        else kept = RoadModelConfig.Part<T>(Transform, name);
    }
}
