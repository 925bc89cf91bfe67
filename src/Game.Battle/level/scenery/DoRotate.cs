using System.Numerics;

namespace Game.Battle;

public sealed class DoRotateData : IDataSerializable
{
    public Vector3 RotateV3;
    public float time = 1;
    public bool IsLoop;
    public LoopKind _looptype;
    public bool isUnscaled;
    public Ease ease;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("RotateV3", ref RotateV3);
        data.Serialize("time", ref time);
        data.Serialize("IsLoop", ref IsLoop);
        data.SerializeEnum("_looptype", ref _looptype);
        data.Serialize("isUnscaled", ref isUnscaled);
        data.SerializeEnum("ease", ref ease);
    }
}

/// <summary>Rotates while it is shown, by the full angle instead of the shortest way.</summary>
public sealed class DoRotate : Component, IStorage<DoRotateData>
{
    public Vector3 RotateV3;
    public float time = 1;
    public bool IsLoop;
    public LoopKind _looptype;
    public bool isUnscaled;
    public Ease ease;

    private Vector3? InitV3;

    public void Deserialize(DoRotateData data)
    {
        RotateV3 = data.RotateV3;
        time = data.time;
        IsLoop = data.IsLoop;
        _looptype = data._looptype;
        isUnscaled = data.isUnscaled;
        ease = data.ease;
    }

    public DoRotateData Serialize()
        => new() { RotateV3 = RotateV3, time = time, IsLoop = IsLoop, _looptype = _looptype, isUnscaled = isUnscaled, ease = ease };

    protected override void OnEnabled()
    {
        InitV3 = Transform.LocalAngles;
        var tween = Tween.LocalRotation(Transform, InitV3.Value + RotateV3, time, RotationMode.Full).Eased(ease).Unscaled(isUnscaled);
        if (IsLoop) tween.Looped(-1, _looptype);
    }

    protected override void OnDisabled()
    {
        Tween.KillAll(Transform);
        if (InitV3 is { } initAngles) Transform.LocalAngles = initAngles;
    }
}
