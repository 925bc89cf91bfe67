using System.Numerics;

namespace Engine;

/// <summary>
/// A text field of one line. Its child "label" shows the text, its child "placeholder" is shown while the field is empty. Enter or a press
/// elsewhere ends the editing, Escape restores the old text.
/// </summary>
public class InputField : Control, IPointerDown, IPointerClick, IPotentialDrag, IDrag
{
    private const float BlinkSeconds = 0.53f;
    private static readonly Color SelectionColor = new(0.29f, 0.41f, 0.89f, 0.7f);

    /// <summary>The initial text. Code changes it through <see cref="Value"/>.</summary>
    public string text = "";
    /// <summary>The maximum number of characters; 0 is no limit.</summary>
    public int limit;
    public Text? label;
    public Text? placeholder;
    /// <summary>The caret, and the background of the selected text. Created when they are first needed.</summary>
    public Image? caret, marked;
    /// <summary>Called on every change, including those made by code.</summary>
    public ActionList<string> onChange = new();
    /// <summary>Called when the editing ends with Enter or with a press elsewhere.</summary>
    public ActionList<string> onEnd = new();

    /// <summary>The selection lies between these two indices.</summary>
    private int anchorIndex, caretIndex;
    private string textBeforeEditing = "";
    private bool isEditing;
    private float blinkStart;
    private float scrollOffset;

    /// <summary>The field that is being edited.</summary>
    public static InputField? Current
    {
        get
        {
            if (UISystem.Selected is not { ActiveInTree: true } selectedObject) return null;
            return selectedObject.Get<InputField>() is { isEditing: true } editedField ? editedField : null;
        }
    }

    public string Value
    {
        get => text;
        set
        {
            value = ApplyLimit(value);
            if (value == text) return;
            text = value;
            caretIndex = Math.Min(caretIndex, value.Length);
            anchorIndex = caretIndex;
            onChange.Invoke(value);
        }
    }

    /// <summary>The position of the caret in display pixels, where an input method shows its candidate list.</summary>
    public Vector2 CaretPixel
    {
        get
        {
            if (!label.Exists()) return default;
            var caretPosition = new Vector3(label.CaretPosition(caretIndex), 0);
            return UISystem.WorldToScreen(label.Transform.TransformPoint(caretPosition));
        }
    }

    protected internal override void JoinEngine()
    {
        base.JoinEngine();
        // Clips a text that is longer than the field.
        Object.GetOrAdd<Mask>();
    }

    protected internal override void LeaveEngine()
    {
        EndEditing(raisesEvent: false);
        base.LeaveEngine();
    }

    /// <summary>Starts editing, with the whole text selected.</summary>
    public void Focus()
    {
        if (!IsUsable) return;
        UISystem.Selected = Object;
        if (isEditing) return;
        isEditing = true;
        textBeforeEditing = text;
        SelectAll();
        blinkStart = Time.UnscaledNow;
    }

    public void OnPointerDown(PointerData data)
    {
        var wasEditing = isEditing;
        Focus();
        // The first press selects everything, so that typing replaces it; further presses move the caret.
        if (!wasEditing) return;
        caretIndex = IndexAt(data);
        anchorIndex = caretIndex;
    }

    public void OnPointerClick(PointerData data) { }

    public void OnInitializePotentialDrag(PointerData data) { }

    public void OnDrag(PointerData data)
    {
        if (isEditing) caretIndex = IndexAt(data);
    }

    internal void HandleInput(in InputEvent inputEvent)
    {
        blinkStart = Time.UnscaledNow;
        // Code may have changed the text in the meantime.
        text ??= "";
        anchorIndex = Math.Min(anchorIndex, text.Length);
        caretIndex = Math.Min(caretIndex, text.Length);
        if (inputEvent.Kind == InputKind.Text)
        {
            ReplaceSelection(inputEvent.Text);
            return;
        }
        if (inputEvent.Kind is not (InputKind.Press or InputKind.Repeat)) return;
        var isControlHeld = Input.Held(Key.LeftControl) || Input.Held(Key.RightControl);
        // Without Shift, an arrow key goes to that end of the selection.
        var leavesSelection = HasSelection && !IsSelecting;
        switch (inputEvent.Key)
        {
            case Key.Backspace: Erase(-1); break;
            case Key.Delete: Erase(1); break;
            case Key.Left: MoveCaretTo(leavesSelection ? SelectionStart : NextCaretIndex(caretIndex, -1)); break;
            case Key.Right: MoveCaretTo(leavesSelection ? SelectionEnd : NextCaretIndex(caretIndex, 1)); break;
            case Key.Home: MoveCaretTo(0); break;
            case Key.End: MoveCaretTo(text.Length); break;
            case Key.Enter or Key.KpEnter: FinishEditing(inputEvent.Key); break;
            case Key.Escape: CancelEditing(); break;
            case Key.A when isControlHeld: SelectAll(); break;
            case Key.C when isControlHeld: CopySelection(); break;
            case Key.X when isControlHeld:
                CopySelection();
                ReplaceSelection("");
                break;
            case Key.V when isControlHeld: ReplaceSelection(Clipboard.Text); break;
        }
    }

