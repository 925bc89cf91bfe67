namespace Game.Battle;

public sealed class SetCameraLookData : IDataSerializable
{
    public TransformData? selfData;
    public float delayTm;
    public float stayTm;
    public float goTm = 1;
    public float backTm = 1;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("selfData", ref selfData);
        data.Serialize("delayTm", ref delayTm);
        data.Serialize("stayTm", ref stayTm);
        data.Serialize("goTm", ref goTm);
        data.Serialize("backTm", ref backTm);
    }
}

/// <summary>Lets the camera fly to a position and back.</summary>
public sealed class SetCameraLook : Component, IStorage<SetCameraLookData>
{
    public float delayTm;
    public float stayTm;
    public float goTm = 1;
    public float backTm = 1;

    public void Deserialize(SetCameraLookData data)
    {
        delayTm = data.delayTm;
        stayTm = data.stayTm;
        goTm = data.goTm;
        backTm = data.backTm;
        TransformTransition.TransformData2Info(Transform, data.selfData);
    }

    public SetCameraLookData Serialize() => new()
    {
        selfData = TransformTransition.ToData(Transform), delayTm = delayTm, stayTm = stayTm, goTm = goTm, backTm = backTm,
    };

    /// <summary>Once the delay has begun, the flight takes place even if the mechanism is removed.</summary>
    public void Look()
    {
        if (delayTm > 0) Tool.RunDelayed(CoroutineController.Instance, () => FlyCamera(null), delayTm, isIgnoreTimeScale: false);
        else FlyCamera(ShowAttackHint);
    }

    private void FlyCamera(Action? onEnd)
        => CameraManager.Instance?.MoveToTarget(Transform.Position, Transform.Angles, stayTm, goTm, backTm, onEnd);

    /// <summary>Shows the hint to attack, only in the very first level and before its first fight.</summary>
    private void ShowAttackHint()
    {
        if (!DataManager.Instance.IsNewPlayer || GameControl.Instance is not { passEnemyCreateCount: < 1 }) return;
        UGameEventDispatcher.dispatcherEvent(this, new GuideEvent(GuideSteps.Attack));
    }
}
