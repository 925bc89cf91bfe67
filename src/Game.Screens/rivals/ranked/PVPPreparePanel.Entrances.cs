using System.Numerics;

namespace Game.Screens;

/// <summary>The buttons of the ranked lobby.</summary>
public sealed partial class PVPPreparePanel
{
    private const int HeroPieces = (int)ItemIdEnum.斐恩渥铎碎片;
    private const int SeasonPieceCount = 10;

    /// <summary>The medals for reaching each division, the highest first, in the explanation of the divisions.</summary>
    public Text[] txt_awards = [];
    /// <summary>Marks one of two positions. Null with the current template, which has no such pair.</summary>
    public Image? selectRT;

    /// <summary>Whether the player can claim the reward that the upper divisions get once in a season.</summary>
    private static bool CanClaimDivisionReward => Pvp.CurDivision > Division.白银 && !Profile.isGetDivisionReward;

    public void OnClickToSelectPanel()
    {
        if (Profile.guideFirstPVP != RankedTutorial.Fight && Profile.GetRoleHaveCount() < 1)
        {
            Tip.Show("出战角色不足!");
            return;
        }
        // Open the next screen before this one is hidden, so that the music doesn't stop.
        PVPRolePanel.Show();
        HidePanelSelf();
    }

    public void OnClickToShowPaiHangPanel(bool isForm)
    {
        if (isForm && CanClaimDivisionReward)
        {
            Profile.isGetDivisionReward = true;
            obj_rewardPoint.Hide();
            RewardPopUp.Give(new RewardAttr(HeroPieces, SeasonPieceCount));
        }
        rankPanel.Show(isForm);
    }

    public void OnClickToShowZhanBaoPanel() => zhanBao.Show();
    public void OnClickToShowRewardPanel() => ShopPanel.Show(ShopPanel.MedalStore);
    public void OnClickToShowDetailInfoPanel() => playerDetailInfo.Show();
    public void OnClickLeftSelec() => MoveMark(-404);
    public void OnClickRightSelec() => MoveMark(-1022);
    public void OnClickCloseRewardDetail() => obj_rewardDetail.Hide();

    public void OnClickOpenRewardDetail()
    {
        obj_rewardDetail.Show();
        foreach (var award in Pvp.divisionAwards)
        {
            txt_awards[Division.王者 - award.division].text = award.addXunZhang > 0 ? "+" + Texts.Of(award.addXunZhang) : "";
        }
    }

    private void MoveMark(float x)
    {
        if (selectRT?.Rect is { } mark) mark.AnchoredPosition = new Vector2(x, 92);
    }
}
