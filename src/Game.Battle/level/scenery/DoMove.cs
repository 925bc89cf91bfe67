using System.Numerics;

namespace Game.Battle;

public sealed class DoMoveData : IDataSerializable
{
    public Vector3 addLocalMoveV3;
    public float time = 1;
    public bool isLoop;
    public bool isUnscaled;
    public LoopKind _looptype = LoopKind.BackAndForth;
    public Ease ease;
    public bool isOverHide;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("addLocalMoveV3", ref addLocalMoveV3);
        data.Serialize("time", ref time);
        data.Serialize("isLoop", ref isLoop);
        data.Serialize("isUnscaled", ref isUnscaled);
        data.SerializeEnum("_looptype", ref _looptype);
        data.SerializeEnum("ease", ref ease);
        data.Serialize("isOverHide", ref isOverHide);
    }
}

/// <summary>Moves while it is shown, and starts from the same position each time.</summary>
public sealed class DoMove : Component, IStorage<DoMoveData>
{
    public Vector3 addLocalMoveV3;
    public float time = 1;
    public bool isLoop;
    public bool isUnscaled;
    public LoopKind _looptype = LoopKind.BackAndForth;
    public Ease ease;
    public bool isOverHide;

    private Vector3? initPos;

    public void Deserialize(DoMoveData data)
    {
        addLocalMoveV3 = data.addLocalMoveV3;
        time = data.time;
        isLoop = data.isLoop;
        isUnscaled = data.isUnscaled;
        _looptype = data._looptype;
        ease = data.ease;
        isOverHide = data.isOverHide;
    }

    public DoMoveData Serialize() => new()
    {
        addLocalMoveV3 = addLocalMoveV3, time = time, isLoop = isLoop, isUnscaled = isUnscaled,
        _looptype = _looptype, ease = ease, isOverHide = isOverHide,
    };

    protected override void OnEnabled()
    {
        initPos = Transform.LocalPosition;
        var tween = Tween.LocalPosition(Transform, initPos.Value + addLocalMoveV3, time).Eased(ease).Unscaled(isUnscaled);
        if (isLoop) tween.Looped(-1, _looptype);
        else if (isOverHide) tween.OnDone(Object.Hide);
    }

    protected override void OnDisabled()
    {
        Tween.KillAll(Transform);
        if (initPos is { } initPosition) Transform.LocalPosition = initPosition;
    }
}
