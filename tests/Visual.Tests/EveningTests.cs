using Game.Tests;

namespace Visual.Tests;

/// <summary>A new player's first evening in the game's own window, using only mouse and keyboard.</summary>
public sealed class EveningTests
{
    private const int MaxSeconds = 30 * 60;
    private const int StepsBetweenPictures = 300;

    private readonly HashSet<string> photographedScreens = [];
    private int steps;

    [Fact]
    public void A_new_player_completes_the_first_five_levels_and_keeps_the_progress()
    {
        var folder = Directory.CreateTempSubdirectory("evening").FullName;
        (int LastPassedLevel, int Gold, int Diamonds, int Power, string Team) savedProgress;
        using (var world = new VisualWorld(folder))
        {
            world.Start(isNew: true);
            // The pictures are only for visual inspection, and fine ones take software rendering much longer.
            Display.Quality = 0;
            world.WaitFor("UserPolicyPanel");
            var player = new Newcomer(world);
            PlayUntil(world, player, () => LastPassedLevel == 0);

            // The player stops fighting, is defeated and revives.
            player.AvoidsFighting = true;
            PlayUntil(world, player, () => Playing.IsOpen("RevivePanel"));
            var defeatedHero = GameControl.Instance!.curPlayer!;
            player.AvoidsFighting = false;
            PlayUntil(world, player, () => defeatedHero.curHp > 0 && Newcomer.IsFighting);

            PlayUntil(world, player, () => LastPassedLevel == 1 && Newcomer.IsFighting && GameControl.Instance?.curPlayer is { CtlPlayer: true });
            var (hero, life, power) = ReadFighter();
            PlayUntil(world, player, () => LastPassedLevel == 2 && Newcomer.IsFighting
                && ReadFighter().Power > power && GameControl.Instance?.curPlayer is { CtlPlayer: true });
            var trainedFighter = ReadFighter();
            Assert.True(trainedFighter.Hero != hero || trainedFighter.Life > life, "he is as weak as before");

            PlayUntil(world, player, () => LastPassedLevel == 4);
            PlayUntil(world, player, () => Playing.IsOpen("SelectRolePanel"));
            savedProgress = ReadProgress();
            Preferences.Flush();
        }
        using (var world = new VisualWorld(folder))
        {
            world.Start(isNew: true);
            Assert.False(Playing.IsOpen("UserPolicyPanel"), "he is asked again");
            Assert.Equal(savedProgress, ReadProgress());
        }
        Directory.Delete(folder, true);
    }

    private static int LastPassedLevel => DataManager.Instance.savePassChapterI;

    private static (int Hero, float Life, int Power) ReadFighter()
    {
        var hero = (int)DataManager.Instance.CurPlayerId;
        return (hero, GameControl.Instance?.curPlayer?.HP ?? 0, DataManager.Instance.GetPower(hero));
    }

    private static (int, int, int, int, string) ReadProgress()
    {
        var team = string.Join(',', DataManager.Instance.GetSelectRoleTeamIds().Select(static hero => hero.roleId));
        var (gold, diamonds) = (UDataSupport.Instance.CoinCount, UDataSupport.Instance.DiamondCount);
        return (LastPassedLevel, gold, diamonds, DataManager.Instance.GetTeamMaxPower(), team);
    }

    /// <summary>Plays until a condition holds, and takes a picture of each new screen.</summary>
    private void PlayUntil(VisualWorld world, Newcomer player, Func<bool> condition)
    {
        var endTime = Time.UnscaledNow + MaxSeconds;
        while (!condition())
        {
            Assert.True(Time.UnscaledNow < endTime,
                $"after level {LastPassedLevel + 1} he got no further than {string.Join(", ", Newcomer.VisibleScreens)};"
                + $" {KeyPlayer.DescribeState()}");
            steps++;
            if (steps % StepsBetweenPictures == 0) world.Window.Draw();
            TakeNewScreen(world);
            player.ContinuePlaying();
        }
    }

    private void TakeNewScreen(VisualWorld world)
    {
        var screen = Newcomer.VisibleScreens.LastOrDefault(static screen => screen is not ("LoadingPanel" or "CurrencyPanel" or "GuidePanel"));
        if (screen == null || Playing.IsOpen("LoadingPanel") || !photographedScreens.Add(screen)) return;
        world.Run(30);
        world.Take($"evening-{photographedScreens.Count:00}-{screen}");
    }
}
