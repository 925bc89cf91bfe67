namespace Game.Tests;

public sealed class ScreenTests : IDisposable
{
    private readonly ScreenWorld screens = new();

    private UPanelManager Manager => screens.Manager;

    public void Dispose() => screens.Dispose();

    [Fact]
    public void A_screen_is_created_once_and_kept_while_hidden()
    {
        Manager.OpenPanel<MapPanel>(open: false);
        var screen = Manager.GetShownPanel("MapPanel")!;
        Assert.Equal(("MapPanel", false, false), (screen.Name, screen.ActiveSelf, Manager.HasPanelShown));

        Manager.OpenPanel<MapPanel>();
        Manager.HidePanel<MapPanel>();
        Manager.OpenPanel<MapPanel>();
        Assert.Same(screen, MapPanel.Instance!.Object);
        Assert.Equal(["MapPanel awake", "MapPanel shown", "MapPanel hidden", "MapPanel shown"], TestScreen<MapPanel>.Events);

        MapPanel.Instance.HidePanelSelf(true);
        Assert.False(screen.Exists());
        Assert.False(Manager.HasPanelShown);
        Assert.Null(MapPanel.Instance);
        Assert.Contains("缺少实例Game.Tests.MapPanel", screens.World.TakeError());
    }

    /// <summary>Without a cross-fade, the empty background would be visible for a moment.</summary>
    [Fact]
    public void Opening_a_full_screen_cross_fades_from_the_previous_one()
    {
        for (var visit = 0; visit < 2; visit++)
        {
            Manager.OpenPanel<MapPanel>();
            Assert.NotNull(Display.DissolveSeconds);
            Display.DissolveSeconds = null;
            Manager.OpenPanel<MapPanel>();
            Manager.OpenPanel<AskPanel>();
            Assert.Null(Display.DissolveSeconds);
            Manager.HidePanel<MapPanel>();
        }
    }

    [Fact]
    public void Back_returns_from_a_normal_screen_and_only_closes_a_popup()
    {
        Manager.OpenPanel<MapPanel>();
        Manager.OpenPanel<ShopPanel>();
        Manager.HidePanel<MapPanel>();
        Manager.OpenPanel<AskPanel>();
        Assert.Equal("AskPanel", Manager.GetCurrentOpenPanel(UPanelType.弹窗界面));

        PressKey(Key.Escape);
        Assert.Equal((false, true), (IsShown("AskPanel"), IsShown("ShopPanel")));
        PressKey(Key.Escape);
        Assert.Equal((false, true), (IsShown("ShopPanel"), IsShown("MapPanel")));
        Manager.UseDefaultBackKey = false;
        PressKey(Key.Escape);
        Assert.True(IsShown("MapPanel"));
        Manager.UseDefaultBackKey = true;
        PressKey(Key.Escape);
        PressKey(Key.Escape);
        Assert.False(IsShown("MapPanel"));
    }

    [Fact]
    public void Back_can_be_taken_over_by_a_screen()
    {
        var backCount = 0;
        Manager.OpenPanel<MapPanel>();
        MapPanel.Instance!.specialBackFunction = () => backCount++;
        Manager.PanelReturn();
        Assert.Equal((1, true), (backCount, IsShown("MapPanel")));

        Manager.useOnCloseEvent = true;
        Manager.PanelReturn();
        Assert.Equal(1, backCount);
        Assert.Equal("MapPanel close", TestScreen<MapPanel>.Events[^1]);
    }

    [Fact]
    public void Back_closes_popups_first_and_ignores_floating_screens()
    {
        Manager.useOnCloseEvent = true;
        Manager.OpenPanel<AskPanel>();
        Manager.OpenPanel<MapPanel>();
        Manager.OpenPanel<ShopPanel>();
        ShopPanel.Instance!.isFloating = true;

        Manager.PanelReturn();
        Assert.Equal("AskPanel close", TestScreen<AskPanel>.Events[^1]);
    }

    [Fact]
    public void Closing_a_screen_returns_to_the_one_that_opened_it()
    {
        var homeCount = 0;
        Manager.home = () => homeCount++;
        MapPanel.Open().HidePanelSelf();
        ShopPanel.Open();
        Manager.Leave("ShopPanel");
        Assert.Equal(("MapPanel back", true, false), (TestScreen<MapPanel>.Events[^1], IsShown("MapPanel"), IsShown("ShopPanel")));

        Manager.HideFullScreens();
        ShopPanel.Open().HidePanelSelf();
        MapPanel.Open();
        Manager.Leave("MapPanel");
        Assert.Equal((1, false, false), (homeCount, IsShown("MapPanel"), IsShown("ShopPanel")));
    }

    [Fact]
    public void A_screen_also_open_before_a_battle_returns_to_the_battle()
    {
        Manager.battle = "ShopPanel";
        MapPanel.Open().HidePanelSelf();
        ShopPanel.Open().HidePanelSelf();
        MapPanel.Open();
        Manager.Leave("MapPanel");
        Assert.True(IsShown("ShopPanel"));
    }

    [Fact]
    public void The_screen_history_can_be_cut_back_to_a_screen()
    {
        Manager.OpenPanel<MapPanel>();
        Manager.OpenPanel<ShopPanel>();
        Manager.OpenPanel<AskPanel>();

        Manager.CleanUIPanel("ShopPanel");
        Assert.Equal(("ShopPanel", false), (Manager.TopPanelName, IsShown("AskPanel")));
        Manager.CleanUIPanel("unknown");
        Assert.Equal(("MapPanel", false), (Manager.TopPanelName, IsShown("ShopPanel")));
    }

    [Fact]
    public void A_scene_change_destroys_its_screens_and_Back_recreates_them()
    {
        Manager.OpenPanel<ShopPanel>();
        Manager.OpenPanel<MapPanel>();
        Manager.DoRealDestroyAllPanel();
        Assert.Null(Manager.GetShownPanel("ShopPanel"));
        Assert.True(IsShown("MapPanel"));

        Manager.PanelReturn();
        Assert.True(IsShown("ShopPanel"));

        Manager.DestroyAllPanel();
        Assert.Equal(["MapPanel"], Manager.GetAllShownsPanel().Select(screen => screen.Name));
        Assert.False(IsShown("MapPanel"));
    }

    [Theory]
    [InlineData("NoPanel", "找不到预制体UIPrefabs/NoPanel,请检查路径或名称")]
    [InlineData("BarePanel", "BarePanel上没有面板脚本！")]
    public void Opening_an_invalid_screen_is_logged_every_time(string name, string error)
    {
        for (var i = 0; i < 2; i++)
        {
            Manager.OpenPanel(name);
            Assert.Contains(error, screens.World.TakeError());
        }
        Assert.False(Manager.HasPanelShown);
    }

    [Fact]
    public void Texts_follow_a_language_that_changed_while_the_screen_was_hidden()
    {
        Manager.OpenPanel<ShopPanel>();
        screens.World.Run();
        var label = ShopPanel.Instance!.Object.Find("label")!.Get<Text>()!;
        Assert.Equal("one", label.text);

        Manager.HidePanel<ShopPanel>();
        ULanguageManager.SetLanguage("zh_Hans");
        Assert.Equal("one", label.text);
        Manager.OpenPanel<ShopPanel>();
        Assert.Equal("一", label.text);
    }

    private bool IsShown(string name) => Manager.GetShownPanel(name) is { ActiveInTree: true };

    private void PressKey(Key key)
    {
        Input.FeedKey(key, true);
        Input.FeedKey(key, false);
        screens.World.Run();
    }
}
