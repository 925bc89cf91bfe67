using System.Text;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>Items that the publisher's server grants or takes away.</summary>
public sealed partial class UTervolk
{
    private const int AddItems = 1;
    private const int UpgradeItem = 2;
    private const int OpenLevels = 3;

    /// <summary>Raised with the whole reply after its items were granted.</summary>
    public static event Action<string>? OnGotServerRewardData;

    public void addUserItem(string data) => giveUserReward(data);
    public void AddItem(string data) => giveUserReward(data);

    public void giveUserReward(string data)
    {
        USDKUtils.LogOnTestChannel("giveUserReward:" + data);
        if (data == "")
        {
            ShowAlertTip(mLanguageInf.getInvalidTip());
            return;
        }
        if (Json.Read(data) is not JsonObject reply)
        {
            DravoLog.Error("Json解析为空? " + data);
            return;
        }
        if (reply.Text("status") == "0")
        {
            ShowAlertTip(mLanguageInf.getInvalidTip());
            return;
        }
        if (reply.Property("data") is not JsonArray entries) return;
        ParseReward(entries.Select(entry => entry.Text()));
        OnGotServerRewardData?.Invoke(data);
    }

    /// <summary>Applies entries of the form "type_item_value" and reports all of them in one notice.</summary>
    public void ParseReward(IEnumerable<string> datas)
    {
        var tips = new StringBuilder();
        foreach (var data in datas)
        {
            if (data.Split('_') is [var type, var item, var value, ..]) GrantReward(Texts.ToInt(type), Texts.ToInt(item), Texts.ToInt(value), tips);
        }
        Tip.Show(tips.ToString(), UPanelManager.SuccessSound);
    }

    /// <summary>Takes away items given as "item_count", if the player has that many.</summary>
    public void reduceUserItems(string value)
    {
        USDKUtils.LogOnTestChannel("reduceUserItems:" + value);
        if (value.Split('_') is not [var item, var amount, ..]) return;
        var itemId = Texts.ToInt(item);
        var count = Texts.ToInt(amount);
        // A negative count would add items.
        if (itemId <= 0 || count < 1) return;
        var isTaken = UInnerDataManager.ChangeItemCount(itemId, -count);
        if (!isTaken) return;
        var name = UInnerDataManager.GetItemName(itemId);
        if (name != "") ShowAlertTip(mLanguageInf.getCostItemTip(itemId, name, count));
    }

    private static void GrantReward(int type, int itemId, int value, StringBuilder tips)
    {
        switch (type)
        {
            case AddItems:
                AppendTip(mLanguageInf.getAddItemTip);
                UInnerDataManager.ChangeItemCount(itemId, value);
                break;
            case UpgradeItem:
                AppendTip(mLanguageInf.getUpgradeTip);
                UInnerDataManager.UpgradeItemLevel(itemId, value);
                break;
            case OpenLevels when UInnerDataManager.MaxLevel < value:
                UInnerDataManager.OpenLevel(value);
                tips.Append(mLanguageInf.getOpenLevelTip(value)).Append('\n');
                break;
        }

        void AppendTip(Func<int, string, int, string> formatTip)
        {
            var name = UInnerDataManager.GetItemName(itemId);
            if (name != "") tips.Append(formatTip(itemId, name, value)).Append('\n');
        }
    }
}
