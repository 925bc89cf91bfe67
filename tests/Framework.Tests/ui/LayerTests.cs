namespace Game.Tests;

public sealed class LayerTests : IDisposable
{
    private readonly ScreenWorld screens = new();

    private UPanelManager Manager => screens.Manager;

    public void Dispose() => screens.Dispose();

    [Fact]
    public void A_new_screen_is_drawn_above_the_older_ones()
    {
        Manager.OpenPanel<MapPanel>();
        Manager.OpenPanel<ShopPanel>();
        Manager.OpenPanel<AskPanel>();
        var shop = ShopPanel.Instance!.Object;
        var shopOrder = shop.Get<Canvas>()!.order;
        var map = MapPanel.Instance!.Get<Canvas>()!;

        Assert.True(map.order < shopOrder);
        Assert.NotNull(MapPanel.Instance.Get<HitTest>());
        Assert.Equal(shopOrder + 3, shop.Find("front")!.Get<Canvas>()!.order);
        Assert.Equal(shopOrder + 1, shop.Find("model")!.Get<Renderer>()!.order);
        Assert.Equal(shopOrder + 15, shop.Find("pinned")!.Get<Canvas>()!.order);
        Assert.All(shop.GetAllInChildren<Canvas>(true), canvas => Assert.True(canvas.overrideSorting));
        Assert.Equal(shopOrder + 15, Manager.GetPanelRootsLayer(UPanelType.普通界面));
        Assert.True(AskPanel.Instance!.Get<Canvas>()!.order > 10000);

        Manager.OpenPanel<MapPanel>();
        Assert.True(map.order > shopOrder + 15);
    }

    [Fact]
    public void The_order_of_a_closed_screen_is_reused_unless_another_one_is_above_it()
    {
        Manager.OpenPanel<MapPanel>();
        var afterMap = Manager.GetPanelRootsLayer(UPanelType.普通界面);
        Manager.OpenPanel<ShopPanel>();
        var topOrder = Manager.GetPanelRootsLayer(UPanelType.普通界面);

        Manager.HidePanel<MapPanel>();
        Assert.Equal(topOrder, Manager.GetPanelRootsLayer(UPanelType.普通界面));
        Manager.HidePanel<ShopPanel>();
        Assert.InRange(Manager.GetPanelRootsLayer(UPanelType.普通界面), afterMap, topOrder - 1);
    }

    /// <summary>A kept screen gets a new part of each kind every time it is open, as with list rows and heroes.</summary>
    [Fact]
    public void Parts_added_later_keep_their_order_at_every_opening()
    {
        var (plainParts, liftedParts) = (new List<Canvas>(), new List<Canvas>());
        for (var opening = 0; opening < 20; opening++)
        {
            Manager.OpenPanel<MapPanel>();
            Manager.OpenPanel<ShopPanel>();
            var shop = ShopPanel.Instance!.Object;
            var shopCanvas = shop.Get<Canvas>()!;
            Assert.All(plainParts, part => Assert.Equal(shopCanvas.order + 2, part.order));
            Assert.All(liftedParts, part => Assert.Equal(shopCanvas.order + 4, part.order));

            plainParts.Add(NewPart(shop));
            plainParts[^1].order = 7;
            liftedParts.Add(NewPart(shop));
            URelativeLayer.PlaceAbove(liftedParts[^1].Object, shopCanvas, 4, 0);
            Manager.HidePanel<ShopPanel>();
            Manager.HidePanel<MapPanel>();
        }

        static Canvas NewPart(SceneObject screen) => new SceneObject("part", screen.Transform, isRect: true).Add<Canvas>();
    }

    [Fact]
    public void Without_automatic_ordering_the_order_does_not_change()
    {
        Manager.AutoCanvasOrder = false;
        Manager.OpenPanel<ShopPanel>();
        Assert.Equal(5, ShopPanel.Instance!.Get<Canvas>()!.order);
        Manager.HidePanel<ShopPanel>();
        Assert.Equal((5, 0), (ShopPanel.Instance!.Get<Canvas>()!.order, Manager.GetPanelRootsLayer(UPanelType.普通界面)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Opening_a_screen_a_thousand_times_does_not_use_up_orders(bool destroy)
    {
        OpenAndClose();
        var objects = CountObjects();
        var orderGrowth = MeasureGrowth();

        for (var i = 0; i < 1000; i++) OpenAndClose();

        Assert.Equal(objects, CountObjects());
        Assert.Equal(orderGrowth, MeasureGrowth());
        if (destroy) Assert.False(Manager.IsPanelShown("ShopPanel"));

        void OpenAndClose()
        {
            Manager.OpenPanel<ShopPanel>();
            screens.World.Run();
            Manager.HidePanel<ShopPanel>(destroy);
            screens.World.Run();
        }

        int MeasureGrowth()
        {
            var orderBefore = Manager.GetPanelRootsLayer(UPanelType.普通界面);
            OpenAndClose();
            return Manager.GetPanelRootsLayer(UPanelType.普通界面) - orderBefore;
        }

        (int, int, int) CountObjects()
        {
            var roots = World.PersistentScene.Roots.Concat(World.ActiveScene.Roots).ToList();
            return (roots.Sum(root => root.GetAllInChildren<Component>(true).Count), Canvas.Live.Count, roots.Count);
        }
    }
}
