using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Mouse and keys as one logic step sees them. Every press and every release is seen by exactly one step: a key that went down and up
/// between two steps is pressed, held and released in the next one; a second press waits for the step after that.
/// </summary>
public static partial class Input
{
    private static readonly int KeyCount = Enum.GetValues<Key>().Length;
    private static readonly Queue<InputEvent> PendingEvents = new();
    private static readonly List<InputEvent> StepEvents = [];
    private static readonly bool[] IsDown = new bool[KeyCount];
    private static readonly bool[] WentDown = new bool[KeyCount];
    private static readonly bool[] WentUp = new bool[KeyCount];

    /// <summary>In pixels from the lower left.</summary>
    public static Vector2 MousePosition { get; private set; }
    /// <summary>Turns of the wheel in this step, upward positive.</summary>
    public static float Wheel { get; private set; }
    /// <summary>What was typed in this step.</summary>
    public static string TypedText { get; private set; } = "";

    /// <summary>All events of this step in their order.</summary>
    internal static ReadOnlySpan<InputEvent> Events => CollectionsMarshal.AsSpan(StepEvents);

    /// <summary>Went down in this step.</summary>
    public static bool Pressed(Key key) => WentDown[(int)key];
    /// <summary>Is down, or was for a moment in this step.</summary>
    public static bool Held(Key key) => IsDown[(int)key] || WentDown[(int)key];
    /// <summary>Went up in this step.</summary>
    public static bool Released(Key key) => WentUp[(int)key];

    public static void FeedMouse(Vector2 pixel) => PendingEvents.Enqueue(new InputEvent(InputKind.Mouse, Value: pixel));
    public static void FeedWheel(float notches) => PendingEvents.Enqueue(new InputEvent(InputKind.Wheel, Value: new Vector2(0, notches)));
    /// <summary>0 left, 1 right, 2 middle.</summary>
    public static void FeedButton(int button, bool isDown) => FeedKey(Key.MouseLeft + button, isDown);
    public static void FeedKey(Key key, bool isDown) => PendingEvents.Enqueue(new InputEvent(isDown ? InputKind.Press : InputKind.Release, key));
    public static void FeedText(string typed) => PendingEvents.Enqueue(new InputEvent(InputKind.Text, Text: typed));

    /// <summary>Releases all keys when the window loses the focus, because their real releases won't be reported.</summary>
    internal static void ReleaseAllKeys()
    {
        UISystem.CancelClick();
        Hotkey.CancelClicks();
        for (var key = 1; key < KeyCount; key++) FeedKey((Key)key, isDown: false);
    }

    internal static void Reset()
    {
        PendingEvents.Clear();
        StepEvents.Clear();
        Array.Clear(IsDown);
        Array.Clear(WentDown);
        Array.Clear(WentUp);
        MousePosition = default;
        Wheel = 0;
        TypedText = "";
        Actions.Clear();
    }

    internal static void Advance()
    {
        StepEvents.Clear();
        Array.Clear(WentDown);
        Array.Clear(WentUp);
        Wheel = 0;
        TypedText = "";
        while (PendingEvents.TryPeek(out var inputEvent) && TryApply(inputEvent)) PendingEvents.Dequeue();
    }

    /// <summary>Applies an event to this step. Returns false if it has to wait for the next one.</summary>
    private static bool TryApply(InputEvent inputEvent)
    {
        var key = (int)inputEvent.Key;
        switch (inputEvent.Kind)
        {
            case InputKind.Mouse:
                MousePosition = inputEvent.Value;
                // A fast mouse reports many positions per step. Keep only the last one, so that a drag gets the whole distance at once.
                if (StepEvents.Count > 0 && StepEvents[^1].Kind == InputKind.Mouse) StepEvents.RemoveAt(StepEvents.Count - 1);
                break;
            case InputKind.Wheel: Wheel += inputEvent.Value.Y; break;
            case InputKind.Text: TypedText += inputEvent.Text; break;
            case InputKind.Press when IsDown[key]: inputEvent = inputEvent with { Kind = InputKind.Repeat }; break;
            case InputKind.Press:
                if (WentDown[key]) return false;
                IsDown[key] = true;
                WentDown[key] = true;
                break;
            case InputKind.Release:
                // A release without a press is dropped.
                if (!IsDown[key]) return true;
                if (WentUp[key]) return false;
                IsDown[key] = false;
                WentUp[key] = true;
                break;
        }
        StepEvents.Add(inputEvent);
        return true;
    }
}
