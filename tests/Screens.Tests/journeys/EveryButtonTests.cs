using System.Text.RegularExpressions;

namespace Game.Tests;

/// <summary>
/// A player presses every button of the rooms once, and the rich one once more after a restart. The lists buttons-*.txt hold what each button did: the screens
/// it opened, the items it gave and took, the new texts with numbers, and how many other texts and buttons there were.
/// </summary>
public sealed partial class EveryButtonTests : IDisposable
{
    /// <summary>How many rows of a list are tried.</summary>
    private const int RowsOfAList = 3;
    private const int StepsToOpen = 20;
    /// <summary>Some screens can only be left when their countdown ends.</summary>
    private const int MostBacks = 200;

    /// <summary>The buttons that lead from the lobby to each room, and the lobby itself. A number selects one of several buttons with the same name.</summary>
    private static readonly string[] Places =
    [
        "", "btn_roster", "btn_upgrade", "btn_upgrade skillTab", "btn_upgrade geneTab", "btn_upgrade skinTab", "obj_cardGroupBtn", "obj_cardPolyBtn",
        "obj_devicesBtn", "obj_devicesBtn deviceTab", "obj_devicesBtn upTab", "obj_runeBtn", "obj_holyBtn", "obj_holyBtn btn_up", "obj_Capsule",
        "obj_expeditionBtn", "obj_manualBtn", "btn_pack", "btn_draw", "btn_cards", "obj_Sign", "obj_email", "obj_dayMission", "obj_worldRank", "img_vip",
        "btn_start", "btn_start boss", "btn_start gold", "btn_start squad", "btn_start endless", "btn_start element", "btn_start final", "btn_start far",
        "btn_start pvp", "btn_start pvp btn_ranked", "btn_start pvp btn_arena", "btn_start pvp btn_duel",
        "diamond/UButton", "diamond/UButton tabs:2", "diamond/UButton tabs:3", "diamond/UButton tabs:4",
        "obj_Sign tabs:1", "obj_Sign tabs:2", "obj_Sign tabs:4", "obj_Sign tabs:6", "obj_Sign tabs:8", "obj_Sign tabs:9",
        "btn_start row/story", "btn_start story/UButton", "btn_upgrade skillTab obj_skillInfo/UButton:3",
    ];

