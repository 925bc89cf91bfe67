using System.Numerics;

namespace Game.Screens;

/// <summary>The welfare hub's page of the VIP levels: the privileges of each, and the pack that comes with it once.</summary>
public sealed class VipPanel : Component
{
    public SceneObject obj_selectShow;
    public SceneObject obj_curVip;
    public Image img_curLvVip;
    public SceneObject obj_nextVip;
    public Image img_nextLvVip;
    public Text txt_nextVipLvCost;
    public Image img_tiao;
    public Text txt_tiao;
    public Image img_shownVip;
    public Text txt_vipPrivilege;
    public Text txt_vipReward;
    public VipPrivilegeLine[] txt_vipPrivilegeDes = [];
    public GoodsRow vipRewards;
    public SceneObject obj_getVipRewardBtn;
    public SceneObject obj_haveGetVipReward;
    /// <summary>The rope across a level that the player hasn't reached.</summary>
    public SceneObject obj_rope;
    /// <summary>The red point on the hub's tab.</summary>
    public SceneObject? obj_redPoint;

    public int vipLv { get; private set; }
    /// <summary>The level that is shown, from 0.</summary>
    public int curVipI { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private static int Level => Store.GetItemLevel((int)ItemIdEnum.VIP);
    private static int LevelCount => Profile.vipPrivileges.Length;

    /// <summary>The lowest reached level whose pack hasn't been claimed yet; -1 for none.</summary>
    public static int UnclaimedIndex
    {
        get
        {
            var firstIndex = Array.IndexOf(Profile.isGetVipReward, false);
            return firstIndex < Level ? firstIndex : -1;
        }
    }

    public void Show()
    {
        obj_selectShow.Show();
        vipLv = Level;
        ShowProgress();
        if (vipLv == 0) curVipI = 0;
        else if (UnclaimedIndex >= 0) curVipI = UnclaimedIndex;
        RefreshVipPrivilegeAndReward();
    }

    public void RefreshVipPrivilegeAndReward()
    {
        var level = Profile.vipPrivileges[curVipI];
        ImageUtil.SetSprite(img_shownVip, "vip_badge_" + Texts.Of(curVipI + 1));
        txt_vipPrivilege.text = Language.Of("会员{0}特权", curVipI + 1);
        txt_vipReward.text = Language.Of("会员{0}奖励", curVipI + 1);
        for (var i = 0; i < txt_vipPrivilegeDes.Length; i++) txt_vipPrivilegeDes[i].Show(level.privilegeDes.ElementAtOrDefault(i));
        vipRewards.Show(GetPack(curVipI));
        var isReached = vipLv > curVipI;
        var isClaimed = Profile.isGetVipReward[curVipI];
        obj_getVipRewardBtn.SetActive(isReached && !isClaimed);
        obj_haveGetVipReward.SetActive(isClaimed);
        MoveRope(!isReached);
    }

    public void CheckRedPoint() => obj_redPoint?.SetActive(UnclaimedIndex >= 0);

    public void OnClickToNextLvVip() => MoveSelection(1);
    public void OnClickToPreLvVip() => MoveSelection(-1);

    public void OnClickToGetVipReward()
    {
        var claimedLevels = Profile.isGetVipReward;
        if (claimedLevels[curVipI] || curVipI >= Level) return;
        claimedLevels[curVipI] = true;
        Profile.isGetVipReward = claimedLevels;
        RewardPopUp.Give([.. GetPack(curVipI)]);
        RefreshVipPrivilegeAndReward();
        CheckRedPoint();
    }

    /// <summary>Opens the shop, from which the way back leads to the hub.</summary>
    public void OnClickToBuyVip() => ShopPanel.Show(ShopPanel.Diamonds);

    private void MoveSelection(int step)
    {
        curVipI = (curVipI + step + LevelCount) % LevelCount;
        RefreshVipPrivilegeAndReward();
    }

    /// <summary>Shows the rope, or takes it away when a reached level is shown.</summary>
    private void MoveRope(bool isClosed)
    {
        var rope = obj_rope.Transform;
        Tween.KillAll(rope);
        if (isClosed)
        {
            rope.LocalScale = Vector3.One;
            obj_rope.Show();
        }
        else if (obj_rope.ActiveSelf)
        {
            SoundManager.Play("seat.hook");
            Tween.Scale(rope, new Vector3(0.05f, 1, 1), 0.3f).Eased(Ease.InOutSine).Unscaled().OnDone(obj_rope.Hide);
        }
    }

    private void ShowProgress()
    {
        var requiredPayments = Profile.vipLessRMB;
        var totalPaid = USDKUtils.UPay.TotalPay;
        var hasNext = vipLv < requiredPayments.Length;
        var requiredPayment = requiredPayments[Math.Min(vipLv, requiredPayments.Length - 1)];
        obj_curVip.SetActive(vipLv > 0);
        ShowBadge(img_curLvVip, vipLv);
        obj_nextVip.SetActive(hasNext);
        if (hasNext)
        {
            ShowBadge(img_nextLvVip, vipLv + 1);
            txt_nextVipLvCost.text = Language.Of("{0}元", requiredPayment);
        }
        img_tiao.fillAmount = hasNext ? Math.Min(totalPaid / requiredPayment, 1) : 1;
        txt_tiao.text = $"{Texts.Of((int)totalPaid)}/{Texts.Of(requiredPayment)}";
    }

    private static void ShowBadge(Image badge, int level)
        => ImageUtil.SetSprite(badge, UDataManager.GetValueById<UDataItem>((int)ItemIdEnum.VIP)?.icon + Texts.Of(level));

    /// <summary>Returns the pack of a level. Its counts are masked in the profile.</summary>
    private static List<RewardAttr> GetPack(int level)
        => [.. Profile.vipPrivileges[level].vipRewards.Select(static reward => new RewardAttr(reward.itemId, MethodExtension.Decode(reward.num)))];
}
