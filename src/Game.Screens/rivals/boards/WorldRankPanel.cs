namespace Game.Screens;

/// <summary>The world rankings: by power and, where money can be charged, by spending.</summary>
public sealed class WorldRankPanel : UPanelBase<WorldRankPanel>
{
    private const int RowsPerPage = 9;
    private const int MaxRank = 100;

    public Text txt_rank1;
    public Text txt_rank2;
    public List<WorldRankItem> rankItems = [];
    public Text txt_myRank;
    public Text txt_page;
    public SceneObject obj_Money;
    public SceneObject obj_Power;
    /// <summary>Both tabs. Hidden where no money can be charged, because only one ranking is left then.</summary>
    public SceneObject tabs;
    public PowerDetailInfo powerDetail;
    public MoneyDetailInfo moneyDetail;
    /// <summary>On an empty power ranking: how much more power the player needs to be listed by its next update.</summary>
    public SceneObject obj_far;
    public Text txt_far;
    public Image img_far;
    /// <summary>Shows the first ranks as free while nobody is listed.</summary>
    public SceneObject obj_free;
    /// <summary>The heroes whose power counts.</summary>
    public Image[] img_best = [];
    public Text[] txt_best = [];
    /// <summary>The full figure of the player's strongest hero.</summary>
    public Image figure;
    /// <summary>The page buttons, hidden while there is only one page.</summary>
    public SceneObject pages;

    public bool isMoneyRank { get; private set; } = true;
    public List<PowerInfoOfUser> powerInfos { get; } = [];
    public List<MoneyInfoOfUser> moneyInfos { get; } = [];
    public int moneyRankMax { get; private set; }
    public int powerRankMax { get; private set; }
    public int moneyNowIndex { get; private set; }
    public int powerNowIndex { get; private set; }
    /// <summary>The index of the first entry on each page.</summary>
    public int[] Indexs { get; } = [.. Enumerable.Range(0, GetPageCount(MaxRank)).Select(static page => page * RowsPerPage)];

    private static PVPHelper Pvp => DataManager.Instance.pvpHelper;
    private int EntryCount => isMoneyRank ? moneyInfos.Count : powerInfos.Count;

    private int Page
    {
        get => isMoneyRank ? moneyNowIndex : powerNowIndex;
        set
        {
            if (isMoneyRank) moneyNowIndex = value;
            else powerNowIndex = value;
        }
    }

    public static void Show() => Open().Init();

    public void Init()
    {
        powerInfos.Clear();
        moneyInfos.Clear();
        powerInfos.AddRange((Pvp.powerJsonRank?.data ?? []).Select(static player => player.roleInfoOfPower).OfType<PowerInfoOfUser>());
        moneyInfos.AddRange((Pvp.moneyJsonRank?.data ?? []).Select(static player => player.roleInfoOfMoney).OfType<MoneyInfoOfUser>());
        moneyRankMax = GetPageCount(moneyInfos.Count);
        powerRankMax = GetPageCount(powerInfos.Count);
        if (DataManager.Instance.GetHaveRoleId() is [var strongestHero, ..]) ImageUtil.SetSprite(figure, PictureNames.Figure(strongestHero));
        tabs.SetActive(USDKUtils.UPay.CanCharge);
        powerDetail.Object.Hide();
        moneyDetail.Object.Hide();
        ShowBoard(USDKUtils.UPay.CanCharge);
    }

    public void RefreshPanel()
    {
        foreach (var row in rankItems) row.Object.Hide();
        var firstIndex = Indexs[Page];
        for (var i = 0; i < rankItems.Count && firstIndex + i < EntryCount; i++)
        {
            rankItems[i].Object.Show();
            if (isMoneyRank) rankItems[i].Init(moneyInfos[firstIndex + i], role: null);
            else rankItems[i].Init(user: null, powerInfos[firstIndex + i]);
        }
        txt_page.text = Texts.Of(Page + 1);
    }

    public void OnClickMoney()
    {
        if (!obj_Money.ActiveSelf) ShowBoard(isMoney: true);
    }

    public void OnClickPower()
    {
        if (!obj_Power.ActiveSelf) ShowBoard(isMoney: false);
    }

    public void OnClickNext()
    {
        if (Page + 1 >= Math.Min(isMoneyRank ? moneyRankMax : powerRankMax, Indexs.Length)) return;
        Page++;
        RefreshPanel();
    }

    public void OnClickPre()
    {
        if (Page == 0) return;
        Page--;
        RefreshPanel();
    }

    /// <summary>Closes the details of a player first, if they are open.</summary>
    public override void OnClose()
    {
        if (powerDetail.Object.ActiveSelf) powerDetail.OnClose();
        else if (moneyDetail.Object.ActiveSelf) moneyDetail.OnClose();
        else GoBack(destroyOnHide: true);
    }

    private static int GetPageCount(int entries) => (entries + RowsPerPage - 1) / RowsPerPage;

    private void ShowBoard(bool isMoney)
    {
        isMoneyRank = isMoney;
        Page = 0;
        obj_Money.SetActive(isMoney);
        obj_Power.SetActive(!isMoney);
        txt_rank1.text = isMoney ? "充值积分" : "总战力";
        txt_rank2.text = isMoney ? "累计钻石" : "最强阵容";
        var myRank = (isMoney ? Pvp.moneyJsonRank : Pvp.powerJsonRank)?.myRank ?? 0;
        var isListed = myRank > 0 && myRank <= Math.Min(MaxRank, EntryCount);
        txt_myRank.text = isListed ? Texts.Of(myRank) : "未上榜";
        ShowMissingPower(!isMoney && EntryCount == 0);
        obj_free.SetActive(EntryCount == 0);
        pages.SetActive(EntryCount > RowsPerPage);
        RefreshPanel();
    }

    private void ShowMissingPower(bool isShown)
    {
        var missingPower = Pvp.MissingBoardPower;
        obj_far.SetActive(isShown);
        txt_rank1.Object.SetActive(EntryCount > 0);
        txt_rank2.Object.SetActive(EntryCount > 0);
        txt_far.text = missingPower == 0 ? "战力够了，下次更新就上榜"
            : Language.Of("前三位英雄的战力再涨{0}，下次更新就上榜", Language.ToDisplayText(Texts.Of(missingPower)));
        img_far.fillAmount = 1 - (float)missingPower / PVPHelper.MinBoardPower;
        var heroes = Pvp.HeroesOnBoard;
        for (var i = 0; i < img_best.Length; i++)
        {
            img_best[i].Object.SetActive(i < heroes.Count);
            if (i >= heroes.Count) continue;
            ImageUtil.SetSprite(img_best[i], DataManager.Instance.GetPVPRoleIcon(heroes[i]));
            txt_best[i].text = Texts.Of(DataManager.Instance.GetPower(heroes[i]));
        }
    }
}
