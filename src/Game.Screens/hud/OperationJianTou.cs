using System.Numerics;

namespace Game.Screens;

/// <summary>Walking with an arrow pad: the side that is touched counts, and its arrow grows. No desktop screen shows it.</summary>
public sealed class OperationJianTou : Component, IPotentialDrag, IDrag, IEndDrag, IPointerClick
{
    private const float LayoutWidth = 960;
    private const float Place = 46;
    private const float HeldPlace = 55.2f;
    private const float HeldScale = 1.2f;

    /// <summary>The middle of the pad.</summary>
    public UIRect rtJoy2;
    public FightButton btnMoveLeft;
    public FightButton btnMoveRight;
    public Transform tfLeft;
    public Transform tfRight;

    private bool isClickLeft;
    private bool isClickRight;

    public void OnInitializePotentialDrag(PointerData data) => Follow(data.Position);
    public void OnDrag(PointerData data) => Follow(data.Position);
    public void OnEndDrag(PointerData data) => LetGo();
    public void OnPointerClick(PointerData data) => LetGo();

    public void OnClickLeftDown() => isClickLeft = true;
    public void OnClickLeftUp() => isClickLeft = false;
    public void OnClickRightDown() => isClickRight = true;
    public void OnClickRightUp() => isClickRight = false;

    protected override void OnDisabled() => LetGo();

    protected override void Update()
    {
        var fight = CommonMgr.mInstance.FIGHT;
        if (isClickLeft != isClickRight) fight?.SetPlayerMove(isClickRight ? 1 : -1, isClickRight, isClickLeft);
        else if (!Input.Held(Key.A) && !Input.Held(Key.D)) fight?.SetPlayerStop();
        Show(tfLeft, -1, isClickLeft);
        Show(tfRight, 1, isClickRight && !isClickLeft);
    }

    private void Follow(Vector2 pointer)
    {
        var side = pointer.X * LayoutWidth / Display.Width - rtJoy2.AnchoredPosition.X;
        if (side != 0) (isClickLeft, isClickRight) = (side < 0, side > 0);
    }

    private void LetGo() => (isClickLeft, isClickRight) = (false, false);

    /// <summary>The right arrow is the left one mirrored.</summary>
    private static void Show(Transform arrow, int side, bool isHeld)
    {
        var scale = isHeld ? HeldScale : 1;
        arrow.LocalScale = new Vector3(-side * scale, scale, 1);
        Tool.SetLocalPositionX(arrow, side * (isHeld ? HeldPlace : Place));
    }
}
