namespace Game.Framework;

/// <summary>The content of each kind of log record.</summary>
public sealed partial class ULogManager
{
    private const int GameStartCode = -100;

    public void SendStartGameLog()
        => SendPlayLog(GameStartCode, revieveCount: -1, distance: -1, score: -1, gameTimeSeconds: 0, coinCollection: 0);

    public void SendGameOverLog(bool isWin, int revieveCount, float distance, float score, int gameTimeSeconds, int coinCollection)
        => SendPlayLog(isWin ? 1 : 0, revieveCount, distance, score, gameTimeSeconds, coinCollection);

    public void SendPlayLog(int code, int revieveCount, float distance, float score, int gameTimeSeconds, int coinCollection)
    {
        if (IsOffline) return;
        InitLog((int)ULogType.死亡日志);
        CallMethod("setDeathScore", (int)score);
        CallMethod("setDeathDistance", (int)distance);
        CallMethod("setDeathRoadName", CurrentLevel);
        CallMethod("setDeathRevieveCount", revieveCount);
        CallMethod("setDeathCoinCollection", coinCollection);
        CallMethod("setDeathGameTime", gameTimeSeconds);
        CallMethod("setDeathResult", code);
        SendLog((int)ULogType.死亡日志);
    }

    public void send307PlayLog(
        int result, int costItemId, int itemCostCount, int modeName, int diamondNumRemain, string roleIds, int playerLevel,
        int gameTimeSeconds)
    {
        InitLog((int)ULogType.死亡日志);
        CallMethod("setDeathItemCosts", Texts.Of(costItemId));
        CallMethod("setDeathRevieveCount", itemCostCount);
        CallMethod("setDeathRoadName", modeName);
        CallMethod("setDeathResult", result);
        CallMethod("setDeathDiamondNum", diamondNumRemain);
        CallMethod("setDeathItems", roleIds);
        CallMethod("setDeathGameTime", gameTimeSeconds);
        CallMethod("setDeathPath", playerLevel);
        SendLog((int)ULogType.死亡日志);
    }

    /// <summary>Logs the spending of a currency or item.</summary>
    public void sendConsumeLog(int costCoinOrDiamondCount, int costItemId, ULogData? data)
    {
        if (IsOffline) return;
        if (ULogData.IsNullOrEmpty(data))
        {
            DravoLog.Error($"调用消费 {costCoinOrDiamondCount}个{UInnerDataManager.GetItemName(costItemId)} 的日志数据不规范，请检查输出LOG");
        }
        data ??= ULogData.Get(type: -1, forItemId: -1, count: -1, pageName: -1);
        InitLog((int)ULogType.消费日志);
        CallMethod("setConsumeHeroId", GetData(data));
        CallMethod("setConsumeCardNum", costItemId);
        CallMethod("setConsumeItemId", data.forItemId);
        CallMethod("setConsumeDistance", CurrentLevel);
        CallMethod("setConsumeDiamondNum", costCoinOrDiamondCount);
        CallMethod("setConsumePath", data.pageName);
        CallMethod("setConsumeMaxLevel", HighestLevel);
        SendLog((int)ULogType.消费日志);
    }

    public void send307ConsumeLog(
        UPayReason costType, int costForItem, int costCount, int costItemId, int countAfterCost, int levelAfterCost, int pageId)
    {
        InitLog((int)ULogType.消费日志);
        CallMethod("setConsumeCardNum", costItemId);
        CallMethod("setConsumeItemId", costForItem);
        CallMethod("setConsumeHeroId", (costType == UPayReason.购买物品 ? "1_" : "0_") + Texts.Of(costForItem));
        CallMethod("setConsumeDiamondNum", costCount);
        CallMethod("setConsumeDistance", countAfterCost);
        CallMethod("setConsumeMaxLevel", levelAfterCost);
        CallMethod("setConsumePath", pageId);
        SendLog((int)ULogType.消费日志);
    }

    public void sendPaymentLog(int chargeId, ULogData? data)
    {
        if (IsOffline) return;
        if (ULogData.IsNullOrEmpty(data)) DravoLog.Error($"调用计费点{chargeId} 的日志数据不规范，请检查输出LOG");
        data ??= ULogData.Get(type: -1, forItemId: -1, count: -1, pageName: -1);
        try
        {
            InitLog((int)ULogType.计费日志);
            CallMethod("setChargeId", chargeId);
            CallMethod("setChargeHeroId", GetData(data));
            CallMethod("setChargeMoney", UPaymentConfigManager.GetCharge(chargeId)?.money ?? 0);
            CallMethod("setChargeLevel", CurrentLevel);
            CallMethod("setChargePath", data.pageName);
            CallMethod("setChargeMaxLevel", HighestLevel);
            SendLog((int)ULogType.计费日志);
        }
        catch (Exception error)
        {
            // A logging error must not fail a payment that went through.
            DravoLog.Error("sendPaymentLog Exception ====" + error.StackTrace);
        }
    }

    public void send307ProductLog(int type, string items, string param1, string param2)
    {
        InitLog((int)ULogType.产出日志);
        CallMethod("setOutPutType", type);
        CallMethod("setOutPutItems", items);
        CallMethod("setOutPutParam", param1);
        CallMethod("setOutPutParam2", param2);
        SendLog((int)ULogType.产出日志);
    }

    public void SendPageLog(bool isPage, string from, string to, string mark)
    {
        DravoLog.Log($"发送界面跳转日志 ： {from}__{to}__{mark}");
        InitLog((int)ULogType.页面跳转日志);
        CallMethod("setPageType", isPage ? 1 : 2);
        CallMethod("setPageFrom", from);
        CallMethod("setPageTo", to);
        CallMethod("setPageRemark", mark);
        SendLog((int)ULogType.页面跳转日志);
    }

    public void OnPayResult(bool result, int charId, float money, ULogData? data)
    {
        if (result) sendPaymentLog(charId, data);
    }

    public void OnItemCountChangeEvt(int itemId, int changeNum, ULogData? data)
    {
        if (UConstants.IsCurrency(itemId) && changeNum < 0) sendConsumeLog(-changeNum, itemId, data);
    }

    /// <summary>Reason and item as text: "1_30".</summary>
    public string GetData(ULogData? data) => data == null ? "-1_-1" : $"{Texts.Of(data.type)}_{Texts.Of(data.forItemId)}";
}
