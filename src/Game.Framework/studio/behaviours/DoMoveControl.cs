using System.Numerics;

namespace Game.Framework;

/// <summary>Moves its object by an offset each time it is shown, always from the original position.</summary>
public sealed class DoMoveControl : Component
{
    public Vector3 addLocalMoveV3;
    public float time = 1;
    public bool isLoop;
    public bool isUnscaled;
    public LoopKind _looptype = LoopKind.BackAndForth;
    public Ease ease;

    private Vector3 InitLocalPositionV3;

    protected override void OnCreated() => InitLocalPositionV3 = Transform.LocalPosition;

    protected override void OnEnabled()
    {
        Transform.LocalPosition = InitLocalPositionV3;
        var tween = Tween.LocalPosition(Transform, InitLocalPositionV3 + addLocalMoveV3, time).Eased(ease).Unscaled(isUnscaled);
        if (isLoop) tween.Looped(kind: _looptype);
    }

    protected override void OnDisabled() => Tween.KillAll(Transform);
}
