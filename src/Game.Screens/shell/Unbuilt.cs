namespace Game;

/// <summary>Rooms whose doors are there already: each says that it opens soon. Whoever builds one takes its line out.</summary>
public static class Unbuilt
{
    /// <summary>Parts of the shared dialog, by type.</summary>
    private static readonly Dictionary<int, string> Dialogs = new()
    {
        [1] = "扫荡", [2] = "扫荡", [3] = "体力购买", [4] = "获取途径", [5] = "战力提示",
    };

    /// <summary>Whether the dialog has no such part yet; then the player was told.</summary>
    public static bool IsDialog(int type)
    {
        if (!Dialogs.TryGetValue(type, out var name)) return false;
        Tell(name);
        return true;
    }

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
