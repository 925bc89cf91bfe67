namespace Game;

public static class EmailPanel { public static void Show() => Unbuilt.Tell("邮件"); }
public static class ExchangePanel { public static void Show() => Unbuilt.Tell("兑换码"); }
public static class InvationPanel { public static void Show() => Unbuilt.Tell("邀请好友"); }
public static class OPPOSpecialPanel { public static void Show() => Unbuilt.Tell("专属福利"); }
public static class AnniversaryPanel { public static void Show() => Unbuilt.Tell("活动"); }
public static class NewYearActivityPanel { public static void Show(int panelIndex) => Unbuilt.Tell("活动"); }
public static class BoLanZhuoGiftPanel { public static void Show(bool isFromBattle) => Unbuilt.Return("活动", null); }
