namespace Game;

public static class MissionPanel { public static void Show() => Unbuilt.Tell("任务"); }
public static class FuLiPanel { public static void Show(FuLiType type) => Unbuilt.Tell("七日登录"); }
public static class ElitePanel { public static void Show() => Unbuilt.Tell("精英任务"); }
