using System.Numerics;

namespace Game.Battle;

/// <summary>Moves a part of a screen while it is shown.</summary>
public sealed class DoMoveRect : Component
{
    public Vector3 GoalV3;
    public float Time = 1;
    public bool IsLoop;
    public LoopKind loopType;
    public Ease easeType;
    public bool isUnscaled;

    private Vector2 InitV3;

    protected override void OnCreated() => InitV3 = Rect!.AnchoredPosition;

    protected override void OnEnabled()
    {
        var move = Tween.AnchoredPosition(Rect!, GoalV3, Time).Eased(easeType).Unscaled(isUnscaled);
        if (IsLoop) move.Looped(-1, loopType);
    }

    protected override void OnDisabled()
    {
        Tween.KillAll(Rect!);
        Rect!.AnchoredPosition = InitV3;
    }
}
