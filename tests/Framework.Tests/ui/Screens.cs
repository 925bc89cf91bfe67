namespace Game.Tests;

public abstract class TestScreen<T> : UPanelBase<T> where T : TestScreen<T>
{
    public static readonly List<string> Events = [];

    public override void OnClose() => Events.Add(panelName + " close");
    public override void OnReturn() => Events.Add(panelName + " back");

    protected override void _Awake() => Events.Add(panelName + " awake");
    protected override void _OnEnable() => Events.Add(panelName + " shown");
    protected override void _OnDisable() => Events.Add(panelName + " hidden");
}

public sealed class MapPanel : TestScreen<MapPanel>;
public sealed class ShopPanel : TestScreen<ShopPanel>;
public sealed class AskPanel : TestScreen<AskPanel>;

public sealed class TestTip : UAlertTipItem
{
    public string DisplayedText { get; private set; } = "";

    public override void SetText(string tip) => DisplayedText = tip;
}

/// <summary>A screen manager with its roots and three screens: two full screens and a pop-up.</summary>
public sealed class ScreenWorld : IDisposable
{
    private readonly ContentFolder folder = new(
        ("Language/en.txt", "key=one"),
        ("Language/zh_Hans.txt", "key=一"),
        ("UIPrefabs/MapPanel.xml", """<MapPanel><Text text="map" /></MapPanel>"""),
        ("UIPrefabs/ShopPanel.xml", """
            <ShopPanel destoryOnLoad="true">
              <With><Canvas order="5" /><HitTest /></With>
              <Canvas name="front" order="8" />
              <SpriteRenderer name="model" order="6" />
              <Object name="pinned" active="false"><With><UResetPanelChilrenLayer thisLayer="20" /></With></Object>
              <Text name="label"><With><ULanguageItem key="key" /></With></Text>
            </ShopPanel>
            """),
        ("UIPrefabs/AskPanel.xml", """<AskPanel panelType="弹窗界面" />"""),
        ("UIPrefabs/BarePanel.xml", """<Text name="BarePanel" text="no screen" />"""),
        ("UIPrefabs/Tip.xml", """<TestTip><With><TweenComponent><step move="0,50,0" seconds="0.5" /></TweenComponent></With></TestTip>"""),
        ("UIPrefabs/StuckTip.xml", """<TestTip />"""));

    public TestWorld World { get; }
    public UPanelManager Manager { get; }
    public SceneObject NormalRoot { get; }
    public SceneObject PopupRoot { get; }

    public ScreenWorld(Action<ScreenWorld>? beforeStart = null)
    {
        World = new TestWorld(folder.Path);
        ComponentType.Register(typeof(UPanelManager).Assembly);
        ULanguageManager.SetLanguage("en");
        TestScreen<MapPanel>.Events.Clear();
        UTools.CheckTransform();
        var canvas = Canvas.Create("screens").Transform;
        NormalRoot = new SceneObject("_NormalRoot", canvas, isRect: true);
        PopupRoot = new SceneObject("_PopupRoot", canvas, isRect: true);
        beforeStart?.Invoke(this);
        Manager = new SceneObject("manager").Add<UPanelManager>();
    }

    public void Dispose()
    {
        World.Dispose();
        folder.Dispose();
    }
}
