namespace Game;

/// <summary>Rooms whose doors are there already: each says that it opens soon. Whoever builds one takes its line out.</summary>
public static class Unbuilt
{
    public static void Tell(string room) => UPanelManager.Instance?.ShowTips(Language.Of("{0}即将开放", Language.Of(room)));

    /// <summary>For rooms before which the screen below hides: the player is led back, or else to the lobby.</summary>
    public static void Return(string room, Action? back)
    {
        (back ?? SelectRolePanel.Show)();
        Tell(room);
    }

    /// <summary>For the results of a battle: without one the player is led out of it.</summary>
    public static void Leave(string room) => BattleExit.Leave(null, () => Return(room, null));

    /// <summary>Whether a screen exists, by the name of its class.</summary>
    public static bool Has(string screen) => Content.Has("UIPrefabs/" + screen);
}

public static class EmailPanel { public static void Show() => Unbuilt.Tell("邮件"); }
public static class MissionPanel { public static void Show() => Unbuilt.Tell("任务"); }
public static class ExchangePanel { public static void Show() => Unbuilt.Tell("兑换码"); }
public static class FuLiPanel { public static void Show(FuLiType type) => Unbuilt.Tell("七日登录"); }
public static class InvationPanel { public static void Show() => Unbuilt.Tell("邀请好友"); }
public static class OPPOSpecialPanel { public static void Show() => Unbuilt.Tell("专属福利"); }
public static class ElitePanel { public static void Show() => Unbuilt.Tell("精英任务"); }
public static class MissionOrderPanel { public static void Show() => Unbuilt.Tell("订单补发"); }
public static class WorldRankPanel { public static void Show() => Unbuilt.Tell("排行"); }
public static class AnniversaryPanel { public static void Show() => Unbuilt.Tell("活动"); }
public static class NewYearActivityPanel { public static void Show(int panelIndex) => Unbuilt.Tell("活动"); }
public static class ShopPanel { public static void Show(int whichPanel) => Unbuilt.Tell("商店"); }

public static class GiftPanel
{
    public static void Show(int giftId, Action? callBack) => Unbuilt.Tell("礼包");
    public static void Show(int giftId, int page, Action? callBack) => Unbuilt.Tell("礼包");
}

// These take the place of the screen that opens them.
public static class BoLanZhuoGiftPanel { public static void Show(bool isFromBattle) => Unbuilt.Return("活动", null); }
public static class PickCardPanel { public static void Show() => Unbuilt.Return("召唤", null); }
public static class PickBoxPanel { public static void Show(Action? callBack) => Unbuilt.Return("召唤", callBack); }
public static class CardGroupPanel { public static void Show(Action? callBack) => Unbuilt.Return("卡组", callBack); }
public static class DevicesPanelNew
{
    public static void Show(Action? callBack) => Unbuilt.Return("装备", callBack);
    public static void RuneShow(Action? callBack) => Unbuilt.Return("符文", callBack);
}

public static class ManualPanel { public static void Show(Action? callBack) => Unbuilt.Return("图鉴", callBack); }
public static class CardPolymerizationPanel { public static void Show(Action? callBack) => Unbuilt.Return("融合", callBack); }
public static class LaboratoryPanel { public static void Show(Action? callBack) => Unbuilt.Return("实验室", callBack); }
public static class PackagePanel { public static void Show() => Unbuilt.Tell("背包"); }
public static class CardTopPanel { public static void Show() { } }

// The game modes lead back to their hub.
public static class PVPSelectPanel { public static void Show() => Unbuilt.Return("竞技场", SelectGameModePanel.Show); }
public static class PVPJueDouPanel { public static void Show() => Unbuilt.Return("角斗场", SelectGameModePanel.Show); }
public static class ExpeditionPanel { public static void Show(Action? callBack) => Unbuilt.Return("远征", callBack ?? SelectGameModePanel.Show); }
public static class EquipLevelShowPanel { public static void Show() => Unbuilt.Return("组队", SelectGameModePanel.Show); }
public static class ElementChallengePanel { public static void Show() => Unbuilt.Return("元素试炼", SelectGameModePanel.Show); }
public static class FinalChallengeSelectPanel { public static void Show() => Unbuilt.Return("终极试炼", SelectGameModePanel.Show); }

// What a battle leads to.
public static class EquipResultPanel { public static void Show(bool isSuccess) => Unbuilt.Leave("组队"); }
public static class ElementResultPanel { public static void Show(bool isSuccess) => Unbuilt.Leave("元素试炼"); }
public static class FinalChallengeResultPanel { public static void Show(bool isSuccess) => Unbuilt.Leave("终极试炼"); }
public static class FinalChallengeSelectRolePanel { public static void Show() => Unbuilt.Leave("终极试炼"); }
public static class PVPResultPanel { public static void Show(bool isSuccess) => Unbuilt.Leave("竞技场"); }
public static class LeitaiResultPanel { public static void Show(bool isSuccess) => Unbuilt.Leave("竞技场"); }
public static class PVPJueDouResultPanel { public static void Show(bool isSuccess) => Unbuilt.Leave("竞技场"); }