    private readonly string folder = Directory.CreateTempSubdirectory("buttons").FullName;
    private ScreensWorld game = null!;

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, true);
    }

    [Theory]
    [InlineData("beginner", 4, false)]
    [InlineData("rich", 30, true)]
    public void Every_button_shows_gives_and_takes_the_same_as_before(string who, int days, bool isRich)
    {
        new ModelPlayer.Player(1, folder).Play(days).Save();
        Begin();
        if (isRich)
        {
            UDataSupport.Instance.AddDiamond(50000);
            UDataSupport.Instance.AddCoin(500000);
        }
        var lines = PressEverything();
        if (isRich)
        {
            var time = Time.Clock.Now;
            Preferences.Flush();
            game.Dispose();
            Begin(time);
            lines.AddRange(["", "After a restart:", .. PressEverything()]);
        }

        var (list, now) = ($"journeys/buttons-{who}.txt", Path.Combine(AppContext.BaseDirectory, $"buttons-{who}.txt"));
        File.WriteAllLines(now, lines);
        var before = File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, list));
        var changes = before.Except(lines).Select(static line => "- " + line).Concat(lines.Except(before).Select(static line => "+ " + line)).Order(StringComparer.Ordinal);
        Assert.True(lines.SequenceEqual(before), $"{string.Join('\n', changes.Take(40))}\nIf that is intended, copy {now} to tests/Screens.Tests/{list}.");
    }

    private void Begin(DateTime? now = null)
    {
        game = new ScreensWorld(data: folder, now: now);
        // Loading doesn't always take equally long, so a point could arrive during another button.
        var recovery = World.First<LevelGoalManager>()!;
        recovery.recoverTimePerEnergy = recovery.recorverTimePerGeneEnergy = 1e6f;
        if (USDKUtils.UUser.IsNicknameMofifed) return;
        USDKUtils.UUser.UpdateNickName("Dawn", "", static (_, _) => { });
        game.RunUntil(static () => USDKUtils.UUser.IsNicknameMofifed);
        (game.Profile.PVPName, game.Profile.PVPRename) = ("Dawn", 1);
    }

    /// <summary>First the buttons that can be reached in each room, then those that appear after another one.</summary>
    private List<string> PressEverything()
    {
        List<string> lines = [];
        HashSet<string> tried = [], seen = [];
        var places = new Queue<string>(Places);
        while (places.TryDequeue(out var place))
        {
            Enter(place);
            foreach (var name in Buttons().Keys.Where(name => tried.Add(NameIn(place, name))))
            {
                if (!Buttons().ContainsKey(name)) Enter(place);
                if (!Buttons().TryGetValue(name, out var button)) continue;
                lines.Add($"{NameIn(place, name)}: {Press(button)}");
                // The lobby's own buttons lead to the rooms.
                if (place == "" || game.Profile.isGaming) continue;
                SkipHints();
                var next = $"{place} {name.Replace(' ', ':')}";
                if (Buttons().Keys.Count(other => seen.Add(NameIn(next, other))) > 0) places.Enqueue(next);
            }
        }
        return lines;
    }

    /// <summary>The same dialog asks different questions, depending on the button that opened it.</summary>
    private static string NameIn(string place, string name) => name.StartsWith("PushPanel/") ? $"{place.Split(' ')[^1]} > {name}" : name;

    private string Press(Control button)
    {
        var (texts, owned, screens) = (Texts(), Belongings.Now(), Newcomer.Seen.ToArray());
        game.Click(button.Transform);
        game.Run(StepsToOpen);
        if (game.IsOpen("LoadingPanel"))
        {
            game.RunUntil(() => !game.IsOpen("LoadingPanel"));
            return $"fights {game.Profile.gameMode} {game.Profile.selectChapterI}";
        }
        var news = Texts().Except(texts).ToLookup(static text => text.Any(char.IsDigit));
        string[] parts =
        [
            .. Newcomer.Seen.Except(screens), Belongings.Now().Since(owned), $"{news[false].Count()} texts", $"{DoorWatch.Reached().Count} buttons",
            string.Join(" | ", news[true]),
        ];
        return string.Join(", ", parts.Where(static part => part != ""));
    }

    /// <summary>Goes to the lobby first. A room may have closed because nothing is left to do there.</summary>
    private void Enter(string place)
    {
        for (var backs = 0; !DoorWatch.IsHome; backs++)
        {
            Assert.True(backs < MostBacks, $"no way leads back from {string.Join(' ', Newcomer.Seen)}");
            if (game.Profile.isGaming) BattleExit.Leave(null, SelectRolePanel.Show);
            else game.Tap(Key.Escape);
            game.Run(StepsToOpen);
            game.RunUntil(() => !game.IsOpen("LoadingPanel"));
        }
        if (game.IsOpen("MainPanel")) new Journey(game).Click("btn_start", "MainPanel");
        SkipHints();
        foreach (var step in place.Split(' '))
        {
            var parts = step.Split(':');
            var same = DoorWatch.Reached().Where(control => $"/{DoorWatch.NameOf(control)}".EndsWith("/" + parts[0], StringComparison.Ordinal));
            if (same.ElementAtOrDefault(parts.Length > 1 ? int.Parse(parts[1]) - 1 : 0) is not { } button) return;
            game.Click(button.Transform);
            SkipHints();
        }
    }

    private void SkipHints()
    {
        game.Run(StepsToOpen);
        while (game.IsOpen("GuidePanel"))
        {
            game.Tap(Key.Escape);
            game.Run(StepsToOpen);
        }
    }

    private static Dictionary<string, Control> Buttons()
        => DoorWatch.Reached().GroupBy(DoorWatch.NameOf).SelectMany(static same => same.Take(RowsOfAList).Select((control, i) => ($"{same.Key} {i + 1}", control)))
            .ToDictionary();

    /// <summary>All visible ones, except for times and the player's random number.</summary>
    private static string[] Texts()
        => [.. World.All<Text>().Where(static text => text.Object.ActiveInTree).Select(static text => Markup().Replace(text.text, " ").Trim())
            .Where(static text => !Clock().IsMatch(text) && !text.Contains(USDKUtils.UUser.UID))];

    [GeneratedRegex("(<[^>]*>|\\s)+")]
    private static partial Regex Markup();

    [GeneratedRegex("^$|\\d\\d:\\d\\d")]
    private static partial Regex Clock();
}
