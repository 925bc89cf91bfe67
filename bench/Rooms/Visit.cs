using System.Diagnostics;
using Fights;

namespace Bench;

/// <summary>The running game without a window: opens its rooms one after the other, with battles in between.</summary>
internal sealed class Visit(string dataFolder) : IDisposable
{
    private const int StepsPerFight = 30 * 10;
    private const int StepsUntilIdle = 30 * 6;

    /// <summary>The rooms, opened as the menus do.</summary>
    private static readonly (string Name, Action Open)[] Rooms =
    [
        (nameof(SelectRolePanel), SelectRolePanel.Show),
        (nameof(LumaronUpgradePanel), static () => LumaronUpgradePanel.Show(null, false)),
        (nameof(RoleChangePanel), static () => RoleChangePanel.Show()),
        (nameof(CardGroupPanel), static () => CardGroupPanel.Show(null)),
        (nameof(CardPolymerizationPanel), static () => CardPolymerizationPanel.Show(null)),
        (nameof(DevicesPanelNew), static () => DevicesPanelNew.Show(null)),
        (nameof(HolySelectPanel), static () => HolySelectPanel.Show(null)),
        (nameof(ExpeditionPanel), static () => ExpeditionPanel.Show(null)),
        (nameof(LaboratoryPanel), static () => LaboratoryPanel.Show(null)),
        (nameof(PackagePanel), PackagePanel.Show),
        (nameof(ManualPanel), static () => ManualPanel.Show(null)),
        (nameof(PickBoxPanel), static () => PickBoxPanel.Show(null)),
        (nameof(PickCardPanel), PickCardPanel.Show),
        (nameof(ShopPanel), static () => ShopPanel.Show(2)),
        (nameof(FuLiPanel), static () => FuLiPanel.Show(FuLiType.每日任务)),
        (nameof(MissionPanel), MissionPanel.Show),
        (nameof(EmailPanel), EmailPanel.Show),
        (nameof(WorldRankPanel), WorldRankPanel.Show),
        (nameof(StrongerPanel), static () => StrongerPanel.Show(false)),
        (nameof(SelectGameModePanel), SelectGameModePanel.Show),
        (nameof(SelectLevelPanel), SelectLevelPanel.Show),
        (nameof(SelectLKLevelPanel), SelectLKLevelPanel.Show),
        (nameof(ChallengesPanel), ChallengesPanel.Show),
        (nameof(EndlessPanel), EndlessPanel.Show),
        (nameof(ElementChallengePanel), ElementChallengePanel.Show),
        (nameof(EquipLevelShowPanel), EquipLevelShowPanel.Show),
        (nameof(FinalChallengeSelectPanel), FinalChallengeSelectPanel.Show),
        (nameof(PVPSelectPanel), PVPSelectPanel.Show),
        (nameof(PVPPreparePanel), static () => PVPPreparePanel.Show(false)),
        (nameof(LeitaiPanel), LeitaiPanel.Show),
        (nameof(PVPJueDouPanel), PVPJueDouPanel.Show),
    ];

    private readonly RunningGame game = new(dataFolder);

    public void Dispose() => game.Dispose();

    /// <summary>The milliseconds until the first picture of each room, and the garbage per step once the room is idle.</summary>
    public List<(string Room, double Milliseconds, long Bytes)> OpenAll(bool untilIdle = false)
    {
        var times = new List<(string, double, long)>(Rooms.Length);
        foreach (var (name, open) in Rooms)
        {
            UPanelManager.Instance!.HideFullScreens();
            game.Step(10);
            var start = Stopwatch.GetTimestamp();
            open();
            game.Step();
            UISystem.PrepareFrame();
            var milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            if (name == nameof(SelectRolePanel)) game.RunThreeSeconds();
            game.Step(untilIdle ? StepsUntilIdle : 30);
            var bytesBefore = GC.GetAllocatedBytesForCurrentThread();
            game.Step(30);
            times.Add((name, milliseconds, (GC.GetAllocatedBytesForCurrentThread() - bytesBefore) / 30));
        }
        return times;
    }

    /// <summary>Plays a few seconds of a level, then returns to the lobby.</summary>
    public void Fight(string level)
    {
        var screens = UPanelManager.Instance!;
        LevelShortcuts.SelectLevel(DataManager.Instance, level);
        if (DataManager.Instance.gameMode == GameMode.剧情) DataManager.Instance.curLevelDataItem = StoryLine.Current.Drops;
        foreach (var screen in screens.GetAllShownsPanel()) screen.Hide();
        game.BeginBattle();
        var player = new AveragePlayer();
        for (var i = 0; i < StepsPerFight && GameControl.Instance is { CurGameState: GameState.Runing }; i++)
        {
            player.PlayStep();
            game.Step();
        }
        foreach (var screen in screens.GetAllShownsPanel()) screen.Hide();
        BattleExit.Leave(null, SelectRolePanel.Show);
        game.WaitFor(nameof(SelectRolePanel));
    }
}
