namespace Game.Tests;

/// <summary>A player presses every button of the rooms once, and the rich one once more after a restart.</summary>
public sealed class EveryButtonTests : IDisposable
{
    /// <summary>
    /// The buttons that lead from the lobby to each room, and the lobby itself. A number selects one of several buttons with the same name.
    /// </summary>
    private static readonly string[] RoomPaths =
    [
        "", "btn_roster", "btn_upgrade", "btn_upgrade skillTab", "btn_upgrade geneTab", "btn_upgrade skinTab", "obj_cardGroupBtn", "obj_cardPolyBtn",
        "obj_devicesBtn", "obj_devicesBtn deviceTab", "obj_devicesBtn upTab", "obj_runeBtn", "obj_holyBtn", "obj_holyBtn btn_up", "obj_Capsule",
        "obj_expeditionBtn", "obj_manualBtn", "btn_pack", "btn_draw", "btn_cards",
        "obj_Sign", "obj_email", "obj_dayMission", "obj_worldRank", "img_vip",
        "btn_start", "btn_start boss", "btn_start gold", "btn_start squad",
        "btn_start endless", "btn_start element", "btn_start final", "btn_start far",
        "btn_start pvp", "btn_start pvp btn_ranked", "btn_start pvp btn_arena", "btn_start pvp btn_duel",
        "diamond/UButton", "diamond/UButton tabs:2", "diamond/UButton tabs:3", "diamond/UButton tabs:4",
        "obj_Sign tabs:1", "obj_Sign tabs:2", "obj_Sign tabs:4", "obj_Sign tabs:6", "obj_Sign tabs:8", "obj_Sign tabs:9",
        "btn_start row/story", "btn_start story/UButton", "btn_upgrade skillTab obj_skillInfo/UButton:3",
    ];

    private readonly string folder = Directory.CreateTempSubdirectory("buttons").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Theory]
    [InlineData("beginner", 4)]
    [InlineData("rich", 30)]
    public void Every_button_shows_gives_and_takes_the_same_as_before(string playerName, int days)
    {
        SavedPlayer.CopyTo(folder, days);
        List<string> lines;
        DateTime time;
        using (var player = new ButtonWalk(folder))
        {
            if (playerName == "rich")
            {
                UDataSupport.Instance.AddDiamond(50000);
                UDataSupport.Instance.AddCoin(500000);
                // The lobby begins a new season.
                player.EnterRoom("");
                FightRanked(player.Game.Profile);
            }
            lines = PressEverything(player);
            time = Time.Clock.Now;
            Preferences.Flush();
        }
        if (playerName == "rich")
        {
            using var player = new ButtonWalk(folder, time);
            lines.AddRange(["", "After a restart:", .. PressEverything(player)]);
        }
        ButtonWalk.CompareWithList(playerName, lines);
    }

    [Fact]
    public void Every_button_of_the_title_screen_opens_the_same_as_before()
    {
        SavedPlayer.CopyTo(folder, 4);
        // Within the season that this player knows: a new one begins as soon as the service has answered, which doesn't always take equally long.
        using var player = new ButtonWalk(folder, new DateTime(2026, 1, 9, 12, 0, 0));
        // The mails are loaded a second after the start. If loading the title takes long, that is before the first press.
        player.Game.Run(30);
        List<string> lines = [];
        foreach (var name in ButtonWalk.FindButtons().Keys)
        {
            // Without consent to the terms there are no links to them.
            if (ButtonWalk.FindButtons().TryGetValue(name, out var button)) lines.Add($"{name}: {player.PressButton(button)}");
            UPanelManager.Instance!.DestroyAllPanel();
            MainPanel.Show();
            player.SkipHints();
        }
        ButtonWalk.CompareWithList("title", lines);
    }

    /// <summary>The ranked lobby has more buttons after the first fight.</summary>
    private static void FightRanked(DataManager profile)
    {
        profile.PVPTotalTimes = 2;
        profile.PVPSuccessTimes = 1;
        profile.PVPResultData =
        [
            new(true, Time.Clock.Now.AddHours(-50), Division.青铜, Division.青铜, "item_501", "Arno", 1210, 32),
            new(false, Time.Clock.Now.AddHours(-30), Division.青铜, Division.白银, "item_502", "Bea", 1242, -12),
        ];
    }

    /// <summary>Presses the buttons that can be reached in each room, then those that appear after another one.</summary>
    private static List<string> PressEverything(ButtonWalk player)
    {
        List<string> lines = [];
        HashSet<string> pressedButtons = [], knownButtons = [];
        var roomPaths = new Queue<string>(RoomPaths);
        while (roomPaths.TryDequeue(out var roomPath))
        {
            player.EnterRoom(roomPath);
            foreach (var name in ButtonWalk.FindButtons().Keys.Where(name => pressedButtons.Add(NameInRoom(roomPath, name))))
            {
                if (!ButtonWalk.FindButtons().ContainsKey(name)) player.EnterRoom(roomPath);
                if (!ButtonWalk.FindButtons().TryGetValue(name, out var button)) continue;
                lines.Add($"{NameInRoom(roomPath, name)}: {player.PressButton(button)}");
                // The lobby's own buttons lead to the rooms.
                if (roomPath == "" || player.Game.Profile.isGaming) continue;
                player.SkipHints();
                var nextPath = $"{roomPath} {name.Replace(' ', ':')}";
                if (ButtonWalk.FindButtons().Keys.Count(other => knownButtons.Add(NameInRoom(nextPath, other))) > 0) roomPaths.Enqueue(nextPath);
            }
        }
        return lines;
    }

    /// <summary>These dialogs ask different questions, depending on the button that opened them.</summary>
    private static string NameInRoom(string roomPath, string name)
        => name.StartsWith("PushPanel/") || name.StartsWith("SelectCardPanel/") ? $"{roomPath.Split(' ')[^1]} > {name}" : name;
}
