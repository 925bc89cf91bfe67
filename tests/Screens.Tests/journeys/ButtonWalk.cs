using System.Text.RegularExpressions;

namespace Game.Tests;

/// <summary>
/// A player who presses buttons and notes what each one did: the screens it opened, the items it gave and took, the new texts with numbers,
/// the changed parts of the profile, and how many other texts, buttons and pictures there were.
/// </summary>
internal sealed partial class ButtonWalk : IDisposable
{
    /// <summary>How many rows of a list are tried.</summary>
    private const int MaxRowsPerList = 3;
    private const int StepsUntilOpen = 20;
    private const int StepsUntilReaction = 32;
    private const int LoadingSeconds = 20;
    /// <summary>Rolling numbers take this long to reach their final value.</summary>
    private const int StepsUntilCounted = 60;
    /// <summary>Some screens can only be left when their countdown ends.</summary>
    private const int MaxBackPresses = 200;

    public ScreensWorld Game { get; }

    public ButtonWalk(string folder, DateTime? startTime = null)
    {
        var start = startTime ?? new DateTime(2026, 3, 14, 12, 0, 0);
        Game = new ScreensWorld(dataFolder: folder, now: start);
        // Loading doesn't always take equally long, so a point or a free card could arrive during another button.
        var recovery = World.First<LevelGoalManager>()!;
        recovery.recoverTimePerEnergy = recovery.recorverTimePerGeneEnergy = 1e6f;
        Game.Profile.freeCardMinutes = 0;
        if (!USDKUtils.UUser.IsNicknameMofifed) Game.ChooseName();
        ((FixedClock)Time.Clock).Now = start.AddSeconds(LoadingSeconds);
    }

    public void Dispose() => Game.Dispose();

