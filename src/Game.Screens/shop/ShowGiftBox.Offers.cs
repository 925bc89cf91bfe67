namespace Game.Screens;

/// <summary>
/// Offers that open by themselves. Each rule of the publisher is "kind_location_percent_times", several of them joined by commas.
/// </summary>
public sealed partial class ShowGiftBox
{
    private const int OfferPage = 100;
    private const int MosaPack = (int)GiftType.莫萨礼包;

    /// <summary>For each kind the item that the player must not have yet, and the pack that is offered.</summary>
    private static readonly Dictionary<GiftBoxEnum, (int OwnedItem, int Pack)> Packs = new()
    {
        [GiftBoxEnum.Gift_ShouChong] = UnlessOwned(GiftType.首充免费奖励礼包),
        [GiftBoxEnum.Gift_LuoKe] = UnlessOwned(GiftType.罗克黑暗之子礼包),
        [GiftBoxEnum.Gift_WeiSi] = UnlessOwned(GiftType.薇丝斐恩之光礼包),
        [GiftBoxEnum.Gift_KaiWo] = UnlessOwned(GiftType.凯沃王者礼包),
        [GiftBoxEnum.Gift_FeiEnYuanSu] = UnlessOwned(GiftType.斐恩元素礼包),
        [GiftBoxEnum.Gift_Chengzhang] = UnlessOwned(GiftType.成长礼包),
        [GiftBoxEnum.Gift_Tavelos] = ((int)RolesId.塔维洛斯, (int)GiftType.塔维洛斯正义执行礼包),
        [GiftBoxEnum.Gift_WalunGongDa] = ((int)RolesId.瓦伦贡达, (int)GiftType.超越无限礼包),
        [GiftBoxEnum.Gift_FeienAllRole] = UnlessOwned(GiftType.斐恩全角色大礼包),
        [GiftBoxEnum.Gift_LuoKeSummer] = UnlessOwned(GiftType.罗克夏日冰火礼包),
    };

    public bool hasShowGiftBox { get; private set; }
    /// <summary>The rules, once they are read. The last number of a rule is how often it may still be used before the game is closed.</summary>
    public int[][]? showGiftBoxData { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    /// <summary>Packs that cost money are offered only where it can be charged.</summary>
    public static bool CanOffer => USDKUtils.UPay.CanCharge;

    /// <summary>Whether an offer may open: no battle, story, reward, hint or other offer is on the screen.</summary>
    private static bool CanInterrupt => UPanelManager.Instance is { } screens && screens.TopFullScreen("") is not GamePanel
        && !Array.Exists([nameof(GiftPanel), nameof(GeneGiftPanel), nameof(GetNewPanel), nameof(GuidePanel), nameof(StoryPanel)], screens.IsOpen);

    /// <summary>Opens an offer if nothing else is going on. Each pack is offered once a day.</summary>
    public static bool Offer(int pack, Action? onClosed, int page = 0)
    {
        if (!CanOffer || !CanInterrupt || !IsNewToday(pack)) return false;
        Saved.SetDate(OfferKey(pack), Profile.GetCurSeverTime());
        GiftPanel.Show(pack, page, onClosed);
        return true;
    }

    /// <summary>Opens an offer if a rule for this location applies, and returns whether one did. The last matching rule wins.</summary>
    public bool beShowGiftBox(GiftBoxPathEnum location)
    {
        if (!CanOffer || !CanInterrupt) return false;
        if (showGiftBoxData == null) ReadRules();
        if (!hasShowGiftBox || USDKUtils.UChannelID.IsOperators) return false;
        int[]? matchingRule = null;
        foreach (var rule in showGiftBoxData!)
        {
            if (rule is not [var kind, var ruleLocation, var percent, > 0] || ruleLocation != (int)location) continue;
            if (percent >= Dice.Int(1, 100) && IsAvailable((GiftBoxEnum)kind)) matchingRule = rule;
        }
        if (matchingRule == null) return false;
        matchingRule[3]--;
        openGiftBox((GiftBoxEnum)matchingRule[0]);
        return true;
    }

    public void openGiftBox(GiftBoxEnum kind)
    {
        if (kind == GiftBoxEnum.Gift_Mosa) Offer(MosaPack, null, OfferPage);
        else if (Packs.TryGetValue(kind, out var pack) && IsMissing(pack.OwnedItem)) Offer(pack.Pack, null, OfferPage);
    }

    public void GetShowGiftBoxData(string data)
    {
        int[][] rules = [.. data.Split(',').Select(getData).OfType<int[]>()];
        hasShowGiftBox = rules.Length > 0;
        if (hasShowGiftBox) showGiftBoxData = rules;
    }

    /// <summary>Null when the text is no rule.</summary>
    public int[]? getData(string str_data) => Profile.Str2ArrayWithLine(str_data) is { Length: 4 } rule ? rule : null;

    private static (int OwnedItem, int Pack) UnlessOwned(GiftType pack) => ((int)pack, (int)pack);

    private void ReadRules()
    {
        var isTest = PushControl.Instance is { testGift: true };
        DravoLog.Log(isTest ? "本地测试" : "服务器控制");
        GetShowGiftBoxData(isTest ? PushControl.Instance!.giftKeys : USDKUtils.UServerData.GetServerParamS("ShowGiftsbox", ""));
    }

    private static bool IsAvailable(GiftBoxEnum kind)
    {
        if (kind == GiftBoxEnum.Gift_Mosa) return IsNewToday(MosaPack) && TryStartMosaDay();
        return Packs.TryGetValue(kind, out var pack) && IsMissing(pack.OwnedItem) && IsNewToday(pack.Pack);
    }

    private static bool IsNewToday(int pack) => Saved.Date(OfferKey(pack)).Date < Profile.GetCurSeverTime().Date;

    private static string OfferKey(int pack) => $"giftOffered_{pack}";

    private static bool IsMissing(int itemId) => UDataSupport.Instance.GetItemCount(itemId) < 1;

    /// <summary>
    /// Returns whether the event may be offered today, and counts it as offered then. That happens once a day, but only once in total if its
    /// reward has been taken.
    /// </summary>
    private static bool TryStartMosaDay()
    {
        const int mosaEvent = 4;
        var now = Profile.GetCurSeverTime();
        var lastOffer = Profile.MosaTime;
        var isClaimed = Profile.GetActivityData(mosaEvent) is { isGet: 1, isHave: 1 };
        if (lastOffer != DateTime.MinValue && (isClaimed || now.Date <= lastOffer.Date)) return false;
        Profile.MosaTime = now;
        return true;
    }
}
