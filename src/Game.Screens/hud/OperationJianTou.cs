using System.Numerics;

namespace Game.Screens;

/// <summary>Walking with an arrow pad: the side that is touched counts, and its arrow grows. No desktop screen shows it.</summary>
public sealed class OperationJianTou : Component, IPotentialDrag, IDrag, IEndDrag, IPointerClick
{
    private const float LayoutWidth = 960;
    private const float ArrowOffset = 46;
    private const float HeldArrowOffset = 55.2f;
    private const float HeldScale = 1.2f;

    /// <summary>The middle of the pad.</summary>
    public UIRect rtJoy2;
    public FightButton btnMoveLeft;
    public FightButton btnMoveRight;
    public Transform tfLeft;
    public Transform tfRight;

    private bool isClickLeft;
    private bool isClickRight;

    public void OnInitializePotentialDrag(PointerData data) => TrackPointer(data.Position);
    public void OnDrag(PointerData data) => TrackPointer(data.Position);
    public void OnEndDrag(PointerData data) => Release();
    public void OnPointerClick(PointerData data) => Release();

    public void OnClickLeftDown() => isClickLeft = true;
    public void OnClickLeftUp() => isClickLeft = false;
    public void OnClickRightDown() => isClickRight = true;
    public void OnClickRightUp() => isClickRight = false;

    protected override void OnDisabled() => Release();

    protected override void Update()
    {
        var fight = CommonMgr.mInstance.FIGHT;
        if (isClickLeft != isClickRight) fight?.SetPlayerMove(isClickRight ? 1 : -1, isClickRight, isClickLeft);
        else if (!Input.Held(Key.A) && !Input.Held(Key.D)) fight?.SetPlayerStop();
        ShowArrow(tfLeft, -1, isClickLeft);
        ShowArrow(tfRight, 1, isClickRight && !isClickLeft);
    }

    private void TrackPointer(Vector2 pointer)
    {
        var offsetX = pointer.X * LayoutWidth / Display.Width - rtJoy2.AnchoredPosition.X;
        if (offsetX == 0) return;
        isClickLeft = offsetX < 0;
        isClickRight = offsetX > 0;
    }

    private void Release()
    {
        isClickLeft = false;
        isClickRight = false;
    }

    /// <summary>The right arrow is the left one mirrored.</summary>
    private static void ShowArrow(Transform arrow, int side, bool isHeld)
    {
        var scale = isHeld ? HeldScale : 1;
        arrow.LocalScale = new Vector3(-side * scale, scale, 1);
        Tool.SetLocalPositionX(arrow, side * (isHeld ? HeldArrowOffset : ArrowOffset));
    }
}
