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
        => UISystem.Selected is { ActiveInTree: true } selected && selected.Get<InputField>() is { isEditing: true } edited ? edited : null;

    public string Value
    {
        get => text;
        set
        {
            value = Shorten(value);
            if (value == text) return;
            text = value;
            anchorIndex = caretIndex = Math.Min(caretIndex, value.Length);
            onChange.Invoke(value);
        }
    }

    /// <summary>The position of the caret in display pixels, where an input method shows its candidate list.</summary>
    public Vector2 CaretPixel
        => label.Exists() ? UISystem.WorldToScreen(label.Transform.TransformPoint(new Vector3(label.CaretPosition(caretIndex), 0))) : default;

    protected internal override void Join()
    {
        base.Join();
        // Clips a text that is longer than the field.
        Object.GetOrAdd<Mask>();
    }

    protected internal override void Leave()
    {
        End(false);
        base.Leave();
    }

    /// <summary>Starts editing, with the whole text selected.</summary>
    public void Focus()
    {
        if (!IsUsable) return;
        UISystem.Selected = Object;
        if (isEditing) return;
        isEditing = true;
        textBeforeEditing = text;
        anchorIndex = 0;
        caretIndex = text.Length;
        blinkStart = Time.UnscaledNow;
    }

    public void OnPointerDown(PointerData data)
    {
        var wasEditing = isEditing;
        Focus();
        // The first press selects everything, so that typing replaces it; further presses move the caret.
        if (wasEditing) anchorIndex = caretIndex = IndexAt(data);
    }

    public void OnPointerClick(PointerData data) { }

    public void OnInitializePotentialDrag(PointerData data) { }

    public void OnDrag(PointerData data)
    {
        if (isEditing) caretIndex = IndexAt(data);
    }

    internal void Take(in InputEvent happened)
    {
        blinkStart = Time.UnscaledNow;
        // Code may have changed the text in the meantime.
        text ??= "";
        anchorIndex = Math.Min(anchorIndex, text.Length);
        caretIndex = Math.Min(caretIndex, text.Length);
        if (happened.Kind == InputKind.Text)
        {
            Replace(happened.Text);
            return;
        }
        if (happened.Kind is not (InputKind.Press or InputKind.Repeat)) return;
        var isControl = Input.Held(Key.LeftControl) || Input.Held(Key.RightControl);
        switch (happened.Key)
        {
            case Key.Backspace: Erase(-1); break;
            case Key.Delete: Erase(1); break;
            case Key.Left: GoTo(HasSelection && !IsSelecting ? SelectionStart : Next(caretIndex, -1)); break;
            case Key.Right: GoTo(HasSelection && !IsSelecting ? SelectionEnd : Next(caretIndex, 1)); break;
            case Key.Home: GoTo(0); break;
            case Key.End: GoTo(text.Length); break;
            case Key.Enter or Key.KpEnter: Finish(happened.Key); break;
            case Key.Escape: Cancel(); break;
            case Key.A when isControl: (anchorIndex, caretIndex) = (0, text.Length); break;
            case Key.C when isControl: Copy(); break;
            case Key.X when isControl: Copy(); Replace(""); break;
            case Key.V when isControl: Replace(Clipboard.Text); break;
        }
    }

    /// <summary>Shows the text, the caret and the selection.</summary>
    internal override void ShowValue()
    {
        text ??= "";
        if (isEditing && UISystem.Selected != Object) End(true);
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
        marked = Put(marked, "marked", start, end.X - start.X, height, SelectionColor, HasSelection);
        var blinks = (int)((Time.UnscaledNow - blinkStart) / BlinkSeconds) % 2 == 0;
        caret = Put(caret, "caret", caretIndex < anchorIndex ? start : end, 2, height, label.color, blinks);
    }

    /// <summary>Scrolls a text that is longer than the field, so that the caret stays visible.</summary>
    private void FollowCaret()
    {
        var rect = label!.Rect!;
        var shift = 0f;
        if (isEditing)
        {
            var x = label.CaretPosition(caretIndex).X;
            shift = MathF.Max(Math.Clamp(scrollOffset, x - rect.Max.X, x - rect.Min.X), 0);
        }
        if (shift == scrollOffset) return;
        rect.AnchoredPosition -= new Vector2(shift - scrollOffset, 0);
        scrollOffset = shift;
    }

    private Image Put(Image? bar, string name, Vector2 place, float width, float height, Color color, bool isVisible)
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
        bar.Rect.LocalPosition = label!.Transform.LocalPosition + new Vector3(place, 0);
        bar.Object.SetActive(isVisible);
        return bar;
    }

    private bool HasSelection => anchorIndex != caretIndex;
    private int SelectionStart => Math.Min(anchorIndex, caretIndex);
    private int SelectionEnd => Math.Max(anchorIndex, caretIndex);

    private static bool IsSelecting => Input.Held(Key.LeftShift) || Input.Held(Key.RightShift);

    private void GoTo(int index)
    {
        caretIndex = index;
        if (!IsSelecting) anchorIndex = index;
    }

    private void Erase(int direction)
    {
        if (!HasSelection) caretIndex = Next(caretIndex, direction);
        Replace("");
    }

    private void Copy()
    {
        if (HasSelection) Clipboard.Text = text[SelectionStart..SelectionEnd];
    }

    /// <summary>Replaces the selection with a text.</summary>
    private void Replace(string typed)
    {
        typed = string.Concat(typed.Where(character => !char.IsControl(character)));
        var (start, end) = (SelectionStart, SelectionEnd);
        if (limit > 0) typed = Cut(typed, limit - (text.Length - (end - start)));
        var next = text[..start] + typed + text[end..];
        anchorIndex = caretIndex = start + typed.Length;
        if (next == text) return;
        text = next;
        onChange.Invoke(text);
    }

    private void Finish(Key key)
    {
        // Consume the key, so that it doesn't press a button too.
        Input.Use(key);
        End(true);
    }

    private void Cancel()
    {
        // Consume the key, so that Escape doesn't close the screen too.
        Input.Use(Key.Escape);
        isEditing = false;
        Value = textBeforeEditing;
    }

    private void End(bool tells)
    {
        if (!isEditing) return;
        isEditing = false;
        if (tells) onEnd.Invoke(text);
    }

    private int IndexAt(PointerData data)
        => label.Exists() && label.Rect!.TryFromScreen(data.Position, out var point) ? label.IndexAt(point) : text.Length;

    private string Shorten(string value) => limit > 0 ? Cut(value, limit) : value;

    /// <summary>The next caret position in one direction. Surrogate pairs are never split.</summary>
    private int Next(int index, int direction)
    {
        index = Math.Clamp(index + direction, 0, text.Length);
        return index > 0 && index < text.Length && char.IsLowSurrogate(text[index]) ? index + direction : index;
    }

    private static string Cut(string value, int length)
    {
        length = Math.Clamp(length, 0, value.Length);
        return length > 0 && length < value.Length && char.IsHighSurrogate(value[length - 1]) ? value[..(length - 1)] : value[..length];
    }
}
