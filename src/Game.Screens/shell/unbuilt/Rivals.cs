namespace Game;

public static class WorldRankPanel { public static void Show() => Unbuilt.Tell("排行"); }
public static class PVPSelectPanel { public static void Show() => Unbuilt.Return("竞技场", SelectGameModePanel.Show); }
public static class PVPJueDouPanel { public static void Show() => Unbuilt.Return("角斗场", SelectGameModePanel.Show); }
public static class PVPResultPanel { public static void Show(bool isSuccess) => Unbuilt.Leave("竞技场"); }
public static class LeitaiResultPanel { public static void Show(bool isSuccess) => Unbuilt.Leave("竞技场"); }
public static class PVPJueDouResultPanel { public static void Show(bool isSuccess) => Unbuilt.Leave("竞技场"); }
