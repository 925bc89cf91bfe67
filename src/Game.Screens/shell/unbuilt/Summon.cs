namespace Game;

public static class PickCardPanel { public static void Show() => Unbuilt.Return("召唤", null); }
public static class PickBoxPanel { public static void Show(Action? callBack) => Unbuilt.Return("召唤", callBack); }
