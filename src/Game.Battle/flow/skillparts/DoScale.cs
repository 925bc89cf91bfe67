using System.Numerics;

namespace Game.Battle;

/// <summary>Grows or shrinks something while it is shown.</summary>
public sealed class DoScale : Component
{
    public Vector3 ScaleV3 = Vector3.One;
    public float Time = 1;
    public bool IsLoop;
    public LoopKind _LoopType;
    public bool isUnscaled;

    private Vector3 InitV3;

    protected override void OnCreated() => InitV3 = Transform.LocalScale;

    protected override void OnEnabled()
    {
        var growth = Tween.Scale(Transform, ScaleV3, Time).Unscaled(isUnscaled);
        if (IsLoop) growth.Looped(-1, _LoopType);
    }

    protected override void OnDisabled()
    {
        Tween.KillAll(Transform);
        Transform.LocalScale = InitV3;
    }
}
