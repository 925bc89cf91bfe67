using System.Numerics;

namespace Game.Screens;

/// <summary>Where the ranked lobby leads.</summary>
public sealed partial class PVPPreparePanel
{
    private const int HeroPieces = (int)ItemIdEnum.斐恩渥铎碎片;
    private const int PiecesOfSeason = 10;

    /// <summary>In the explanation of the divisions, the highest first: the medals for whoever gets there.</summary>
    public Text[] txt_awards = [];
    /// <summary>Marks one of two places, where the template has such a pair. This one has none.</summary>
    public Image? selectRT;

    /// <summary>Once in a season, for the upper divisions.</summary>
    private static bool CanTakeDivisionReward => Pvp.CurDivision > Division.白银 && !Profile.isGetDivisionReward;

    public void OnClickToSelectPanel()
    {
        if (Profile.guideFirstPVP != 2 && Profile.GetRoleHaveCount() < 1)
        {
            Tip.Show("出战角色不足!");
            return;
        }
        // The music goes on as long as one of the two is there.
        PVPRolePanel.Show();
        HidePanelSelf();
    }

    public void OnClickToShowPaiHangPanel(bool isForm)
    {
        if (isForm && CanTakeDivisionReward)
        {
            Profile.isGetDivisionReward = true;
            obj_rewardPoint.Hide();
            Presents.Give(new RewardAttr(HeroPieces, PiecesOfSeason));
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
