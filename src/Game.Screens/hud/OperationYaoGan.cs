using System.Numerics;

namespace Game.Screens;

/// <summary>
/// Walking, with the keys or with a stick whose knob follows the finger inside a ring. The battle only knows left and right. The stick
/// isn't shown on the desktop.
/// </summary>
public sealed class OperationYaoGan : Component, IPotentialDrag, IDrag, IEndDrag, IPointerClick
{
    private const float LayoutWidth = 1280;
    private const float DeadZone = 0.25f;

    public UIRect controlcenter;
    public UIRect joystickRect;
    /// <summary>How far the knob may leave the middle.</summary>
    public float radius = 90;
    /// <summary>Fingers farther away don't move it.</summary>
    public float touchDis = 400;

    /// <summary>Whether the player has walked yet.</summary>
    public bool HasWalked { get; private set; }

    private bool isClick;
    private Vector2 clickPosition;
    private bool walksRight;

    public void OnInitializePotentialDrag(PointerData data)
    {
        clickPosition = data.Position;
        isClick = true;
    }
    public void OnDrag(PointerData data) => clickPosition = data.Position;
    public void OnEndDrag(PointerData data) => Release();
    public void OnPointerClick(PointerData data) => Release();

    public void SetPlayerStop()
    {
        Release();
        CommonMgr.mInstance.FIGHT?.SetPlayerStop();
    }

    protected override void OnDisabled() => SetPlayerStop();

    protected override void Update()
    {
        if (isClick) FollowFinger();
        else FollowKeys();
        if (!Input.Held(Key.MouseLeft)) Release();
    }

    private void FollowFinger()
    {
        var fingerOffset = clickPosition * LayoutWidth / Display.Width - joystickRect.AnchoredPosition;
        var distance = fingerOffset.Length();
        if (distance < touchDis) controlcenter.AnchoredPosition = distance < radius ? fingerOffset : fingerOffset * radius / distance;
        if (distance > DeadZone) Walk(controlcenter.AnchoredPosition.X > 0);
        else CommonMgr.mInstance.FIGHT?.SetPlayerStop();
    }

    /// <summary>With both keys held, the one pressed later counts.</summary>
    private void FollowKeys()
    {
        if (Time.Scale == 0) return;
        var left = Input.Held(FightKeys.Left);
        var right = Input.Held(FightKeys.Right);
        if (Input.Pressed(FightKeys.Left)) walksRight = false;
        else if (left != right) walksRight = right;
        else if (Input.Pressed(FightKeys.Right)) walksRight = true;
        if (left || right) Walk(walksRight);
        else CommonMgr.mInstance.FIGHT?.SetPlayerStop();
    }

    private void Walk(bool isRight)
    {
        HasWalked = true;
        CommonMgr.mInstance.FIGHT?.SetPlayerMove(isRight ? 1 : -1, isRight, !isRight);
    }

    private void Release()
    {
        if (!isClick) return;
        controlcenter.AnchoredPosition = Vector2.Zero;
        isClick = false;
    }
}
