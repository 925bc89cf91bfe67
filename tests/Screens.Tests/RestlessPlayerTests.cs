using System.Numerics;

namespace Game.Tests;

/// <summary>A player who presses whatever he sees, drags, types and turns the wheel, faster than any screen was thought for.</summary>
public class RestlessPlayerTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_is_pressed_in_any_order_nothing_fails(int seed)
    {
        using var game = new ScreensWorld();
        Play(game, seed);
    }

    /// <summary>The same among heroes who can grow in every way.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Growth_bears_it_too(int seed)
    {
        using var game = new ScreensWorld();
        var store = UDataSupport.Instance;
        foreach (var item in (int[])[501, 1501, 1501, 1506]) store.AddItemCount(item, 1);
        foreach (var item in (int[])[1, 2, 81, 82, 83, 84, 201, 202, 203, 210, 551]) store.AddItemCount(item, 100000);
        store.UpgradeItemLevel((int)ItemIdEnum.角色等级, 30);
        store.UpgradeItemLevel(1204, 30);
        (game.Profile.savePassChapterI, game.Profile.curPlayerI) = (20, 0);
        game.Screens.HidePanel<MainPanel>();
        if (seed == 1) LumaronUpgradePanel.Show(null, true);
        else HolySelectPanel.Show(() => RoleChangePanel.Show());
        Play(game, seed);
    }

    private static void Play(ScreensWorld game, int seed)
    {
        var dice = new Random(seed);
        var opened = new HashSet<string>();
        for (var step = 0; step < 2500; step++)
        {
            if (dice.Next(3) == 0) Press(dice);
            if (dice.Next(20) == 0) Input.FeedWheel(dice.Next(-2, 3));
            if (dice.Next(30) == 0) Input.FeedText("光1");
            // On the title alone it would end the game.
            if (dice.Next(40) == 0 && World.All<UVisualPanel>().Count > 1) Tap(Key.Escape);
            game.Run();
            // What is read in the background takes real time.
            if (game.IsOpen("LoadingPanel")) Thread.Sleep(1);
            UISystem.Prepare();
            foreach (var screen in World.All<UVisualPanel>()) opened.Add(screen.Object.Name);
        }
        Assert.True(opened.Count > 1, "he got nowhere");
    }

    private static void Press(Random dice)
    {
        var controls = World.All<Control>();
        if (controls.Count == 0 || controls[dice.Next(controls.Count)].Rect is not { } rect) return;
        var pixel = UISystem.WorldToScreen(rect.TransformPoint(new Vector3((rect.Min + rect.Max) / 2, 0)));
        if (UISystem.HitFirst(pixel)?.GetInParents<Control>()?.Name == "btn_exit") return;
        Input.FeedMouse(pixel);
        Input.FeedButton(0, true);
        if (dice.Next(5) == 0) Input.FeedMouse(pixel + new Vector2(dice.Next(-200, 200), dice.Next(-200, 200)));
        Input.FeedButton(0, false);
    }

    private static void Tap(Key key)
    {
        Input.FeedKey(key, true);
        Input.FeedKey(key, false);
    }
}
