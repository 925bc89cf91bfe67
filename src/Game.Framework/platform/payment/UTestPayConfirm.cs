using System.Numerics;

namespace Game.Framework;

/// <summary>Asks a tester whether a simulated purchase should succeed.</summary>
public sealed class UTestPayConfirm : Component
{
    private const float ButtonGap = 20;

    private static readonly Color ButtonColor = new(0.2f, 0.3f, 0.7f);
    /// <summary>Opaque, because the waiting indicator rotates behind the buttons.</summary>
    private static readonly Color BackgroundColor = new(0.05f, 0.07f, 0.2f);

    private static UTestPayConfirm? instance;

    private string title = "";
    private Action<bool>? OnChooseResult;
    private bool inited;

    /// <summary>If the dialog is already open, it takes over the new text and callback.</summary>
    public static void Show(string text, Action<bool> onCallback)
    {
        if (!instance.Exists()) CreateDialog();
        instance!.ShowPage(text, onCallback);
    }

    public void ShowPage(string text, Action<bool> onCallback)
    {
        title = text;
        OnChooseResult = onCallback;
        inited = true;
    }

    protected override void OnCreated() => instance = this;

    protected override void Update()
    {
        if (!inited) return;
        float width = Display.Width;
        float height = Display.Height;
        var previousBackground = Overlay.BackgroundColor;
        Overlay.TextSize = MathF.Round(height / 32);
        Overlay.TextColor = Color.White;
        Overlay.BackgroundColor = ButtonColor;
        Overlay.Picture(new Vector4(width / 3 - ButtonGap, height * 2 / 5 - ButtonGap, width / 2 + 2 * ButtonGap, height / 5), BackgroundColor);
        Overlay.Area(width / 3, height * 2 / 5, width / 2, height / 5);
        Overlay.Label(title, width / 2, height / 10);
        Overlay.Area(width / 3, height / 2, width / 5, height / 20);
        var isCancelled = Overlay.Button(Language.Of("取消"), width / 5, height / 20);
        Overlay.Area(width / 3 + width / 5 + ButtonGap, height / 2, width / 5, height / 20);
        var isConfirmed = Overlay.Button(Language.Of("确认"), width / 5, height / 20);
        Overlay.BackgroundColor = previousBackground;
        if (!isCancelled && !isConfirmed) return;
        Object.Destroy();
        OnChooseResult?.Invoke(isConfirmed);
    }

    private static void CreateDialog()
    {
        var dialog = new SceneObject("计费确认框", World.Find("Canvas")?.Transform, isRect: true);
        dialog.Add<Image>().color = new Color(0.5019608f, 0.5019608f, 0.5019608f, 0.5019608f);
        var rect = (UIRect)dialog.Transform;
        rect.Stretch();
        rect.AnchoredPosition = new Vector2(0.5f, 0.5f);
        rect.LocalPosition = rect.LocalPosition with { Z = -3000 };
        rect.SetAsLastSibling();
        dialog.Add<UTestPayConfirm>();
    }
}
