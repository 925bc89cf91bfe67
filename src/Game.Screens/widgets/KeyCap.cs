namespace Game.Screens;

/// <summary>The first key of an action, as it is labelled on the player's keyboard.</summary>
public sealed class KeyCap : Component
{
    /// <summary>A word needs a wider key than a letter.</summary>
    private const float WordWidth = 1.6f;
    private const float WordSize = 0.46f;
    /// <summary>Leaves the word "Space" some room at both sides.</summary>
    private const float LongWordSize = 0.4f;
    private const float LetterSize = 0.64f;

    public string action = "";
    public Text words;

    public void Show(string? action)
    {
        this.action = action ?? "";
        Refresh();
    }

    public static string NameOf(Key key) => key switch
    {
        Key.Space => "空格",
        Key.Escape => "Esc",
        Key.Left => "←",
        Key.Right => "→",
        _ => Engine.Device.Current.NameOf(key),
    };

    protected override void OnCreated() => Refresh();

    private void Refresh()
    {
        var keys = Input.KeysOf(action);
        Object.SetActive(keys.Count > 0);
        if (keys.Count == 0 || Rect is not { } rect) return;
        words.text = NameOf(keys[0]);
        var isWord = words.text.Length > 1;
        var relativeSize = isWord ? WordSize : LetterSize;
        if (words.Shown.Length > 3) relativeSize = LongWordSize;
        words.size = rect.Height * relativeSize;
        rect.Resize(new System.Numerics.Vector2(rect.Height * (isWord ? WordWidth : 1), rect.Height));
    }
}
