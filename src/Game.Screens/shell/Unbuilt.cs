namespace Game;

/// <summary>Rooms whose doors are there already: each tells the player that it still opens. A room that is built takes its line out.</summary>
public static class Unbuilt
{
    public static void Tell(string room) => UPanelManager.Instance?.ShowTips(Language.Of("{0}即将开放", Language.Of(room)));
}

public static class EmailPanel { public static void Show() => Unbuilt.Tell("邮件"); }
public static class ExchangePanel { public static void Show() => Unbuilt.Tell("兑换码"); }
public static class FuLiPanel { public static void Show(int tab) => Unbuilt.Tell("七日登录"); }
public static class InvationPanel { public static void Show() => Unbuilt.Tell("邀请好友"); }
public static class OPPOSpecialPanel { public static void Show() => Unbuilt.Tell("专属福利"); }
public static class MissionOrderPanel { public static void Show() => Unbuilt.Tell("订单补发"); }
public static class ShopPanel { public static void Show(int whichPanel) => Unbuilt.Tell("商店"); }
public static class ItemDetailPanel { public static void Show(int itemId, int itemStar, bool IsGift) => Unbuilt.Tell("物品详情"); }

public static class PushCurrencyConfirmPanel
{
    public static void Show(int itemId, int count, int chargeId, float money, string message, Action<bool> callBack)
    {
        Unbuilt.Tell("货币购买");
        callBack(false);
    }
}

public static class SelectRolePanel
{
    /// <summary>The player stays where he came from.</summary>
    public static void Show()
    {
        MainPanel.Show();
        Unbuilt.Tell("英雄大厅");
    }
}

/// <summary>Nothing guides yet, so there is nothing to hide.</summary>
public static class GuidePanel { public static void HideGuidePanel() { } }
