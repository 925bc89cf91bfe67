namespace Game;

public static class PVPSelectPanel { public static void Show() => Unbuilt.Return("竞技场", SelectGameModePanel.Show); }
public static class PVPResultPanel { public static void Show(bool isSuccess) => Unbuilt.Leave("竞技场"); }
