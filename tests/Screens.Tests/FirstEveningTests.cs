using System.Numerics;

namespace Game.Tests;

/// <summary>The loop of the game, played by a newcomer who follows the hints and else presses the golden button.</summary>
public sealed class FirstEveningTests
{
    private const int MostSteps = 30 * 60 * 25;
    private const int StepsOfAMenu = 45;

    private static UPanelManager Screens => UPanelManager.Instance!;

    [Fact]
    public void A_newcomer_wins_two_levels_and_finds_everything_again_the_next_time()
    {
        var folder = Directory.CreateTempSubdirectory("evening").FullName;
        (int Passed, int Gold, string Team, int Pieces) left;
        using (var game = new ScreensWorld(data: folder))
        {
            PlayTo(game, 1);
            left = Standing(game);
            Assert.True(left is { Passed: 1, Gold: > 0 });
            Assert.True(UDataSupport.Instance.GetItemCount((int)ItemIdEnum.斐恩琉瑟) > 0, "nobody joined him");
            Preferences.Flush();
        }
        using (var game = new ScreensWorld(data: folder)) Assert.Equal(left, Standing(game));
        Directory.Delete(folder, true);
    }

    private static (int, int, string, int) Standing(ScreensWorld game)
        => (game.Profile.savePassChapterI, UDataSupport.Instance.CoinCount, string.Join(',', game.Profile.GetSelectRoleTeamIds().Select(static hero => hero.roleId)), UDataSupport.Instance.GetItemCount(551));

    private static void PlayTo(ScreensWorld game, int level)
    {
        var player = new KeyPlayer();
        MainPanel.Instance!.OnClickToStartGame();
        for (var steps = 0; game.Profile.savePassChapterI < level; steps++)
        {
            Assert.True(steps < MostSteps, $"he got no further than {string.Join(", ", Open())}");
            if (game.IsOpen("LoadingPanel")) game.RunUntil(() => !game.IsOpen("LoadingPanel"));
            else if (game.Profile.isGaming && !game.IsOpen("GameResultPanel") && !game.IsOpen("RevivePanel"))
            {
                player.Play();
                game.Run();
            }
            else
            {
                game.Run(StepsOfAMenu);
                steps += StepsOfAMenu;
                ChooseInMenu(game);
            }
        }
    }

    private static void ChooseInMenu(ScreensWorld game)
    {
        if (game.IsOpen("GuidePanel"))
        {
            var guide = GuidePanel.Instance!.guide;
            UIRect[] holes = [guide.onlyClickTarget, guide.canDragTarget, guide.pointerDownTarget];
            Press(game, Array.Find(holes, static hole => hole.Object.ActiveInTree) ?? guide.finger);
        }
        else if (game.IsOpen("GetNewPanel")) GetNewPanel.Instance!.OnClose();
        else if (game.IsOpen("GameResultPanel"))
        {
            var result = GameResultPanel.Instance!;
            Press(game, (result.isSuccess ? result.objNextLevelBtn : result.btn_retry).Transform);
        }
        else if (Golden() is { } button) Press(game, button.Transform);
        else KeyPlayer.Tap(Key.Escape);
    }

    /// <summary>The next thing to do shines on every screen.</summary>
    private static UButton? Golden()
        => World.All<UButton>().Where(static button => button.Object.ActiveInTree && button.Get<Image>()?.sprite?.Name == "button_gold")
            .LastOrDefault(static button => UISystem.HitFirst(Middle(button.Transform))?.Transform.IsBelow(button.Transform) == true);

    private static void Press(ScreensWorld game, Transform target)
    {
        Input.FeedMouse(Middle(target));
        game.Run(2);
        Input.FeedButton(0, true);
        game.Run(3);
        Input.FeedButton(0, false);
        game.Run(12);
    }

    private static Vector2 Middle(Transform target)
    {
        var rect = (UIRect)target;
        return UISystem.WorldToScreen(rect.TransformPoint(new Vector3((rect.Min + rect.Max) / 2, 0)));
    }

    private static IEnumerable<string> Open() => Screens.GetAllShownsPanel().Where(static panel => panel.ActiveInTree).Select(static panel => panel.Name);
}
