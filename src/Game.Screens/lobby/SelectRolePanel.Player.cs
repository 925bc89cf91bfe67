namespace Game.Screens;

/// <summary>The player's card: name, face, experience and VIP level.</summary>
public sealed partial class SelectRolePanel
{
    private const int Vip = (int)ItemIdEnum.VIP;

    public Text playerName;
    public Image playerIcon;
    public Image Img_Exp;
    public Text txt_Exp;
    public Image img_vip;

    public CreatePvpNickName creatNamePanel;
    public PlayerDetailInfoPanel roleInfoPanel;

    public void OnClickToShowRoleInfo()
    {
        var isKnownToService = Profile.pvpHelper.jsonReceive?.data?.user?.icon is { Length: > 0 };
        if (isKnownToService || Profile.PVPName != "" || Profile.PVPRename == 1) roleInfoPanel.Show();
        else creatNamePanel.Show(callBack: null, isRole: true, isChange: false);
    }

    public void CheckRoleInfos()
    {
        playerName.text = Nickname.OfPlayer;
        ImageUtil.SetSprite(playerIcon, Profile.GetPVPNewIcon(Profile.pvpPlayerIcon));
    }

    public void CheckRoleExp()
    {
        if (PlayerExperience.IsAtMaxLevel)
        {
            Img_Exp.fillAmount = 1;
            txt_Exp.text = "已满级";
            return;
        }
        var experience = PlayerExperience.Owned;
        var requiredExperience = PlayerExperience.Needed;
        txt_Exp.text = $"{experience}/{requiredExperience}";
        Img_Exp.fillAmount = requiredExperience > 0 ? Math.Clamp((float)experience / requiredExperience, 0, 1) : 1;
    }

    /// <summary>Turns experience into levels. A level that costs no experience isn't announced.</summary>
    public void RefreshExp()
    {
        var previousLevel = PlayerExperience.Level;
        while (PlayerExperience.IsLevelUpDue)
        {
            var costsExperience = PlayerExperience.Needed > 0;
            PlayerExperience.LevelUp();
            if (costsExperience) GetNewPanel.Show(GetNewPanel.PlayerLevel, (int)Profile.CurPlayerId, callBack: null);
        }
        if (PlayerExperience.Level > previousLevel) mainEntrance.Refresh();
        RefreshPanel();
    }

    /// <summary>For testing: raises player and hero to the highest level. No button calls it.</summary>
    public void OnclickUpGradeAndLvMax()
    {
        var qualityId = Profile.GetPlayerQualityId(roleId);
        Store.UpgradeItemLevel(PlayerLevel, UDataSupportExternal.LevelLimit(PlayerLevel));
        Store.UpgradeItemLevel(qualityId, UDataSupportExternal.LevelLimit(qualityId));
        RefreshPanel();
    }

    /// <summary>The VIP level follows the money that was paid.</summary>
    public void RefreshVip()
    {
        var requiredPayments = Profile.vipLessRMB;
        var maxLevel = Math.Min(UDataSupportExternal.LevelLimit(Vip), requiredPayments.Length);
        for (var level = Store.GetItemLevel(Vip); level < maxLevel && USDKUtils.UPay.TotalPay >= requiredPayments[level]; level++)
        {
            Store.UpgradeItemLevel(Vip, level + 1);
        }
        ImageUtil.SetSprite(img_vip, UDataManager.GetValueById<UDataItem>(Vip)?.icon + Texts.Of(Store.GetItemLevel(Vip)));
    }

    /// <summary>Marks one step of the pay event for each day on which enough was paid.</summary>
    public static void CheckActivity()
    {
        const int requiredPay = 6;
        const string todayKey = "TodayPay";
        if (USDKUtils.UPay.TodayPay < requiredPay || Saved.Flag(todayKey)) return;
        var stepIndex = Profile.listActivity.FindIndex(step => step.isHave == 0);
        if (stepIndex < 0) return;
        var reachedStep = Profile.listActivity[stepIndex];
        reachedStep.isHave = 1;
        Profile.SetAcitvityData(reachedStep);
        Saved.SetFlag(todayKey, true);
        Saved.SetFlag($"TodayPayReward{reachedStep.ActivityID}{stepIndex + 1}", true);
    }
}
