namespace Game.Screens;

/// <summary>
/// Offers that open by themselves. Each rule of the publisher is "kind_place_percent_times", several of them joined by commas.
/// </summary>
public sealed partial class ShowGiftBox
{
    private const int OfferPage = 100;
    private const int MosaPack = (int)GiftType.莫萨礼包;

    /// <summary>For each kind the item that the player must not have yet, and the pack that is offered.</summary>
    private static readonly Dictionary<GiftBoxEnum, (int Owned, int Pack)> Packs = new()
    {
        [GiftBoxEnum.Gift_ShouChong] = Itself(GiftType.首充免费奖励礼包),
        [GiftBoxEnum.Gift_LuoKe] = Itself(GiftType.罗克黑暗之子礼包),
        [GiftBoxEnum.Gift_WeiSi] = Itself(GiftType.薇丝斐恩之光礼包),
        [GiftBoxEnum.Gift_KaiWo] = Itself(GiftType.凯沃王者礼包),
        [GiftBoxEnum.Gift_FeiEnYuanSu] = Itself(GiftType.斐恩元素礼包),
        [GiftBoxEnum.Gift_Chengzhang] = Itself(GiftType.成长礼包),
        [GiftBoxEnum.Gift_Tavelos] = ((int)RolesId.塔维洛斯, (int)GiftType.塔维洛斯正义执行礼包),
        [GiftBoxEnum.Gift_WalunGongDa] = ((int)RolesId.瓦伦贡达, (int)GiftType.超越无限礼包),
        [GiftBoxEnum.Gift_FeienAllRole] = Itself(GiftType.斐恩全角色大礼包),
        [GiftBoxEnum.Gift_LuoKeSummer] = Itself(GiftType.罗克夏日冰火礼包),
    };

    public bool hasShowGiftBox { get; private set; }
    /// <summary>The rules, once they are read. The last number of a rule is how often it may still be used before the game is closed.</summary>
    public int[][]? showGiftBoxData { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    /// <summary>Packs that cost money are offered only where it can be charged.</summary>
    public static bool CanOffer => USDKUtils.UPay.CanCharge;

    /// <summary>Opens an offer if nothing else is going on. Each pack is offered once a day.</summary>
    public static bool Offer(int pack, Action? closed, int page = 0)
    {
        if (!CanOffer || !CanInterrupt || !IsNewToday(pack)) return false;
        Saved.SetDate(ShownKey(pack), Profile.GetCurSeverTime());
        GiftPanel.Show(pack, page, closed);
        return true;
    }

    /// <summary>Opens an offer if a rule for this place applies, and returns whether one did. The last matching rule wins.</summary>
    public bool beShowGiftBox(GiftBoxPathEnum pathenum)
    {
        if (!CanOffer || !CanInterrupt) return false;
        if (showGiftBoxData == null) ReadRules();
        if (!hasShowGiftBox || USDKUtils.UChannelID.IsOperators) return false;
        int[]? chosen = null;
        foreach (var rule in showGiftBoxData!)
        {
            if (rule is not [var kind, var place, var percent, > 0] || place != (int)pathenum) continue;
            if (percent >= Dice.Int(1, 100) && IsWanted((GiftBoxEnum)kind)) chosen = rule;
        }
        if (chosen == null) return false;
        chosen[3]--;
        openGiftBox((GiftBoxEnum)chosen[0]);
        return true;
    }

    public void openGiftBox(GiftBoxEnum boxenum)
    {
        if (boxenum == GiftBoxEnum.Gift_Mosa) Offer(MosaPack, null, OfferPage);
        else if (Packs.TryGetValue(boxenum, out var pack) && IsMissing(pack.Owned)) Offer(pack.Pack, null, OfferPage);
    }

    public void GetShowGiftBoxData(string data)
    {
        int[][] rules = [.. data.Split(',').Select(getData).OfType<int[]>()];
        hasShowGiftBox = rules.Length > 0;
        if (hasShowGiftBox) showGiftBoxData = rules;
    }

    /// <summary>Null when the text is no rule.</summary>
    public int[]? getData(string str_data) => Profile.Str2ArrayWithLine(str_data) is { Length: 4 } rule ? rule : null;

    private static (int Owned, int Pack) Itself(GiftType pack) => ((int)pack, (int)pack);

    private void ReadRules()
    {
        var isTest = PushControl.Instance is { testGift: true };
        DravoLog.Log(isTest ? "本地测试" : "服务器控制");
        GetShowGiftBoxData(isTest ? PushControl.Instance!.giftKeys : USDKUtils.UServerData.GetServerParamS("ShowGiftsbox", ""));
    }

    private static bool IsWanted(GiftBoxEnum kind)
        => kind == GiftBoxEnum.Gift_Mosa ? IsNewToday(MosaPack) && IsMosaDay()
            : Packs.TryGetValue(kind, out var pack) && IsMissing(pack.Owned) && IsNewToday(pack.Pack);

    /// <summary>Whether an offer may open: no battle, story, reward, hint or other offer is on the screen.</summary>
    private static bool CanInterrupt => UPanelManager.Instance is { } screens && screens.TopFullScreen("") is not GamePanel
        && !Array.Exists([nameof(GiftPanel), nameof(GeneGiftPanel), nameof(GetNewPanel), nameof(GuidePanel), nameof(StoryPanel)], screens.IsOpen);

    private static bool IsNewToday(int pack) => Saved.Date(ShownKey(pack)).Date < Profile.GetCurSeverTime().Date;

    private static string ShownKey(int pack) => $"giftOffered_{pack}";

    private static bool IsMissing(int itemId) => UDataSupport.Instance.GetItemCount(itemId) < 1;

    /// <summary>Whether the event may be shown today: once a day, but only once in total if its reward has been taken.</summary>
    private static bool IsMosaDay()
    {
        const int mosaEvent = 4;
        var (now, last) = (Profile.GetCurSeverTime(), Profile.MosaTime);
        var isTaken = Profile.GetActivityData(mosaEvent) is { isGet: 1, isHave: 1 };
        if (last != DateTime.MinValue && (isTaken || now.Date <= last.Date)) return false;
        Profile.MosaTime = now;
        return true;
    }
}