    /// <summary>Compares the notes with the list in buttons-*.txt.</summary>
    public static void CompareWithList(string playerName, List<string> lines)
    {
        var (expectedFile, actualFile) = ($"journeys/buttons-{playerName}.txt", Path.Combine(AppContext.BaseDirectory, $"buttons-{playerName}.txt"));
        File.WriteAllLines(actualFile, lines);
        var expectedLines = File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, expectedFile));
        // Sorted without their signs, so that the old and the new line of a button stand together.
        var changes = expectedLines.Except(lines).Select(static line => "- " + line)
            .Concat(lines.Except(expectedLines).Select(static line => "+ " + line))
            .OrderBy(static change => change[2..], StringComparer.Ordinal);
        Assert.True(lines.SequenceEqual(expectedLines),
            $"{string.Join('\n', changes.Take(40))}\nIf that is intended, copy {actualFile} to tests/Screens.Tests/{expectedFile}.");
    }

    public static Dictionary<string, Control> FindButtons()
        => ScreenChecker.FindReachableControls().GroupBy(ScreenChecker.PathOf)
            .SelectMany(static group => group.Take(MaxRowsPerList).Select((control, i) => ($"{group.Key} {i + 1}", control)))
            .ToDictionary();

    public string PressButton(Control button) => DescribeEffects(() =>
    {
        Game.MoveMouse(button.Transform.ScreenCenter());
        Game.Run(2);
        Game.SetKey(Key.MouseLeft, true);
        Game.Run(3);
        Game.SetKey(Key.MouseLeft, false);
        // A quick load would be over before the last step, and unnoticed.
        for (var step = 0; step < StepsUntilReaction && !Game.IsOpen("LoadingPanel"); step++) Game.Run();
    });

    public string DescribeEffects(Action action)
    {
        var textsBefore = FindTexts();
        var itemsBefore = InventorySnapshot.Take();
        var screensBefore = Newcomer.VisibleScreens.ToArray();
        var profileBefore = ProfileSnapshot.Take();
        action();
        if (Game.IsOpen("LoadingPanel"))
        {
            FinishLoading();
            if (Game.Profile.isGaming) return $"fights {Game.Profile.gameMode} {Game.Profile.selectChapterI}";
            Game.Run(StepsUntilCounted);
            // Loading doesn't always take equally long, so an old notice could still be visible.
            Game.RunUntil(() => Game.Tips.Length == 0);
        }
        var currentTexts = FindTexts();
        var newTexts = currentTexts.Except(textsBefore).ToLookup(static text => text.Any(char.IsDigit));
        string[] parts =
        [
            .. Newcomer.VisibleScreens.Except(screensBefore), InventorySnapshot.Take().DescribeGains(itemsBefore),
            $"{newTexts[false].Count()} texts", $"{textsBefore.Except(currentTexts).Count()} gone",
            $"{ScreenChecker.FindReachableControls().Count} buttons", $"{CountPictures()} pictures",
            string.Join(" | ", newTexts[true]), string.Join(' ', ProfileSnapshot.DescribeChanges(profileBefore).Select(Shorten)),
        ];
        return string.Join(", ", parts.Where(static part => part != ""));
    }

    /// <summary>Loading doesn't always take equally long, and what depends on the time of day would change with it.</summary>
    private void FinishLoading()
    {
        var clock = (FixedClock)Time.Clock;
        var loadingStart = clock.Now;
        Game.RunUntil(() => !Game.IsOpen("LoadingPanel"));
        clock.Now = loadingStart.AddSeconds(LoadingSeconds);
    }

    private static string Shorten(string change)
    {
        var (name, value) = (change.Split(':')[0], change.Split(" > ")[^1]);
        return value.Length <= 10 ? $"{name}={value}" : name;
    }

    /// <summary>Goes to the lobby first. A room may have closed because nothing is left to do there.</summary>
    public void EnterRoom(string buttonPath)
    {
        for (var backPresses = 0; !ScreenChecker.IsHome; backPresses++)
        {
            Assert.True(backPresses < MaxBackPresses, $"no way leads back from {string.Join(' ', Newcomer.VisibleScreens)}");
            if (Game.Profile.isGaming)
            {
                UPanelManager.Instance!.DestroyAllPanel();
                BattleExit.Leave(null, SelectRolePanel.Show);
                FinishLoading();
            }
            else
            {
                Game.Tap(Key.Escape);
            }
            Game.Run(StepsUntilOpen);
            Game.RunUntil(() => !Game.IsOpen("LoadingPanel"));
        }
        if (Game.IsOpen("MainPanel")) new MenuPlayer(Game).Click("btn_start", "MainPanel");
        SkipHints();
        foreach (var step in buttonPath.Split(' '))
        {
            var parts = step.Split(':');
            var matches = ScreenChecker.FindReachableControls()
                .Where(control => $"/{ScreenChecker.PathOf(control)}".EndsWith("/" + parts[0], StringComparison.Ordinal));
            var matchIndex = parts.Length > 1 ? int.Parse(parts[1]) - 1 : 0;
            if (matches.ElementAtOrDefault(matchIndex) is not { } button) return;
            Game.Click(button.Transform);
            SkipHints();
        }
    }

    public void SkipHints()
    {
        Game.Run(StepsUntilOpen);
        while (Game.IsOpen("GuidePanel"))
        {
            Game.Tap(Key.Escape);
            Game.Run(StepsUntilOpen);
        }
    }

    /// <summary>The visible texts, except for times and the player's random number.</summary>
    private static string[] FindTexts()
        => [.. World.All<Text>().Where(static text => text.Object.ActiveInTree).Select(static text => Markup().Replace(text.text, " ").Trim())
            .Where(static text => !Clock().IsMatch(text) && !text.Contains(USDKUtils.UUser.UID))];

    private static int CountPictures() => World.All<Image>().Count(static image => image.Object.ActiveInTree);

    [GeneratedRegex("(<[^>]*>|\\s)+")]
    private static partial Regex Markup();

    [GeneratedRegex("^$|\\d\\d:\\d\\d")]
    private static partial Regex Clock();
}
