namespace Game;

public static class DevicesPanelNew
{
    public static void Show(Action? callBack) => Unbuilt.Return("装备", callBack);
    public static void RuneShow(Action? callBack) => Unbuilt.Return("符文", callBack);
}

public static class PackagePanel { public static void Show() => Unbuilt.Tell("背包"); }
