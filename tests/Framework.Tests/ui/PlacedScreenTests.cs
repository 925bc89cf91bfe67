namespace Game.Tests;

public sealed class PlacedScreenTests
{
    [Fact]
    public void Screens_that_the_scene_has_placed_are_taken_over()
    {
        using var screens = new ScreenWorld(world =>
        {
            new SceneObject("ShopPanel", world.NormalRoot.Transform, true).Add<ShopPanel>();
            new SceneObject("MapPanel", world.NormalRoot.Transform, true).Hide();
        });

        Assert.Equal(["ShopPanel", "MapPanel"], screens.Manager.GetAllShownsPanel().Select(screen => screen.Name));
        Assert.Equal("ShopPanel", screens.Manager.TopPanelName);
        Assert.False(screens.Manager.IsPanelShown("MapPanel"));
    }
}
