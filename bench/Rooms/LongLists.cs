using System.Diagnostics;

namespace Bench;

/// <summary>The lists of a player with many items: opens each for the first time, then changes something in it.</summary>
internal static class LongLists
{
    private static DevicesPanelNew Workshop => DevicesPanelNew.Instance!;
    private static PackagePanel Bag => PackagePanel.Instance!;

    private static readonly (string Name, Action Open, Action Change)[] All =
    [
        ("the deck",
            static () => CardGroupPanel.Show(null),
            static () => CardGroupPanel.Instance!.cardGroupInfo.OnClickToOneKeyEquip()),
        ("the cards for a slot",
            static () => SelectCardPanel.Show(default, 0, CardAndSlotAttr.全, false),
            static () => SelectCardPanel.Instance!.RefreshPanel()),
        ("the cards to fuse", OpenFusion, static () => CardPolymerizationPanel.Instance!.cardStoreItems[0].OnClickCard()),
        ("the cards for an expedition",
            static () => ExpeditionDetailPanel.Show(0),
            static () => ExpeditionDetailPanel.Instance!.cardItemLst[0].OnClickEquip()),
        ("the codex",
            static () => ManualPanel.Show(null),
            static () => ManualPanel.Instance!.simplePanel.OnClickToDetailManualPanel()),
        ("the runes", static () => DevicesPanelNew.RuneShow(null), static () => Workshop.runepanel.RefreshPanel()),
        ("the devices", OpenDevices, static () => Workshop.RefreshAfterChange()),
        ("the pieces in the bag", static () => OpenBag(static () => Bag.OnClickToShowSp()), static () => Bag.RefreshPanel()),
        ("the materials in the bag", static () => OpenBag(static () => Bag.OnClickToShowCl()), static () => Bag.RefreshPanel()),
        ("the devices in the bag", static () => OpenBag(static () => Bag.OnClickToShowZB()), static () => Bag.RefreshPanel()),
        ("the letters", EmailPanel.Show, static () => EmailPanel.Instance!.OnDeleteEmail(EmailPanel.Instance.listItem[0].curInfo)),
        ("the shop", static () => ShopPanel.Show(ShopPanel.RotatingStore), static () => ShopPanel.Instance!.RefreshPanel()),
        ("the achievements", static () => FuLiPanel.Show(FuLiType.成就), static () => FuLiPanel.Instance!.chengJiu.Show()),
        ("the missions", MissionPanel.Show, static () => MissionPanel.Instance!.InitItem()),
        ("the rankings", WorldRankPanel.Show, static () => WorldRankPanel.Instance!.Init()),
    ];

    /// <summary>The milliseconds until the next picture.</summary>
    public static IEnumerable<(string List, double Opening, double Change)> MeasureAll(RunningGame game)
    {
        // The player comes from the lobby.
        SelectRolePanel.Show();
        game.RunThreeSeconds();
        foreach (var (name, open, change) in All)
        {
            UPanelManager.Instance!.HideFullScreens();
            game.Step(10);
            var opening = Measure(game, open);
            game.Step(30);
            yield return (name, opening, Measure(game, change));
        }
    }

    private static double Measure(RunningGame game, Action action)
    {
        // Collect garbage first, or a collection would always fall into the same measurement.
        GC.Collect();
        var start = Stopwatch.GetTimestamp();
        action();
        game.Step();
        UISystem.PrepareFrame();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static void OpenFusion()
    {
        CardPolymerizationPanel.Show(null);
        CardPolymerizationPanel.Instance!.ShowCardStoreLeft(0);
    }

    private static void OpenDevices()
    {
        DevicesPanelNew.Show(null);
        Workshop.OnClickToDevicesPanel();
    }

    private static void OpenBag(Action openPage)
    {
        PackagePanel.Show();
        openPage();
    }
}
