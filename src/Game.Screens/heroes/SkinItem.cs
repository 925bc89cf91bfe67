namespace Game.Screens;

/// <summary>A skin of a hero. One that isn't owned can be tried on and bought.</summary>
public sealed class SkinItem : Component
{
    public Image Image_Icon;
    public Text txt_name;
    public SceneObject obj_lock;
    public SceneObject btn_buy;
    public BtnCostShow btnCost;

    public Action<int>? OnClick { get; set; }
    /// <summary>The hero.</summary>
    public int playerId { get; set; }
    public int index { get; private set; }
    public UPayItem? payItem { get; private set; }
    public UDataItem? skinItem { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public void Init(int itemId, int index)
    {
        this.index = index;
        skinItem = UDataManager.GetValueById<UDataItem>(itemId);
        ImageUtil.SetSprite(Image_Icon, skinItem?.smallIcon ?? "");
        txt_name.text = skinItem?.name ?? "";
        // The first skin is the hero's own, and is always available.
        var isLocked = index > 0 && UDataSupport.Instance.GetItemCount(itemId) <= 0;
        obj_lock.SetActive(isLocked);
        payItem = isLocked ? USDKUtils.UPay.GetPayConfigItem(itemId, 1, UDealPayReason.购买, forceMath: false) : null;
        btn_buy.SetActive(payItem != null);
        if (payItem != null) btnCost.RefreshCost(payItem, needShowCurFragmentNum: false);
    }

    public void OnClickChoose()
    {
        if (!obj_lock.ActiveSelf) Profile.SetSkinIndex(playerId, index);
        OnClick?.Invoke(index);
        // The skin changes the hero's attributes.
        LumaronUpgradePanel.Instance!.RefreshPanel();
    }

    public void OnClickBuy()
    {
        if (payItem is not { } price || skinItem is not { } skin) return;
        var hero = playerId;
        var skinIndex = index;
        PayHelper.Buy(price, skin.id, 1, () =>
        {
            Profile.SendLog(UDealPayReason.购买, price, skin.id, num: 1, PlayerExperience.Level);
            Profile.SetSkinIndex(hero, skinIndex);
            GetNewPanel.Show(GetNewPanel.Rewards, hero, () =>
            {
                if (LumaronUpgradePanel.Instance is not { } screen) return;
                screen.RefreshPanel();
                screen.RefreshModel(-1);
                screen.skinPanel.RefreshPanel();
            });
        });
    }
}
