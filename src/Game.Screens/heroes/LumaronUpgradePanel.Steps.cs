namespace Game.Screens;

/// <summary>
/// A hero is upgraded by light points, which cost hero pieces. When all points of the rank are lit, the hero breaks through to the next
/// rank, which has a price of its own.
/// </summary>
public sealed partial class LumaronUpgradePanel
{
    private const int CommonPointId = (int)ItemIdEnum.通用节点;
    private const float TipDelaySeconds = 0.2f;

    public SceneObject obj_upGradeBtn;
    public SceneObject btn_up;
    public BtnCostShow upGradeShowCost;
    public Text upgradePointText;
    public SceneObject obj_maxGradeBtn;
    public Text stongerInfo;
    public LightPoints lightPoints;
    public SceneObject obj_redPointBreak;
    public SceneObject obj_redPointOneKey;

    public int roleQualityId { get; private set; }
    public int rolePointId { get; private set; }
    /// <summary>The next point to light, at least the first one of the hero's rank: the point in the save may lag behind.</summary>
    public int rolePointLevel { get; private set; }
    /// <summary>Whether the one-key upgrade has achieved anything.</summary>
    public bool isBreak { get; private set; }

    private int Rank => Store.GetItemLevel(roleQualityId);
    private int RankLimit => UDataManager.GetValueById<UDataItem>(roleQualityId)?.levelLimit ?? 0;
    private int LastPoint => Profile.GetMaxPointLevel(roleId);
    private bool AreAllLit => rolePointLevel > LastPoint;
    private int PieceId => Profile.GetPlayerPieceId(roleId);

    /// <summary>Takes one step: the next point, or the next rank when all points are lit.</summary>
    public void OnClickToUpPoint()
    {
        if (AreAllLit) OnClickToUpGrade();
        else UpgradePoint();
    }

    public void UpgradePoint()
    {
        var prePower = Profile.GetPower(roleId);
        PayPoint(() =>
        {
            Tip.Show("升阶成功", UPanelManager.UpgradeSound);
            ShowFigurePanel.ShowFightValue(roleId, prePower);
            RefreshPanel();
            hero.PlayEffects(ModelAnimType.UiShow);
        }, () => PushPanel.Show(PieceId, null));
    }

    public void OnClickToUpGrade()
    {
        PayRank(() =>
        {
            isBreak = true;
            ShowFigurePanel.ShowFightValue(roleId, prePower: 0);
            GetNewPanel.Show(GetNewPanel.HeroRank, roleId, () => hero.PlayEffects(ModelAnimType.UiCome));
            RefreshPanel();
        }, () =>
        {
            isBreak = false;
            ShowMissingForRank();
        });
    }

    public bool CheckCheckCanUpgradeBreak()
    {
        if (PriceOfPoint(rolePointLevel) is not { } price) return false;
        if (AreAllLit) return true;
        return price.priceInFragments is [var pieces, ..] && Store.GetItemCount(PieceId) >= pieces.Count;
    }

    /// <summary>Takes as many steps as the player can pay for, with a single notice at the end.</summary>
    public void DoOneKeyUpLv()
    {
        isBreak = false;
        UIHelp.Instance!.isOnekeyUpLv = true;
        AutoUpgradeStep();
    }

    /// <summary>Takes as many steps as the player can pay for, each with its own celebration. Stops when a payment isn't answered at once.</summary>
    public void OnclickOneKeyUpLv()
    {
        isBreak = false;
        bool hasProgressed;
        do
        {
            var previousState = (Rank, Store.GetItemLevel(rolePointId));
            OnClickToUpPoint();
            hasProgressed = previousState != (Rank, Store.GetItemLevel(rolePointId));
        }
        while (hasProgressed && Rank < RankLimit && CheckCheckCanUpgradeBreak());
        if (!isBreak) return;
        isBreak = false;
        // Bring the new rank to the front: the power display of the later steps lies over it.
        GetNewPanel.Open();
        Tip.Show("一键升阶成功", UPanelManager.UpgradeSound);
    }

    /// <summary>For testing: raises the rank for free. No button calls it.</summary>
    public void OnclickTestUp()
    {
        Store.UpgradeItemLevel(roleQualityId, Rank + 1);
        GetNewPanel.Show(GetNewPanel.HeroRank, roleId, null);
        RefreshPanel();
    }

    private void LoadSteps()
    {
        roleQualityId = Profile.GetPlayerQualityId(roleId);
        rolePointId = Profile.GetPlayerPointId(roleId);
        rolePointLevel = Math.Max(Store.GetItemLevel(rolePointId), Profile.GetMinPointLevel(roleId));
    }

    private void RefreshSteps()
    {
        var canRankUp = Rank < RankLimit;
        obj_maxGradeBtn.SetActive(!canRankUp);
        obj_upGradeBtn.SetActive(canRankUp && IsOwned);
        // At the last rank all points are lit, and the last one isn't counted.
        var totalCount = canRankUp ? LastPoint : LastPoint - 1;
        var litCount = canRankUp ? rolePointLevel - 1 : totalCount;
        stongerInfo.text = $"{Texts.Of(litCount)}/{Texts.Of(totalCount)}";
        lightPoints.Show(roleId, litCount, Profile.GetMinPointLevel(roleId) - 1, totalCount);
        if (!canRankUp) return;
        upgradePointText.text = AreAllLit ? "突破" : "升阶";
        var price = AreAllLit ? PriceOfRank() : PiecesOf(PriceOfPoint(rolePointLevel));
        if (price != null) upGradeShowCost.RefreshCost(price, needShowCurFragmentNum: true);
    }

