using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>Purchases started from the publisher's pages, and the conditions for them.</summary>
public sealed partial class UTervolk
{
    private const int Anyone = 0;
    private const int WithoutItem = 1;
    private const int BelowLevel = 2;
    private const int FirstPurchase = 3;

    public void discount(string data) => DealDiscount(data, callback: null);

    public void CallDiscount(string data, Action<bool>? callback) => DealDiscount(data, callback);

    /// <summary>Parses "conditions|token|method", and tells the named method of the publisher's class whether an item may be sold.</summary>
    public void IsCanDoCharge(string data)
    {
        if (data.Split('|') is not [var conditions, var token, var method, ..]) return;
        mJavaClass?.Call(method, token, CheckChargeValidate(conditions));
    }

    /// <summary>
    /// Checks conditions of the form "type_id_value,...", of which one must hold; the first-purchase condition decides immediately.
    /// </summary>
    public static bool CheckChargeValidate(string validateStr)
    {
        if (validateStr == "") return true;
        foreach (var condition in validateStr.Split(','))
        {
            if (condition.Split('_') is not [var type, var idText, var levelLimit, ..]) continue;
            var id = Texts.ToInt(idText);
            switch (Texts.ToInt(type))
            {
                case Anyone:
                case WithoutItem when UInnerDataManager.GetItemCount(id) <= 0:
                case BelowLevel when UInnerDataManager.GetItemLevel(id) < Texts.ToInt(levelLimit):
                    return true;
                case FirstPurchase:
                    return UPayment.GetPaySuccessTimes(id) < 1;
            }
        }
        return false;
    }

    /// <summary>The money paid between two dates, according to the service.</summary>
    public void GetTotelPriceFromServer(DateTime start, DateTime end, Action<string?> callback)
    {
        if (InEditor) callback("10");
        else callback(ReadPaidTotal(mJavaClass?.Call<string>("getTotelPrice", FormatDay(start), FormatDay(end))));
    }

    private static string FormatDay(DateTime date) => date.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    /// <summary>Empty if the reply has no total, null if the total isn't a text.</summary>
    private static string? ReadPaidTotal(string? reply)
    {
        if (Json.Read(reply).Property("data") is not JsonObject data || !data.ContainsKey("sum_pay")) return "";
        return data["sum_pay"] is JsonValue sum && sum.TryGetValue(out string? text) ? text : null;
    }

    /// <summary>Starts a charge with its own reward, given as entries "type_item_value" separated by commas.</summary>
    private void DealDiscount(string data, Action<bool>? callback)
    {
        if (Json.Read(data) is not JsonObject request || !int.TryParse(request.Text("chargeId"), out var chargeId)) return;
        var reward = request.Text("data");
        var logData = ULogData.Get((int)UPayReason.购买物品, forItemId: -1, count: -1, pageName: -1);
        UPayment.Instance?.StartBuyCharge(chargeId, OnPayResult, payItem: null, logData);

        void OnPayResult(UPayResult result, int costOrChargeId, int payType)
        {
            var isPaid = result.code == UPayResultCode.计费成功;
            if (isPaid && reward != "")
            {
                ParseReward(reward.Split(','));
                OnGotServerRewardData?.Invoke(reward);
            }
            callback?.Invoke(isPaid);
        }
    }
}
