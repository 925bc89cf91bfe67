using System.Globalization;

namespace Game.Framework;

/// <summary>All products of an app store in one country.</summary>
public sealed class QNChargeConfigGroup(string desc = "", string code = "")
{
    /// <summary>App stores in these countries accept only multiples of this.</summary>
    private const int PriceStep = 100;

    public string desc = desc;
    public string code = code;
    public List<QN_ChargeItem> items = [];

    public QNChargeConfigGroup() : this("", "") { }

    public QN_ChargeItem? findByChargeIndex(int index) => items.Find(item => item.chargeIndex == index);
    public List<string> GetNames(bool isMonth) => [.. items.Where(item => item.isMonth == isMonth).Select(item => item.chargeName)];
    public List<int> getAllChargeIds() => [.. items.Select(item => item.chargeIndex)];

    /// <summary>Logs the errors of each entry. Returns all ids; null if there are no products.</summary>
    public List<int>? checkIsEmpty()
    {
        if (items.Count == 0)
        {
            Log.Error(desc + " 还没有配置计费点信息");
            return null;
        }
        List<int> ids = [];
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            if (item.chargeIndex < 1) LogError(i, "个计费配置的计费点ID不正确");
            else if (ids.Contains(item.chargeIndex)) LogError(i, "个计费配置的计费点ID和之前的存在重复");
            ids.Add(item.chargeIndex);
            if (item.chargeAmount <= 0) LogError(i, "个计费配置的计费价格不正确");
            else if (item.chargeAmount % PriceStep != 0) LogError(i, "个计费配置的计费价格不正确, 必须是100的正数倍");
            if (item.chargeName == "") LogError(i, "个计费配置的计费点名称为空字符串, 该字符串支付界面会进行展示");
            if (item.chargeDesc == "") LogError(i, "个计费配置的计费点描述不正确, 该字符串支付界面会进行展示");
        }
        return ids;
    }

    /// <summary>Checks the table, and logs the ids that are missing or superfluous compared with another one.</summary>
    public List<int>? checkChargeIndex(List<int>? requiredIds, string missingFormat = "缺少计费点ID> {0} 的配置")
    {
        if (checkIsEmpty() is not { } ids) return null;
        if (requiredIds == null) return ids;
        var extraIds = ids.ToList();
        foreach (var id in requiredIds)
        {
            if (!extraIds.Remove(id)) Log.Error(desc + " " + string.Format(CultureInfo.InvariantCulture, missingFormat, id));
        }
        foreach (var id in extraIds) Log.Error($"{desc} 多出计费点ID> {id} 的配置");
        return ids;
    }

    private void LogError(int index, string message) => Log.Error($"{desc} 第 {index + 1} {message}");
}