    private void RefreshPoints()
    {
        obj_oneKeyPoint.SetActive(CheckCanUpgrade());
        NextButton.Highlight(btn_skills, obj_oneKeyPoint.ActiveSelf);
        NextButton.Highlight(btn_up, AreAllLit ? MissingForRank() == null : CheckCheckCanUpgradeBreak());
        obj_redPointBreak.SetActive(CheckCheckCanUpgradeBreak());
        obj_redPointOneKey.SetActive(obj_redPointBreak.ActiveSelf);
    }

    /// <summary>
    /// Takes one step of the one-key upgrade. It breaks through as soon as only the last point of a rank is left, and pays for that point
    /// afterwards.
    /// </summary>
    private void AutoUpgradeStep()
    {
        if (rolePointLevel < LastPoint)
        {
            PayPoint(() =>
            {
                isBreak = true;
                AutoUpgradeStep();
            }, () =>
            {
                if (EndAutoUpgrade()) ShowTipLater("一键升阶成功");
                else PushPanel.Show(PieceId, null);
            });
            return;
        }
        PayRank(() =>
        {
            isBreak = true;
            roleQualityId = Profile.GetPlayerQualityId(roleId);
            rolePointId = Profile.GetPlayerPointId(roleId);
            rolePointLevel = Store.GetItemLevel(rolePointId);
            if (Rank < RankLimit)
            {
                AutoUpgradeStep();
                return;
            }
            EndAutoUpgrade();
            ShowTipLater("已满阶");
        }, () =>
        {
            if (!EndAutoUpgrade()) ShowMissingForRank();
        });
    }

    /// <summary>Ends the one-key upgrade and returns whether it has achieved anything.</summary>
    private bool EndAutoUpgrade()
    {
        var hasUpgraded = isBreak;
        isBreak = false;
        UIHelp.Instance!.isOnekeyUpLv = false;
        RefreshPanel();
        return hasUpgraded;
    }

    private void ShowTipLater(string message)
        => Tool.RunDelayed(this, () => Tip.Show(message, UPanelManager.SuccessSound), TipDelaySeconds, isIgnoreTimeScale: false);

    private void PayPoint(Action onLit, Action onFailed)
    {
        // Paying with pieces refreshes the screen, which changes these fields before the answer comes.
        var point = rolePointLevel;
        var pointItemId = rolePointId;
        PayHelper.UpgradeNew(WithHeroPieces(PriceOfPoint(point)), CommonPointId, point, USDKUtils.UCommon.TopChargePageId, (result, _, _) =>
        {
            if (result.code != UPayResultCode.计费成功)
            {
                onFailed();
                return;
            }
            Profile.SendLog(UDealPayReason.升级, payItem: null, pointItemId, Rank, Rank);
            Store.UpgradeItemLevel(pointItemId, point + 1);
            rolePointLevel = point + 1;
            onLit();
        }, callChargeWhenCoinOrDiamondNotEnough: true);
    }

    private void PayRank(Action onRankUp, Action onFailed)
    {
        var rankItemId = roleQualityId;
        USDKUtils.UPay.Upgrade(payItem: null, rankItemId, Rank + 1, USDKUtils.UCommon.TopChargePageId, (result, _, _) =>
        {
            if (result.code != UPayResultCode.计费成功)
            {
                onFailed();
                return;
            }
            Profile.SendLog(UDealPayReason.升级, payItem: null, rankItemId, Store.GetItemLevel(rankItemId), Store.GetItemLevel(rankItemId));
            onRankUp();
        }, callChargeWhenCoinOrDiamondNotEnough: true);
    }

    private void ShowMissingForRank()
    {
        if (MissingForRank() is not { } missingItem) return;
        // Where no money can be charged, the payment has already shown how much gold is missing.
        if (missingItem.itemId == UConstants.COIN_ID && !USDKUtils.UPay.CanCharge) return;
        MissingMaterial.Report(missingItem);
    }

    private UInternalItem? MissingForRank()
    {
        if (PriceOfRank() is not { } price) return null;
        var currency = price.priceInCoin > 0
            ? new UInternalItem(UConstants.COIN_ID, price.priceInCoin) : new UInternalItem(UConstants.DIAMOND_ID, price.priceInDiamond);
        return MissingMaterial.Of(price.priceInFragments) ?? MissingMaterial.Of([currency]);
    }

    private UPayItem? PriceOfRank() => USDKUtils.UPay.GetPayConfigItem(roleQualityId, Rank + 1, UDealPayReason.升级, forceMath: false);

    private static UPayItem? PriceOfPoint(int point) => USDKUtils.UPay.GetPayConfigItem(CommonPointId, point, UDealPayReason.升级, forceMath: false);

    /// <summary>The price list doesn't name the pieces of a certain hero. Returns the price in pieces of this one, and with fewer diamonds.</summary>
    private UPayItem? WithHeroPieces(UPayItem? price)
    {
        if (PiecesOf(price) is not { priceInFragments.Count: > 0 } heroPrice) return price;
        heroPrice.id = price!.id;
        heroPrice.isBuy = price.isBuy;
        heroPrice.count = price.count;
        heroPrice.chargeId = price.chargeId;
        heroPrice.priceInCoin = price.priceInCoin;
        heroPrice.priceInDiamond = (int)(price.priceInDiamond * DataManagerExternal.DiamondFactorWithPieces);
        heroPrice.priceInRMB = price.priceInRMB;
        heroPrice.priceInLess = price.priceInLess;
        heroPrice.giveReward = price.giveReward;
        return heroPrice;
    }

    /// <summary>Returns only the part of a price that is paid in pieces, as pieces of this hero.</summary>
    private UPayItem? PiecesOf(UPayItem? price)
    {
        if (price == null) return null;
        List<UInternalItem>? pieces = price.priceInFragments is [var first, ..] ? [new(PieceId, first.Count)] : null;
        return new UPayItem { priceInFragments = pieces };
    }
}
