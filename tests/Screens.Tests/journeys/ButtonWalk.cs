using System.Text.RegularExpressions;

namespace Game.Tests;

/// <summary>
/// A player who presses buttons and notes what each one did: the screens it opened, the items it gave and took, the new texts with numbers, the changed parts
/// of the profile, and how many other texts, buttons and pictures there were.
/// </summary>
internal sealed partial class ButtonWalk : IDisposable
{
    /// <summary>How many rows of a list are tried.</summary>
    private const int RowsOfAList = 3;
    private const int StepsToOpen = 20;
    private const int StepsToReact = 32;
    private const int SecondsToLoad = 20;
    /// <summary>Until numbers have reached their final value.</summary>
    private const int StepsToCount = 60;
    /// <summary>Some screens can only be left when their countdown ends.</summary>
    private const int MostBacks = 200;

    public ScreensWorld Game { get; }

    public ButtonWalk(string folder, DateTime? now = null)
    {
        var start = now ?? new DateTime(2026, 3, 14, 12, 0, 0);
        Game = new ScreensWorld(data: folder, now: start);
        // Loading doesn't always take equally long, so a point or a free card could arrive during another button.
        var recovery = World.First<LevelGoalManager>()!;
        recovery.recoverTimePerEnergy = recovery.recorverTimePerGeneEnergy = 1e6f;
        Game.Profile.freeCardMinutes = 0;
        if (!USDKUtils.UUser.IsNicknameMofifed) Game.ChooseName();
        ((FixedClock)Time.Clock).Now = start.AddSeconds(SecondsToLoad);
    }

    public void Dispose() => Game.Dispose();

    /// <summary>Compares the notes with the list in buttons-*.txt.</summary>
    public static void Compare(string who, List<string> lines)
    {
        var (list, now) = ($"journeys/buttons-{who}.txt", Path.Combine(AppContext.BaseDirectory, $"buttons-{who}.txt"));
        File.WriteAllLines(now, lines);
        var before = File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, list));
        // Sorted without their signs, so that the old and the new line of a button stand together.
        var changes = before.Except(lines).Select(static line => "- " + line).Concat(lines.Except(before).Select(static line => "+ " + line))
            .OrderBy(static change => change[2..], StringComparer.Ordinal);
        Assert.True(lines.SequenceEqual(before), $"{string.Join('\n', changes.Take(40))}\nIf that is intended, copy {now} to tests/Screens.Tests/{list}.");
    }

    public static Dictionary<string, Control> Buttons()
        => DoorWatch.Reached().GroupBy(DoorWatch.NameOf).SelectMany(static same => same.Take(RowsOfAList).Select((control, i) => ($"{same.Key} {i + 1}", control)))
            .ToDictionary();

    public string Press(Control button) => Note(() =>
    {
        Game.Point(button.Transform.Middle());
        Game.Run(2);
        Game.Press(Key.MouseLeft, true);
        Game.Run(3);
        Game.Press(Key.MouseLeft, false);
        // A quick load would be over before the last step, and unnoticed.
        for (var step = 0; step < StepsToReact && !Game.IsOpen("LoadingPanel"); step++) Game.Run();
    });

    public string Note(Action act)
    {
        var (texts, owned, screens, standing) = (Texts(), Belongings.Now(), Newcomer.Seen.ToArray(), Standing.Now());
        act();
        if (Game.IsOpen("LoadingPanel"))
        {
            Load();
            if (Game.Profile.isGaming) return $"fights {Game.Profile.gameMode} {Game.Profile.selectChapterI}";
            Game.Run(StepsToCount);
            // Loading doesn't always take equally long, so an old notice could still be visible.
            Game.RunUntil(() => Game.Tips.Length == 0);
        }
        var now = Texts();
        var news = now.Except(texts).ToLookup(static text => text.Any(char.IsDigit));
        string[] parts =
        [
            .. Newcomer.Seen.Except(screens), Belongings.Now().Since(owned),
            $"{news[false].Count()} texts", $"{texts.Except(now).Count()} gone", $"{DoorWatch.Reached().Count} buttons", $"{Pictures()} pictures",
            string.Join(" | ", news[true]), string.Join(' ', Standing.Since(standing).Select(Short)),
        ];
        return string.Join(", ", parts.Where(static part => part != ""));
    }

    /// <summary>Loading doesn't always take equally long, and what depends on the time of day would change with it.</summary>
    private void Load()
    {
        var clock = (FixedClock)Time.Clock;
        var begun = clock.Now;
        Game.RunUntil(() => !Game.IsOpen("LoadingPanel"));
        clock.Now = begun.AddSeconds(SecondsToLoad);
    }

    private static string Short(string change)
    {
        var (name, now) = (change.Split(':')[0], change.Split(" > ")[^1]);
        return now.Length <= 10 ? $"{name}={now}" : name;
    }

    /// <summary>Goes to the lobby first. A room may have closed because nothing is left to do there.</summary>
    public void Enter(string place)
    {
        for (var backs = 0; !DoorWatch.IsHome; backs++)
        {
            Assert.True(backs < MostBacks, $"no way leads back from {string.Join(' ', Newcomer.Seen)}");
            if (Game.Profile.isGaming)
            {
                UPanelManager.Instance!.DestroyAllPanel();
                BattleExit.Leave(null, SelectRolePanel.Show);
                Load();
            }
            else Game.Tap(Key.Escape);
            Game.Run(StepsToOpen);
            Game.RunUntil(() => !Game.IsOpen("LoadingPanel"));
        }
        if (Game.IsOpen("MainPanel")) new Journey(Game).Click("btn_start", "MainPanel");
        SkipHints();
        foreach (var step in place.Split(' '))
        {
            var parts = step.Split(':');
            var same = DoorWatch.Reached().Where(control => $"/{DoorWatch.NameOf(control)}".EndsWith("/" + parts[0], StringComparison.Ordinal));
            if (same.ElementAtOrDefault(parts.Length > 1 ? int.Parse(parts[1]) - 1 : 0) is not { } button) return;
            Game.Click(button.Transform);
            SkipHints();
        }
    }

    public void SkipHints()
    {
        Game.Run(StepsToOpen);
        while (Game.IsOpen("GuidePanel"))
        {
            Game.Tap(Key.Escape);
            Game.Run(StepsToOpen);
        }
    }

    /// <summary>All visible ones, except for times and the player's random number.</summary>
    private static string[] Texts()
        => [.. World.All<Text>().Where(static text => text.Object.ActiveInTree).Select(static text => Markup().Replace(text.text, " ").Trim())
            .Where(static text => !Clock().IsMatch(text) && !text.Contains(USDKUtils.UUser.UID))];

    private static int Pictures() => World.All<Image>().Count(static image => image.Object.ActiveInTree);

    [GeneratedRegex("(<[^>]*>|\\s)+")]
    private static partial Regex Markup();

    [GeneratedRegex("^$|\\d\\d:\\d\\d")]
    private static partial Regex Clock();
}