    /// <summary>Shows the text, the caret and the selection. Ends the editing if another object was selected.</summary>
    internal override void ShowValue()
    {
        text ??= "";
        if (isEditing && UISystem.Selected != Object) EndEditing(raisesEvent: true);
        if (!label.Exists()) return;
        label.text = text;
        label.tags = false;
        placeholder.OrNull()?.Object.SetActive(text == "" && !isEditing);
        FollowCaret();
        if (!isEditing)
        {
            caret.OrNull()?.Object.Hide();
            marked.OrNull()?.Object.Hide();
            return;
        }
        var (start, end) = (label.CaretPosition(SelectionStart), label.CaretPosition(SelectionEnd));
        var height = label.ShownSize * 1.2f;
        marked = UpdateBar(marked, "marked", start, end.X - start.X, height, SelectionColor, HasSelection);
        var isCaretVisible = (int)((Time.UnscaledNow - blinkStart) / BlinkSeconds) % 2 == 0;
        caret = UpdateBar(caret, "caret", caretIndex < anchorIndex ? start : end, width: 2, height, label.color, isCaretVisible);
    }

    /// <summary>Scrolls a text that is longer than the field, so that the caret stays visible.</summary>
    private void FollowCaret()
    {
        var rect = label!.Rect!;
        var newOffset = 0f;
        if (isEditing)
        {
            var x = label.CaretPosition(caretIndex).X;
            newOffset = MathF.Max(Math.Clamp(scrollOffset, x - rect.Max.X, x - rect.Min.X), 0);
        }
        if (newOffset == scrollOffset) return;
        rect.AnchoredPosition -= new Vector2(newOffset - scrollOffset, 0);
        scrollOffset = newOffset;
    }

    /// <summary>Updates the caret or the background of the selection, and creates it the first time.</summary>
    private Image UpdateBar(Image? bar, string name, Vector2 position, float width, float height, Color color, bool isVisible)
    {
        if (!bar.Exists())
        {
            bar = new SceneObject(name, label!.Transform.Parent, isRect: true).Add<Image>();
            bar.raycastTarget = false;
            bar.Rect!.Pivot = new Vector2(0, 0.5f);
            bar.Transform.SetAsFirstSibling();
        }
        bar.color = color;
        bar.Rect!.Size = new Vector2(width, height);
        bar.Rect.LocalPosition = label!.Transform.LocalPosition + new Vector3(position, 0);
        bar.Object.SetActive(isVisible);
        return bar;
    }

    private bool HasSelection => anchorIndex != caretIndex;
    private int SelectionStart => Math.Min(anchorIndex, caretIndex);
    private int SelectionEnd => Math.Max(anchorIndex, caretIndex);

    private static bool IsSelecting => Input.Held(Key.LeftShift) || Input.Held(Key.RightShift);

    private void MoveCaretTo(int index)
    {
        caretIndex = index;
        if (!IsSelecting) anchorIndex = index;
    }

    private void SelectAll()
    {
        anchorIndex = 0;
        caretIndex = text.Length;
    }

    /// <summary>Removes the selection, or else the character before (-1) or after (1) the caret.</summary>
    private void Erase(int direction)
    {
        if (!HasSelection) caretIndex = NextCaretIndex(caretIndex, direction);
        ReplaceSelection("");
    }

    private void CopySelection()
    {
        if (HasSelection) Clipboard.Text = text[SelectionStart..SelectionEnd];
    }

    /// <summary>Replaces the selection with a text.</summary>
    private void ReplaceSelection(string typed)
    {
        typed = string.Concat(typed.Where(character => !char.IsControl(character)));
        var (start, end) = (SelectionStart, SelectionEnd);
        if (limit > 0) typed = Truncate(typed, limit - (text.Length - (end - start)));
        var newText = text[..start] + typed + text[end..];
        caretIndex = start + typed.Length;
        anchorIndex = caretIndex;
        if (newText == text) return;
        text = newText;
        onChange.Invoke(text);
    }

    private void FinishEditing(Key key)
    {
        // Consume the key, so that it doesn't press a button too.
        Input.ConsumePress(key);
        EndEditing(raisesEvent: true);
    }

    private void CancelEditing()
    {
        // Consume the key, so that Escape doesn't close the screen too.
        Input.ConsumePress(Key.Escape);
        isEditing = false;
        Value = textBeforeEditing;
    }

    private void EndEditing(bool raisesEvent)
    {
        if (!isEditing) return;
        isEditing = false;
        if (raisesEvent) onEnd.Invoke(text);
    }

    private int IndexAt(PointerData data)
        => label.Exists() && label.Rect!.TryScreenToLocal(data.Position, out var point) ? label.IndexAt(point) : text.Length;

    private string ApplyLimit(string value) => limit > 0 ? Truncate(value, limit) : value;

    /// <summary>The next caret position in one direction. Surrogate pairs are never split.</summary>
    private int NextCaretIndex(int index, int direction)
    {
        index = Math.Clamp(index + direction, 0, text.Length);
        var splitsPair = index > 0 && index < text.Length && char.IsLowSurrogate(text[index]);
        return splitsPair ? index + direction : index;
    }

    private static string Truncate(string value, int length)
    {
        length = Math.Clamp(length, 0, value.Length);
        var splitsPair = length > 0 && length < value.Length && char.IsHighSurrogate(value[length - 1]);
        return splitsPair ? value[..(length - 1)] : value[..length];
    }
}
