namespace Game;

/// <summary>The player's card: name, face, experience and VIP level.</summary>
public sealed partial class SelectRolePanel
{
    private const int Experience = (int)ItemIdEnum.角色经验;
    private const int Vip = (int)ItemIdEnum.VIP;

    public Text playerName;
    public Image playerIcon;
    public Image Img_Exp;
    public Text txt_Exp;
    public Image img_vip;

    private static int Level => Store.GetItemLevel(PlayerLevel);
    private static bool IsAtTop => Level >= LimitOf(PlayerLevel);

    public void CheckRoleInfos()
    {
        playerName.text = Profile.PVPName != "" ? Profile.PVPName : USDKUtils.UUser.UID;
        ImageUtil.SetSprite(playerIcon, Profile.GetPVPNewIcon(Profile.pvpPlayerIcon));
    }

    public void CheckRoleExp()
    {
        if (IsAtTop)
        {
            Img_Exp.fillAmount = 1;
            txt_Exp.text = "已满级";
            return;
        }
        var (owned, need) = (Store.GetItemCount(Experience), ExperienceFor(Level + 1, out _));
        txt_Exp.text = $"{owned}/{need}";
        Img_Exp.fillAmount = need > 0 ? Math.Clamp((float)owned / need, 0, 1) : 1;
    }

    /// <summary>Turns experience into levels. A level without a price is free.</summary>
    public void RefreshExp()
    {
        while (!IsAtTop)
        {
            var next = Level + 1;
            var need = ExperienceFor(next, out var price);
            if (need > 0)
            {
                if (Store.GetItemCount(Experience) <= need) break;
                Store.UseItemCount(Experience, need);
                Store.UpgradeItemLevel(PlayerLevel, next);
                Profile.SendLog(UDealPayReason.升级, null, PlayerLevel, next, next);
                GetNewPanel.Show(1, (int)Profile.CurPlayerId, null);
                continue;
            }
            Store.UpgradeItemLevel(PlayerLevel, next);
            Profile.SendLog(UDealPayReason.升级, price, PlayerLevel, next, next);
        }
        RefreshPanel();
    }

    /// <summary>The VIP level follows the money that was paid.</summary>
    public void RefreshVip()
    {
        var needs = Profile.vipLessRMB;
        for (var level = Store.GetItemLevel(Vip); level < Math.Min(LimitOf(Vip), needs.Length) && USDKUtils.UPay.TotalPay >= needs[level]; level++)
        {
            Store.UpgradeItemLevel(Vip, level + 1);
        }
        ImageUtil.SetSprite(img_vip, UDataManager.GetValueById<UDataItem>(Vip)?.icon + Texts.Of(Store.GetItemLevel(Vip)));
    }

    /// <summary>Marks one step of the pay event for each day on which enough was paid.</summary>
    public void CheckActivity()
    {
        const int enough = 6;
        const string todayKey = "TodayPay";
        if (USDKUtils.UPay.TodayPay < enough || UPlayerUtils.GetInt(todayKey, 0) != 0) return;
        var place = Profile.listActivity.FindIndex(step => step.isHave == 0);
        if (place < 0) return;
        var reached = Profile.listActivity[place];
        reached.isHave = 1;
        Profile.SetAcitvityData(reached);
        UPlayerUtils.Save(todayKey, 1);
        UPlayerUtils.Save($"TodayPayReward{reached.ActivityID}{place + 1}", 1);
    }

    private static int ExperienceFor(int level, out UPayItem? price)
    {
        price = USDKUtils.UPay.GetPayConfigItem(PlayerLevel, level, UDealPayReason.升级, false);
        return price?.priceInFragments?.Find(part => part.itemId == Experience)?.Count ?? 0;
    }

    private static int LimitOf(int itemId) => UDataManager.GetValueById<UDataItem>(itemId)?.levelLimit ?? 0;
}
