namespace Game.Tests;

public sealed class EnergyTests
{
    private const int Stamina = (int)ItemIdEnum.能量;
    private const int TrialEnergy = (int)ItemIdEnum.试炼精力;

    [Fact]
    public void Stamina_regenerates_up_to_its_limit()
    {
        using var world = new PlayerWorld();
        ShowScreen("MainPanel");
        var levels = world.Add<LevelGoalManager>();
        var store = world.Store;
        store.UseItemCount(Stamina, store.GetItemCount(Stamina));
        store.UseItemCount(TrialEnergy, 2);
        levels.lastRecoverTime = levels.lastRecorveEnergyTime = world.World.Clock.Now;

        world.World.Clock.Advance(7 * 60);
        world.World.Run(60);
        Assert.Equal(2, store.GetItemCount(Stamina));
        Assert.Equal(99, store.GetItemCount(TrialEnergy));

        world.World.Clock.Advance(24 * 3600);
        world.World.Run(90);
        Assert.Equal(60, store.GetItemCount(Stamina));
        Assert.Equal(100, store.GetItemCount(TrialEnergy));
    }

    [Fact]
    public void Stamina_due_during_a_tutorial_hint_is_added_afterwards()
    {
        using var world = new PlayerWorld();
        ShowScreen("MainPanel");
        var levels = world.Add<LevelGoalManager>();
        world.Store.UseItemCount(Stamina, 60);
        levels.lastRecoverTime = world.World.Clock.Now;
        var screens = UPanelManager.Instance!;
        screens.AddShownPanel("GuidePanel", new SceneObject("GuidePanel"));
        screens.AddPanelStack("GuidePanel");

        world.World.Clock.Advance(2 * 3600);
        world.World.Run(60);
        Assert.Equal(0, world.Store.GetItemCount(Stamina));

        screens.HidePanel("GuidePanel", true);
        world.World.Run(60);
        Assert.Equal(40, world.Store.GetItemCount(Stamina));
    }

    [Fact]
    public void An_unreadable_regeneration_time_restarts_the_wait()
    {
        using var world = new PlayerWorld();
        ShowScreen("MainPanel");
        world.Add<LevelGoalManager>();
        UPlayerUtils.Save("lastRecoverTime", "yesterday");
        world.Store.UseItemCount(Stamina, 10);

        world.World.Run(60);
        Assert.Equal(50, world.Store.GetItemCount(Stamina));

        world.World.Clock.Advance(3 * 60);
        world.World.Run(60);
        Assert.Equal(51, world.Store.GetItemCount(Stamina));
    }

    private static void ShowScreen(string name)
    {
        _ = new SceneObject("_NormalRoot");
        _ = new SceneObject("_PopupRoot");
        var panels = new SceneObject("UPanelManager").Add<UPanelManager>();
        panels.AddShownPanel(name, new SceneObject(name));
        panels.AddPanelStack(name);
    }
}
