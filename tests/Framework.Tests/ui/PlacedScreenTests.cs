namespace Game.Tests;

public sealed class PlacedScreenTests
{
    [Fact]
    public void Screens_placed_in_a_scene_are_registered()
    {
        using var screens = new ScreenWorld(world =>
        {
            new SceneObject("ShopPanel", world.NormalRoot.Transform, isRect: true).Add<ShopPanel>();
            new SceneObject("MapPanel", world.NormalRoot.Transform, isRect: true).Hide();
        });

        Assert.Equal(["ShopPanel", "MapPanel"], screens.Manager.GetAllShownsPanel().Select(screen => screen.Name));
        Assert.Equal("ShopPanel", screens.Manager.TopPanelName);
        Assert.False(screens.Manager.IsPanelShown("MapPanel"));
    }
}
