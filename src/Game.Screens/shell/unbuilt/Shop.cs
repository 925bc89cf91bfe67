namespace Game;

public static class ActivityPanel { public static void Show() => Unbuilt.Tell("活动"); }
