using System.Numerics;

namespace Dravo.Tool;

/// <summary>Developer tools over the running game: the log, the time scale and the frame rate. <see cref="Show"/> opens them.</summary>
public sealed class DravoToolView : Component
{
    /// <summary>The maximum log length; beyond it, the older half is dropped.</summary>
    private const int logLenght = 8192;
    private const int EditorFontSize = 16;
    private const int DeviceFontSize = 28;

    private static readonly float[] TimeScales = [0.2f, 0.6f, 1.5f, 2, 3];
    private static DravoToolView? instance;

    private readonly int fontSize = Platform.Current.IsEditor ? EditorFontSize : DeviceFontSize;
    private ToolViewType type;
    private bool isToolMini;
    private string logStr = "";
    private int logCount;
    private string logFindStr = "";
    private Vector2 scrollVec;
    private DravoFPS? fpsObj;

    private static int btnW => Display.Width / (Display.IsLandscape ? 16 : 8);
    private static int btnH => Display.Height / (Display.IsLandscape ? 8 : 16);

    /// <summary>Leaves room for the frame rate in the corner.</summary>
    private float Top => fpsObj.OrNull()?.Bottom ?? 0;

    public static void Show()
    {
        if (!instance.Exists()) new SceneObject("DravoLogView").Add<DravoToolView>();
    }

    /// <summary>Adds a line to the log view. Lines from before the tools were opened aren't kept.</summary>
    public static void Log(string str) => instance.OrNull()?.LogSelf(str);

    /// <summary>Only lines that contain the search text are added.</summary>
    public void LogSelf(string str)
    {
        if (str != "" && !str.Contains(logFindStr)) return;
        if (logStr.Length > logLenght) logStr = logStr[(logLenght / 2)..];
        logStr += $"\n[{logCount++}]{str}";
    }

    protected override void OnCreated() => instance = this;

    protected override void Update()
    {
        Overlay.Area(0, Top, Display.Width, Display.Height);
        Overlay.TextSize = Math.Min(fontSize, btnW / 4);
        Overlay.TextColor = Color.White;
        Overlay.BeginRow();
        switch (type)
        {
            case ToolViewType.LOG: DrawLog(); break;
            case ToolViewType.TIME_SCALE: DrawTime(); break;
            case ToolViewType.FPS: DrawFPS(); break;
            default: DrawTool(); break;
        }
    }

    private bool CheckBtn(string text) => Overlay.Button(text, btnW, btnH);

    private void DrawTool()
    {
        if (isToolMini)
        {
            if (Overlay.Button("+", btnW / 2, btnH / 2)) isToolMini = false;
        }
        else
        {
            if (CheckBtn("收起")) isToolMini = true;
            if (CheckBtn("LOG")) type = ToolViewType.LOG;
            if (CheckBtn("Time")) type = ToolViewType.TIME_SCALE;
            if (CheckBtn("FPS")) type = ToolViewType.FPS;
        }
        Overlay.EndRow();
    }

    private void DrawToolBtn()
    {
        if (CheckBtn("返回")) type = ToolViewType.TOOL;
    }

    private void DrawLog()
    {
        DrawToolBtn();
        if (!DravoLog.IsOpen)
        {
            if (CheckBtn("开")) DravoLog.Open();
        }
        else if (CheckBtn("关"))
        {
            logCount = 0;
            logStr = "";
            DravoLog.Close();
        }
        logFindStr = Overlay.Field(logFindStr, 2 * btnW, btnH);
        Overlay.EndRow();
        // A dark background keeps the lines readable over a bright scene.
        Overlay.Picture(new Vector4(0, Top + btnH, Display.Width, Display.Height), Overlay.BackgroundColor);
        scrollVec = Overlay.BeginScroll(scrollVec, Display.Width - 10, Display.Height - Top - 1.5f * btnH);
        Overlay.TextColor = new Color(1, 0, 0);
        Overlay.Label(logStr, Display.Width - 30);
        Overlay.EndScroll();
    }

    private void DrawTime()
    {
        DrawToolBtn();
        if (CheckBtn("恢复")) Time.Scale = 1;
        if (CheckBtn("暂停 " + Texts.Of(Time.Scale))) Time.Scale = 0;
        Overlay.EndRow();
        Overlay.BeginRow();
        foreach (var timeScale in TimeScales)
        {
            if (CheckBtn(Texts.Of(timeScale) + "X")) Time.Scale = timeScale;
        }
        Overlay.EndRow();
    }

    private void DrawFPS()
    {
        DrawToolBtn();
        if (!fpsObj.Exists())
        {
            if (CheckBtn("ADD")) fpsObj = Object.Add<DravoFPS>();
        }
        else if (CheckBtn("Remove"))
        {
            SceneObject.Destroy(fpsObj);
        }
        Overlay.EndRow();
    }
}
