namespace Game.Tests;

/// <summary>A player presses every button of the screens that a battle leads to.</summary>
public sealed class ResultButtonTests : IDisposable
{
    private const int StepsUntilResult = 150;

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
            player.EnterRoom("btn_start " + mode);
            new MenuPlayer(player.Game).PlayUntilOpen("GamePanel");
            var profile = player.Game.Profile;
            var battleSettings = (profile.gameMode, profile.pvpType, profile.chapterType, profile.selectChapterI);
            HashSet<string> recordedEndings = [];
            foreach (var ending in endings)
            {
                StartBattle();
                foreach (var name in ButtonWalk.FindButtons().Keys)
                {
                    if (!ButtonWalk.FindButtons().ContainsKey(name)) StartBattle();
                    if (ButtonWalk.FindButtons().TryGetValue(name, out var button))
                    {
                        lines.Add($"{mode} {ending} {name}: {player.PressButton(button)}");
                    }
                }

                void StartBattle()
                {
                    player.EnterRoom("");
                    (profile.gameMode, profile.pvpType, profile.chapterType, profile.selectChapterI) = battleSettings;
                    UPanelManager.Instance!.DestroyAllPanel();
                    var startEffects = player.DescribeEffects(() =>
                    {
                        LoadingPanel.EnterBattle();
                        player.Game.RunUntil(() => player.Game.IsOpen("GamePanel") && !player.Game.IsOpen("LoadingPanel")
                            && player.Game.Tips.Length == 0);
                    });
                    // These must not count in the next battle.
                    UGameEventDispatcher.dispatcherEvent(null, new KillEnemyEvent(EnemyType.Drevon));
                    var endEffects = player.DescribeEffects(() => EndBattle(player.Game, ending));
                    if (recordedEndings.Add(ending)) lines.AddRange([$"{mode}: {startEffects}", $"{mode} {ending}: {endEffects}"]);
                }
            }
        }
        ButtonWalk.CompareWithList("results", lines);
    }

    private static void EndBattle(ScreensWorld game, string ending)
    {
        if (ending == "paused")
        {
            game.Tap(Key.Escape);
        }
        else if (ending == "fallen")
        {
            UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.PlayerDead));
        }
        else if (game.Profile.gameMode == GameMode.PVP)
        {
            UGameEventDispatcher.dispatcherEvent(null, new GameResultEvent(ending == "won"));
        }
        else if (ending == "won")
        {
            GamePanel.Instance!.TestGameWin();
        }
        else
        {
            GamePanel.Instance!.HidePanelSelf();
            ModeRules.Current.ShowResult(false);
        }
        game.Run(StepsUntilResult);
    }
}
