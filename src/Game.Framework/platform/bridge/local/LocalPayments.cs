using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>
/// Payments on a desktop: every charge fails immediately. For testing, "testPurchases" in the file enables simulated purchases, which are free and
/// labelled as tests.
/// </summary>
internal sealed class LocalPayments : JavaClass
{
    private const string HelpText = "打赢关卡，赢取金币、材料和英雄碎片。\n在英雄界面升级、升阶，换上更好的装备。\n过不去的关卡，先变强，再回来。\n每天看看任务和邮件：常有礼物。\n\n"
        + "A D 走　K 跳　J 攻击　U I O 技能\nL 光线　Q 换人　E 胶囊　Esc 暂停　F11 全屏";

    private static bool HasTestPurchases
        => ServiceFile.Read("payment", static () => new JsonObject { ["testPurchases"] = false }).Text("testPurchases") == "true";

    protected override object? Invoke(string method, object?[] arguments)
    {
        switch (method)
        {
            case "doCharge": Charge((int)arguments[0]!); return null;
            case "exitGame": World.Quit(); return null;
            case "isMusicon": return true;
            case "canCharge": return HasTestPurchases;
            case "haveMoreGame" or "isCT" or "isCMuser" or "getMonthlyStatus": return false;
            case "getPayType" or "getPcardType": return "";
            case "getBwcCode": return "0";
            case "getaboutstr": return Language.Of("卢玛隆 · 版本 {0}", Device.Current.GameVersion);
            case "gethelpstr": return Language.Of(HelpText);
            case "onCreate" or "initOperator" or "setMobileNet" or "startMoreGame" or "setMapid": return null;
            default: return ReportUnknownMethod(method);
        }
    }

    private static void Charge(int chargeId)
    {
        if (HasTestPurchases)
        {
            var name = Language.Of(UPaymentConfigManager.GetCharge(chargeId)?.desc ?? Texts.Of(chargeId));
            UTestPayConfirm.Show(Language.Of("测试购买，不会扣款：{0}", name), ReportResult);
            return;
        }
        Tip.Show(Language.Of("电脑版不用充值，去战斗中赢取吧"));
        ReportResult(isPaid: false);
    }

    private static void ReportResult(bool isPaid) => SendReply(
        "JavaInterface", "handleResult", Texts.Of(isPaid ? UPaymentResultCode.PAYMENT_SUCCESS : UPaymentResultCode.PAYMENT_FAILED));
}
