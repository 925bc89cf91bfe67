namespace Game;

public static class MissionOrderPanel { public static void Show() => Unbuilt.Tell("订单补发"); }
public static class ShopPanel { public static void Show(int whichPanel) => Unbuilt.Tell("商店"); }

public static class GiftPanel
{
    public static void Show(int giftId, Action? callBack) => Unbuilt.Tell("礼包");
    public static void Show(int giftId, int page, Action? callBack) => Unbuilt.Tell("礼包");
}

// The welfare hub takes these in by their templates in content/Widgets.
public sealed class VipPanel : Component
{
    public SceneObject obj_selectShow;

    public void Show() => obj_selectShow.Show();
    public void CheckRedPoint() { }
}

public sealed class DayGiftPanel : Component
{
    public SceneObject SelectShow;

    public void Show() => SelectShow.Show();
    public void CheckRedPoion() { }
}

public sealed class LevelGiftPanel : Component
{
    public SceneObject selectshow;

    public void Show() => selectshow.Show();
}

public sealed class GrowUpPanel : Component
{
    public SceneObject obj_SelectShow;

    public void Show() => obj_SelectShow.Show();
}
