namespace Game.Framework;

/// <summary>Decides whether a gift is offered on a page, from the server's parameter "ShowGiftsbox": "gift_page_percent_times,...".</summary>
public sealed class UShowGiftsBoxManager
{
    private const string ParameterName = "ShowGiftsbox";

    private static UShowGiftsBoxManager? _instance;

    private readonly OrderedDictionary<(int Gift, int Page), UShowGiftItem> configs = [];
    private readonly Dictionary<UShowGiftItem, int> alreadyShowTimes = [];

    static UShowGiftsBoxManager() => World.AfterReset += () => _instance = null;

    public static UShowGiftsBoxManager Instance => _instance ??= new UShowGiftsBoxManager();

    /// <summary>The gift that can still be offered on the page; -1 for none.</summary>
    public int HasGiftToShow(int pageId) => Find(pageId) is { } item && CanStillShow(item) ? item.giftType : -1;

    /// <summary>
    /// Rolls for the page's gift. Calls back with -1 for a page without one; doesn't call back if the roll fails or the limit is reached.
    /// </summary>
    public void TryShow(int pageId, Action<int>? callback)
    {
        if (Find(pageId) is not { } item)
        {
            callback?.Invoke(-1);
            return;
        }
        if (!CanStillShow(item)) return;
        if (Dice.Int(0, 100) >= item.showRate) return;
        alreadyShowTimes[item] = alreadyShowTimes.GetValueOrDefault(item) + 1;
        callback?.Invoke(item.giftType);
    }

    /// <summary>Once loaded, the entries stay for the whole run.</summary>
    public void TryReadServerConfig()
    {
        if (configs.Count > 0) return;
        foreach (var entry in USDKUtils.UServerData.GetServerParamS(ParameterName, "").Split(','))
        {
            if (entry.Split('_') is not [var gift, var page, var rate, var times, ..]) continue;
            var item = new UShowGiftItem(Texts.ToInt(gift), Texts.ToInt(page), Texts.ToInt(rate), Texts.ToInt(times));
            configs[(item.giftType, item.pageId)] = item;
        }
    }

    /// <summary>Only the first gift of a page is used.</summary>
    private UShowGiftItem? Find(int pageId)
    {
        TryReadServerConfig();
        return configs.Values.FirstOrDefault(item => item.pageId == pageId);
    }

    private bool CanStillShow(UShowGiftItem item) => alreadyShowTimes.GetValueOrDefault(item) < item.showTimes;
}
