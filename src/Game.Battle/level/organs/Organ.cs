using System.Numerics;

namespace Game;

public sealed class OrganData : IDataSerializable
{
    /// <summary>Its place in the world; the scale is the size of its zone.</summary>
    public TransformData selfData = new();
    public OpenType openType = OpenType.None;
    public SetCameraLookData? cameraLook;
    public bool cycleBG;
    public TriggerGuideData? guide;
    public TriggerTryData? triggerTry;
    public TransformData? organClose;
    public PrefabInfoData[] doAnimators = [];
    public OrganSetActiveData[] setActives = [];
    public OrganMoveData[] moves = [];
    public SwitchDoorData[] switchDoors = [];

    public void Serialize(DataSerializer data)
    {
        data.Serialize("selfData", ref selfData!);
        data.SerializeEnum("openType", ref openType);
        data.Serialize("cameraLook", ref cameraLook);
        data.Serialize("cycleBG", ref cycleBG);
        data.Serialize("guide", ref guide);
        data.Serialize("triggerTry", ref triggerTry);
        data.Serialize("organClose", ref organClose);
        data.Serialize("doAnimators", ref doAnimators);
        data.Serialize("setActives", ref setActives);
        data.Serialize("moves", ref moves);
        data.Serialize("switchDoors", ref switchDoors);
    }
}

/// <summary>Something that a mechanism does once it has been set off.</summary>
public interface IOrganCtl
{
    void Solve();
}

/// <summary>
/// A mechanism that the hero sets off by walking into its zone. With an open type the player has to press a button first, and the hero
/// works on it.
/// </summary>
public sealed class Organ : Component
{
    private const float AfterFlight = 1;

    private OpenType openType;
    private SetCameraLook? cameraLook;
    private StartCycleBG? cycleBG;
    private TriggerGuide? guide;
    private TriggerTry? triggerTry;
    private IOrganCtl[] organCtls = [];
    private bool isOnTriggle;
    private bool isEnd;
    /// <summary>It is the one that waits for the hero's hand.</summary>
    private bool sendEvent;

    public void Deserialize(OrganData data)
    {
        RoadModelConfig.AddZone(Object, data.selfData.localScale);
        Transform.Position = data.selfData.localPosition;
        openType = data.openType;
        if (data.cameraLook != null) (cameraLook = Part<SetCameraLook>("镜头移动")).Deserialize(data.cameraLook);
        if (data.cycleBG) cycleBG = Part<StartCycleBG>("循环背景");
        if (data.guide != null) (guide = Part<TriggerGuide>("引导")).Deserialize(data.guide);
        if (data.triggerTry != null) (triggerTry = Part<TriggerTry>("试用")).Deserialize(data.triggerTry);
        if (data.organClose != null)
        {
            var close = Part<OrganClose>("机关关闭");
            RoadModelConfig.AddZone(close.Object);
            data.organClose.Place(close.Transform);
        }
        foreach (var door in data.doAnimators)
        {
            if (SpawnManager.GetBuildObjectInEdit(door.buildName, Transform) is { } made) door.transformData?.Place(made.Transform);
        }
        foreach (var part in data.setActives) Make<OrganSetActive>(part.prefabInfo)?.Deserialize(part);
        foreach (var part in data.moves) Make<OrganMove>(part.prefabInfo)?.Deserialize(part);
        for (var i = 0; i < data.switchDoors.Length; i++) Part<SwitchDoor>($"开关门{i + 1}").Deserialize(data.switchDoors[i]);
        organCtls = [.. Object.GetAllInChildren<IOrganCtl>(true)];
    }

    /// <summary>Runs all that the mechanism does. Told by an event, only the one that waited listens.</summary>
    public void EndOrgan(StartOrgan? evt = null)
    {
        if (evt != null && (evt.info.step != OrganStep.PlayerEnd || !sendEvent)) return;
        (isEnd, sendEvent) = (true, false);
        cameraLook?.Look();
        cycleBG?.StartCycle();
        guide?.Guide();
        triggerTry?.Try();
        Tool.RunDelayed(this, () => Array.ForEach(organCtls, static part => part.Solve()), cameraLook != null ? AfterFlight : 0, false);
    }

    protected override void OnEnabled()
    {
        sendEvent = false;
        this.Listen<StartOrgan>(StartOrgan.EVENT_TAG, EndOrgan);
    }

    protected override void OnTriggerEnter(SceneObject other) => Touch(other);
    protected override void OnTriggerStay(SceneObject other) => Touch(other);
    protected override void OnTriggerExit(SceneObject other) => isOnTriggle = false;

    private void Touch(SceneObject other)
    {
        if (isOnTriggle || other.GetInParents<Player>() is not { } hero) return;
        if (openType != OpenType.None && hero.StateType != PlayerStateType.Move) return;
        isOnTriggle = true;
        if (isEnd) return;
        if (openType == OpenType.None)
        {
            EndOrgan();
            return;
        }
        sendEvent = true;
        UGameEventDispatcher.dispatcherEvent(this, new StartOrgan(new OrganStepInfo { step = OrganStep.NoticeUI, openType = (int)openType }));
    }

    private T Part<T>(string name) where T : Component, new() => RoadModelConfig.Part<T>(Transform, name);

    private T? Make<T>(PrefabInfoData? part) where T : Component
        => part == null ? null : SpawnManager.GetBuildObjectInEdit(part.buildName, Transform)?.Get<T>();
}
