namespace Game.Battle;

public sealed class OrganData : IDataSerializable
{
    /// <summary>World position; the scale is the size of the zone.</summary>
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
/// A mechanism that the hero sets off by walking into its zone. With an <see cref="openType"/>, the player has to press a button first,
/// and the hero works on it for a moment.
/// </summary>
public sealed partial class Organ : Component, IStorage<OrganData>
{
    private const float CameraFlightDelay = 1;

    public OpenType openType = OpenType.None;
    public SetCameraLook? cameraLook;
    public StartCycleBG? cycleBG;
    public TriggerGuide? guide;
    public TriggerTry? triggerTry;
    public OrganClose? organClose;
    public OrganDoAnimator[] doAnimators = [];
    public OrganSetActive[] setActives = [];
    public OrganMove[] moves = [];
    public SwitchDoor[] switchDoors = [];

    /// <summary>Everything that the mechanism sets off.</summary>
    private IOrganCtl[] organCtls = [];
    /// <summary>Whether a hero in the zone has already been noticed.</summary>
    private bool isOnTriggle;
    private bool isEnd;
    /// <summary>Whether this mechanism waits for the player to press the button.</summary>
    private bool sendEvent;
    /// <summary>Whether the hero is working on it.</summary>
    private bool isHeroWorking;

    public void Deserialize(OrganData data)
    {
        RoadModelConfig.AddZone(Object, data.selfData.localScale);
        Transform.Position = data.selfData.localPosition;
        openType = data.openType;
        cameraLook = RoadModelConfig.CreatePart<SetCameraLook, SetCameraLookData>(Transform, "镜头移动", data.cameraLook);
        cycleBG = data.cycleBG ? RoadModelConfig.CreatePart<StartCycleBG>(Transform, "循环背景") : null;
        guide = RoadModelConfig.CreatePart<TriggerGuide, TriggerGuideData>(Transform, "引导", data.guide);
        triggerTry = RoadModelConfig.CreatePart<TriggerTry, TriggerTryData>(Transform, "试用", data.triggerTry);
        organClose = data.organClose == null ? null : PlaceCloseZone(data.organClose);
        doAnimators = RoadModelConfig.CreateFromTemplates<OrganDoAnimator, PrefabInfoData>(Transform, data.doAnimators, static part => part);
        setActives = RoadModelConfig.CreateFromTemplates<OrganSetActive, OrganSetActiveData>(
            Transform, data.setActives, static part => part.prefabInfo);
        moves = RoadModelConfig.CreateFromTemplates<OrganMove, OrganMoveData>(Transform, data.moves, static part => part.prefabInfo);
        switchDoors = RoadModelConfig.CreateParts<SwitchDoor, SwitchDoorData>(Transform, "开关门{0}", data.switchDoors);
        organCtls = [.. Object.GetAllInChildren<IOrganCtl>(true)];
    }

    /// <summary>Runs everything that the mechanism does. An event only triggers the mechanism that was waiting for it.</summary>
    public void EndOrgan(StartOrgan? evt = null)
    {
        if (evt != null && (evt.info.step != OrganStep.PlayerEnd || !sendEvent)) return;
        isEnd = true;
        sendEvent = false;
        cameraLook?.Look();
        cycleBG?.StartCycle();
        guide?.Guide();
        triggerTry?.Try();
        var delay = cameraLook != null ? CameraFlightDelay : 0;
        Tool.RunDelayed(this, () => Array.ForEach(organCtls, static part => part.Solve()), delay, isIgnoreTimeScale: false);
    }

    protected override void OnEnabled()
    {
        sendEvent = false;
        this.Listen<StartOrgan>(StartOrgan.EVENT_TAG, evt =>
        {
            isHeroWorking = sendEvent && evt.info.step == OrganStep.UIClick;
            EndOrgan(evt);
        });
    }

    protected override void OnTriggerEnter(SceneObject other) => HandleContact(other);
    protected override void OnTriggerStay(SceneObject other) => HandleContact(other);
    protected override void OnTriggerExit(SceneObject other) => isOnTriggle = false;

    /// <summary>Whether only the player's hero can trigger it. A companion ahead of him must not send a lift away or show the button.</summary>
    private bool IsPlayerOnly => openType != OpenType.None || Array.Exists(moves, static part => part.playerMove);

    private void HandleContact(SceneObject other)
    {
        // A hero who was hit while working on the mechanism has to start again.
        if (isHeroWorking && GameControl.Instance?.curPlayer is { StateType: PlayerStateType.Move })
        {
            isHeroWorking = false;
            isOnTriggle = false;
        }
        if (isOnTriggle || other.Get<Player>() is not { } hero) return;
        if (!hero.IsUser && IsPlayerOnly) return;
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

    private OrganClose PlaceCloseZone(TransformData? transformData)
    {
        var closeZone = RoadModelConfig.CreatePart<OrganClose>(Transform, "机关关闭");
        RoadModelConfig.AddZone(closeZone.Object);
        TransformTransition.TransformData2Info(closeZone.Transform, transformData);
        return closeZone;
    }
}
