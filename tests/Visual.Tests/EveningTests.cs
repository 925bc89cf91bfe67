using Game.Tests;

namespace Visual.Tests;

/// <summary>A new player's first evening in the game's own window, using only mouse and keyboard.</summary>
public sealed class EveningTests
{
    private const int MostSeconds = 30 * 60;
    private const int StepsBetweenPictures = 300;

    private readonly HashSet<string> seen = [];
    private int steps;

    [Fact]
    public void A_new_player_completes_the_first_five_levels_and_keeps_the_progress()
    {
        var folder = Directory.CreateTempSubdirectory("evening").FullName;
        (int Passed, int Gold, int Diamonds, int Power, string Team) left;
        using (var world = new VisualWorld(folder))
        {
            world.Start(isNew: true);
            // The pictures are only for visual inspection, and fine ones take software rendering much longer.
            Display.Quality = 0;
            world.WaitFor("UserPolicyPanel");
            var player = new Newcomer(world);
            GoOn(world, player, () => Passed == 0);

            // The player stops fighting, is defeated and revives.
            player.Rests = true;
            GoOn(world, player, () => Playing.IsOpen("RevivePanel"));
            var beaten = GameControl.Instance!.curPlayer!;
            player.Rests = false;
            GoOn(world, player, () => beaten.curHp > 0 && Newcomer.IsFighting);

            GoOn(world, player, () => Passed == 1 && Newcomer.IsFighting && GameControl.Instance?.curPlayer is { CtlPlayer: true });
            var (hero, life, power) = Fighter();
            GoOn(world, player, () => Passed == 2 && Newcomer.IsFighting && Fighter().Power > power && GameControl.Instance?.curPlayer is { CtlPlayer: true });
            var trained = Fighter();
            Assert.True(trained.Hero != hero || trained.Life > life, "he is as weak as before");

            GoOn(world, player, () => Passed == 4);
            GoOn(world, player, () => Playing.IsOpen("SelectRolePanel"));
            left = Standing();
            Preferences.Flush();
        }
        using (var world = new VisualWorld(folder))
        {
            world.Start(isNew: true);
            Assert.False(Playing.IsOpen("UserPolicyPanel"), "he is asked again");
            Assert.Equal(left, Standing());
        }
        Directory.Delete(folder, true);
    }

    private static int Passed => DataManager.Instance.savePassChapterI;

    private static (int Hero, float Life, int Power) Fighter()
    {
        var hero = (int)DataManager.Instance.CurPlayerId;
        return (hero, GameControl.Instance?.curPlayer?.HP ?? 0, DataManager.Instance.GetPower(hero));
    }

    private static (int, int, int, int, string) Standing() => (Passed, UDataSupport.Instance.CoinCount, UDataSupport.Instance.DiamondCount,
        DataManager.Instance.GetTeamMaxPower(), string.Join(',', DataManager.Instance.GetSelectRoleTeamIds().Select(static hero => hero.roleId)));

    /// <summary>Plays until a condition holds, and takes a picture of each new screen.</summary>
    private void GoOn(VisualWorld world, Newcomer player, Func<bool> isThere)
    {
        for (var until = Time.UnscaledNow + MostSeconds; !isThere(); player.GoOn())
        {
            Assert.True(Time.UnscaledNow < until, $"after level {Passed + 1} he got no further than {string.Join(", ", Newcomer.Seen)}; {KeyPlayer.Stand()}");
            if (++steps % StepsBetweenPictures == 0) world.Window.Draw();
            var screen = Newcomer.Seen.LastOrDefault(static screen => screen is not ("LoadingPanel" or "CurrencyPanel" or "GuidePanel"));
            if (screen == null || Playing.IsOpen("LoadingPanel") || !seen.Add(screen)) continue;
            world.Run(30);
            world.Take($"evening-{seen.Count:00}-{screen}");
        }
    }
}
