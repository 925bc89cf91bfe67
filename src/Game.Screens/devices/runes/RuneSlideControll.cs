using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>
/// The wheel with the parts of the equipment. It can be dragged, keeps turning after a swing, and snaps to the next item, which is then
/// selected. Each of the six parts is on it twice.
/// </summary>
public sealed class RuneSlideControll : Component, IPointerDown, IDrag
{
    private const float PixelsPerUnit = 72;
    private const float DegreesPerPixel = 0.1f;
    /// <summary>The highest speed in pixels per second, and the one below which the wheel stops.</summary>
    private const float MaxSpeed = 1000, StopSpeed = 10;
    /// <summary>Replaces a speed of 0, so that a turning wheel that was stopped by hand snaps one frame later. Too low to turn it.</summary>
    private const float SettledSpeed = 1;
    private const float Deceleration = 500;
    private const float SnapRate = 3;
    private const float ButtonSeconds = 1, ClickSeconds = 0.35f;
    private const float SelectedScale = 1.2f;

    public SceneObject obj;
    public List<SceneObject> item = [];
    public List<SceneObject> itemKuang = [];
    /// <summary>Blocks everything beside the wheel while it turns.</summary>
    public SceneObject Occlusion;
    /// <summary>Degrees from item to item.</summary>
    public int h = 30;

    /// <summary>The last position of the pointer and the one where the drag began, in layout pixels.</summary>
    public Vector2 pos_1 { get; private set; }
    public Vector2 startpoint { get; private set; }
    public float timeMove { get; private set; }
    /// <summary>The speed in pixels per second; positive is upward.</summary>
    public float speeds { get; private set; }
    /// <summary>The angle at which the wheel began to snap, and the present one.</summary>
    public float s { get; private set; }
    public float tmpAngle { get; private set; }
    public bool isPress { get; private set; }
    /// <summary>Whether the pointer was pressed on the wheel.</summary>
    public bool isEnter { get; private set; }
    /// <summary>Whether the wheel has turned on its own and still has to snap to an item.</summary>
    public bool tmp { get; private set; }
    public bool IsCanClick { get; private set; } = true;

    private bool isDragging;
    private int lastPassedItem;

    public RunePanle runepanel => GetInParents<RunePanle>(withHidden: true)!;
    /// <summary>The wheel's own angle, from 0 up to 360.</summary>
    public float Angle { get; private set; }

    /// <summary>The position of the pointer in layout pixels, independent of the window's size.</summary>
    private static Vector2 PointerPosition
    {
        get
        {
            var worldPosition = UISystem.ScreenToWorld(Input.MousePosition);
            return new Vector2(worldPosition.X, worldPosition.Y) * PixelsPerUnit;
        }
    }

    public void OnPointerDown(PointerData data) => MouseEnter();

    /// <summary>Implemented only so that a drag doesn't count as a click on an item. <see cref="UpdateDrag"/> reads the mouse itself.</summary>
    public void OnDrag(PointerData data) { }

    public void MouseEnter()
    {
        isPress = true;
        isEnter = true;
    }

    public void ClickNext() => SelectNeighbor(1);
    public void ClickLast() => SelectNeighbor(-1);

    public IEnumerator WaitSecond()
    {
        yield return Wait.Seconds(ButtonSeconds);
        IsCanClick = true;
    }

    public void CheckObj()
    {
        foreach (var wheelItem in item) wheelItem.Transform.LocalScale = Vector3.One;
        foreach (var frame in itemKuang) frame.Hide();
    }

    /// <summary>Selects a part of the equipment and turns the nearer of its two items to the slots.</summary>
    public void SelectEquip(int equipIndex) => TurnTo(equipIndex, ClickSeconds);

    protected override void OnEnabled()
    {
        // The waiting time of the buttons ended when the wheel was hidden.
        IsCanClick = true;
        Highlight(runepanel.curSelectEquipIndex);
    }

    protected override void Update()
    {
        if (isPress) UpdateDrag();
        var nearestItem = (int)MathF.Round((360 - Angle) / h) % item.Count;
        if (nearestItem == lastPassedItem) return;
        lastPassedItem = nearestItem;
        SoundManager.Play("rune.tick");
    }

