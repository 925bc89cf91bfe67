namespace Game.Screens;

/// <summary>The door to the world ranking. The player's own entries are brought up to date before, but not at every press.</summary>
public sealed partial class SelectRolePanel
{
    private const double HoursBetweenUpdates = 2;
    /// <summary>So far the board may lie behind what was paid.</summary>
    private const float AllowedGap = 6;

    public SceneObject obj_Refresh;

    private static float LeastPay => UIHelp.isIOS ? 200 : 400;

    public DateTime lastSetTime { get => Saved.Date("lastSetTime"); set => Saved.SetDate("lastSetTime", value); }

    /// <summary>Whether an update is due; then it counts as done.</summary>
    public bool isRefresh()
    {
        var now = Profile.GetCurSeverTime();
        if (now.Since(lastSetTime).TotalHours < HoursBetweenUpdates) return false;
        lastSetTime = now;
        return true;
    }

    public void OnClickRankPanel()
    {
        if (IsShown(nameof(ShopPanel))) return;
        var boards = Profile.pvpHelper;
        if (Profile.isGetWolrdRank)
        {
            Profile.isGetWolrdRank = false;
            lastSetTime = Profile.GetCurSeverTime();
            obj_Refresh.Show();
            boards.GetWorldRank(() => boards.SetWorldArchive(() =>
            {
                if (boards.moneyJsonReceive?.data?.user != null) OpenRanking();
                else boards.GetWorldRank(OpenRanking);
            }));
        }
        else if (isRefresh() || USDKUtils.UPay.TotalPay >= LeastPay && boards.CheckMoneyChange() >= AllowedGap)
        {
            obj_Refresh.Show();
            boards.SetWorldArchive(() => boards.GetWorldRank(OpenRanking));
        }
        else OpenRanking();
    }

    /// <summary>Nobody who has gone on meanwhile, perhaps into a fight, is called back.</summary>
    private void OpenRanking()
    {
        obj_Refresh.Hide();
        if (UPanelManager.Instance!.SeenBelow("") == this) WorldRankPanel.Show();
    }
}
