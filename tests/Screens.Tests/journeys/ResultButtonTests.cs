namespace Game.Tests;

/// <summary>A player presses every button of the screens that a battle leads to.</summary>
public sealed class ResultButtonTests : IDisposable
{
    private const int StepsToResult = 150;

    /// <summary>The way from the lobby to each kind of battle, and how it can end.</summary>
    private static readonly (string Mode, string[] Endings)[] Battles =
    [
        ("story/UButton", ["paused", "fallen", "lost", "won"]), ("boss", ["lost", "won"]), ("gold", ["won"]), ("squad", ["lost", "won"]),
        ("endless", ["lost", "won"]), ("element", ["lost", "won"]), ("final", ["fallen", "lost", "won"]), ("pvp btn_ranked", ["lost", "won"]),
        ("pvp btn_arena", ["lost", "won"]), ("pvp btn_duel", ["lost", "won"]),
    ];

    private readonly string folder = Directory.CreateTempSubdirectory("results").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void Every_button_after_a_battle_shows_gives_and_takes_the_same_as_before()
    {
        SavedPlayer.CopyTo(folder, 45);
        using var player = new ButtonWalk(folder);
        UDataSupport.Instance.AddDiamond(50000);
        UDataSupport.Instance.AddItemCount((int)ItemIdEnum.能量, 500);
        List<string> lines = [];
        foreach (var (mode, endings) in Battles)
        {
            player.Enter("btn_start " + mode);
            new Journey(player.Game).GoOnUntil("GamePanel");
            var profile = player.Game.Profile;
            var battle = (profile.gameMode, profile.pvpType, profile.chapterType, profile.selectChapterI);
            HashSet<string> tried = [];
            foreach (var ending in endings)
            {
                Fight();
                foreach (var name in ButtonWalk.Buttons().Keys)
                {
                    if (!ButtonWalk.Buttons().ContainsKey(name)) Fight();
                    if (ButtonWalk.Buttons().TryGetValue(name, out var button)) lines.Add($"{mode} {ending} {name}: {player.Press(button)}");
                }

                void Fight()
                {
                    player.Enter("");
                    (profile.gameMode, profile.pvpType, profile.chapterType, profile.selectChapterI) = battle;
                    UPanelManager.Instance!.DestroyAllPanel();
                    var begin = player.Note(() =>
                    {
                        LoadingPanel.EnterBattle();
                        player.Game.RunUntil(() => player.Game.IsOpen("GamePanel") && !player.Game.IsOpen("LoadingPanel") && player.Game.Tips.Length == 0);
                    });
                    // These must not count in the next battle.
                    UGameEventDispatcher.dispatcherEvent(null, new KillEnemyEvent(EnemyType.Drevon));
                    var end = player.Note(() => End(player.Game, ending));
                    if (tried.Add(ending)) lines.AddRange([$"{mode}: {begin}", $"{mode} {ending}: {end}"]);
                }
            }
        }
        ButtonWalk.Compare("results", lines);
    }

    private static void End(ScreensWorld game, string ending)
    {
        if (ending == "paused") game.Tap(Key.Escape);
        else if (ending == "fallen") UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.PlayerDead));
        else if (game.Profile.gameMode == GameMode.PVP) UGameEventDispatcher.dispatcherEvent(null, new GameResultEvent(ending == "won"));
        else if (ending == "won") GamePanel.Instance!.TestGameWin();
        else
        {
            GamePanel.Instance!.HidePanelSelf();
            ModeRules.Current.Result(false);
        }
        game.Run(StepsToResult);
    }
}
