using System.Collections;

namespace Game.Screens;

/// <summary>Sells the selected item of the bag: any number of a stack, or a single capsule or device.</summary>
public sealed class SellPanel : Component
{
    private const float RepeatDelaySeconds = 1, RepeatIntervalSeconds = 0.1f;

    public Image icon;
    public Image img_star;
    public SceneObject piece;
    public SceneObject[] stars = [];
    public Text name;
    /// <summary>How many the player owns.</summary>
    public Text num;
    public Text sellNumText;
    public Text getSellPrice;
    public Image getSellType;
    /// <summary>The buttons that change the number to sell.</summary>
    public SceneObject[] keys = [];

    public int sellId { get; private set; }
    public UDataItem? data { get; private set; }
    public Capsule? nowCapsule { get; private set; }
    /// <summary>The number to sell, masked in memory.</summary>
    public int sellNum { get; private set; }

    private static UDataSupport Store => UDataSupport.Instance;
    private static PackagePanel Bag => PackagePanel.Instance!;

    /// <summary>Devices and capsules don't stack: each is sold by itself.</summary>
    private bool IsSingle => ItemRange.IsDevice(sellId) || ItemRange.IsCapsule(sellId);

    private int MaxCount => IsSingle ? 1 : Store.GetItemCount(sellId);
    private int Count { get => MethodExtension.Decode(sellNum); set => sellNum = MethodExtension.Encode(value); }

    public void Init(int id, bool isPiece, Capsule? capsule)
    {
        if (UDataManager.GetValueById<UDataItem>(id) is not { } row) return;
        Object.Show();
        sellId = id;
        data = row;
        nowCapsule = capsule;
        Count = 1;
        ImageUtil.SetSprite(icon, capsule != null && !isPiece ? row.smallIcon : row.icon);
        ImageUtil.SetSprite(img_star, PictureNames.Frame(capsule?.star ?? row.stars));
        foreach (var star in stars) star.Hide();
        piece.SetActive(isPiece);
        name.text = row.name;
        num.text = Texts.Of(MaxCount);
        foreach (var key in keys) key.SetActive(MaxCount > 1);
        ImageUtil.SetSprite(getSellType, UDataManager.GetValueById<UDataItem>(row.sellGetType)?.icon ?? "");
        RefreshSellPrice();
    }

    public void RefreshSellPrice()
    {
        sellNumText.text = Language.Of("{0}件", Count);
        getSellPrice.text = Texts.Of(BagSale.Price(sellId, Count).num);
    }

    public void OnClickToAdd() => ChangeCount(1);
    public void OnClickToSub() => ChangeCount(-1);
    public void OnClickToSellAll() => ChangeCount(MaxCount);

    public void OnPointerDown(bool isAdd) => RestartRoutine(nameof(ChangeSellNum), isAdd);

    public void OnPointerUp() => StopRoutine(nameof(ChangeSellNum));

    public IEnumerator ChangeSellNum(bool isAdd)
    {
        yield return Wait.Seconds(RepeatDelaySeconds);
        while (isAdd ? Count < MaxCount : Count > 1)
        {
            Count += isAdd ? 1 : -1;
            RefreshSellPrice();
            yield return Wait.Seconds(RepeatIntervalSeconds);
        }
    }

    public void OnClickToSell()
    {
        // A second press comes after the sale.
        if (!Object.ActiveSelf) return;
        var count = Count;
        if (Sell(count) is { } reward)
        {
            SoundManager.self.SetEffectAC(Bag.ac_sell);
            var pageId = USDKUtils.UCommon.TopChargePageId;
            USDKUtils.ULogSender.send307ConsumeLog(
                UPayReason.购买物品, reward.itemId, count, sellId, Store.GetItemCount(sellId), levelAfterCost: 1, pageId);
            Claims.Report(ProductType.货币兑换, reward.itemId, reward.num);
            GetNewPanel.Show(new List<RewardAttr> { reward }, null);
        }
        Bag.RefreshPanel();
    }

    public void OnClickClose() => Object.Hide();

    private RewardAttr? Sell(int count)
    {
        if (!IsSingle) return BagSale.Sell(sellId, count);
        if (nowCapsule != null) return BagSale.Sell(nowCapsule);
        return Bag.device is { } device && device.deviceId == sellId ? BagSale.Sell(device) : null;
    }

    private void ChangeCount(int delta)
    {
        Count = Math.Clamp(Count + delta, 1, Math.Max(MaxCount, 1));
        RefreshSellPrice();
    }
}