    private void UpdateDrag()
    {
        var pointerPosition = PointerPosition;
        if (Input.Pressed(Key.MouseLeft) && (isEnter || (!Occlusion.ActiveSelf && IsPointerOnBackground())))
        {
            Tween.KillAll(this);
            pos_1 = pointerPosition;
            startpoint = pointerPosition;
            timeMove = 0;
            speeds = 0;
            isDragging = true;
        }
        if (isDragging && Input.Held(Key.MouseLeft))
        {
            TurnBy(pointerPosition.Y - pos_1.Y);
            pos_1 = pointerPosition;
            timeMove += Time.Step;
        }
        if (isDragging && Input.Released(Key.MouseLeft))
        {
            speeds = timeMove > 0 ? Math.Clamp((pointerPosition.Y - startpoint.Y) / timeMove, -MaxSpeed, MaxSpeed) : 0;
            if (MathF.Abs(speeds) > StopSpeed) Occlusion.Show();
            isEnter = false;
            isDragging = false;
        }
        if (!isDragging) ApplyInertia();
    }

    private void ApplyInertia()
    {
        if (MathF.Abs(speeds) > StopSpeed) speeds -= MathF.Sign(speeds) * Deceleration * Time.Step;
        if (MathF.Abs(speeds) > StopSpeed)
        {
            CheckObj();
            TurnBy(speeds * Time.Step);
            tmp = true;
        }
        else if (speeds == 0)
        {
            speeds = SettledSpeed;
        }
        else if (tmp)
        {
            SnapToItem();
        }
    }

    /// <summary>Turns on to the next item, never back.</summary>
    private void SnapToItem()
    {
        var sector = Math.Clamp((int)MathF.Ceiling(s / h) - 1, 0, item.Count - 1);
        var endAngle = (sector + 1) * h;
        tmpAngle += (endAngle - tmpAngle) * SnapRate * Time.Step;
        SetAngle(360 - tmpAngle);
        if (MathF.Abs(endAngle - tmpAngle) > 1) return;
        SetAngle(360 - endAngle);
        tmp = false;
        isPress = false;
        Occlusion.Hide();
        FinishTurn((sector + 1) % (item.Count / 2));
        runepanel.RefreshPanel();
    }

    private void SelectNeighbor(int direction)
    {
        if (!IsCanClick) return;
        IsCanClick = false;
        StartRoutine(WaitSecond());
        var equipCount = item.Count / 2;
        TurnTo((runepanel.curSelectEquipIndex + direction + equipCount) % equipCount, ButtonSeconds);
    }

    private void TurnTo(int equipIndex, float seconds)
    {
        // Stop every earlier motion, or the wheel and the slots could show different parts.
        isPress = false;
        isEnter = false;
        isDragging = false;
        tmp = false;
        speeds = 0;
        Tween.KillAll(this);
        CheckObj();
        var halfTurn = h * item.Count / 2;
        var offset = MathF.IEEERemainder(-h * equipIndex - Angle, halfTurn);
        var start = Angle;
        var turnedDegrees = 0f;
        Tween.Value(() => turnedDegrees, degrees =>
        {
            turnedDegrees = degrees;
            SetAngle(start + degrees);
        }, offset, seconds, this).Eased(Ease.OutCubic).OnDone(() => FinishTurn(equipIndex));
        runepanel.curSelectEquipIndex = equipIndex;
        Highlight(equipIndex);
        Occlusion.Hide();
        runepanel.RefreshPanel();
    }

    private void FinishTurn(int equipIndex)
    {
        runepanel.curSelectEquipIndex = equipIndex;
        Highlight(equipIndex);
        SoundManager.Play("rune.snap");
    }

    private void Highlight(int equipIndex)
    {
        CheckObj();
        for (var i = equipIndex; i < item.Count; i += item.Count / 2)
        {
            item[i].Transform.LocalScale = new Vector3(SelectedScale, SelectedScale, 1);
            itemKuang[i].Show();
        }
    }

    private void TurnBy(float pixels)
    {
        SetAngle(Angle - DegreesPerPixel * pixels);
        tmpAngle = 360 - Angle;
        s = tmpAngle;
    }

    /// <summary>Turns the wheel, but keeps the items on it upright.</summary>
    private void SetAngle(float degrees)
    {
        Angle = (degrees % 360 + 360) % 360;
        obj.Transform.LocalAngles = new Vector3(0, 0, Angle);
        foreach (var wheelItem in item) wheelItem.Transform.LocalAngles = new Vector3(0, 0, -Angle);
    }

    /// <summary>
    /// Whether the pointer is over the background. A press on something else, such as a rune that is dragged, must not turn the wheel.
    /// </summary>
    private static bool IsPointerOnBackground()
        => UISystem.HandlerOf<IPointerDown>(UISystem.Hovered) == null && UISystem.HandlerOf<IDrag>(UISystem.Hovered) == null;
}
