namespace Game.Screens;

/// <summary>The button to the world ranking. The player's own entries are updated first, but not at every press.</summary>
public sealed partial class SelectRolePanel
{
    private const double HoursBetweenUpdates = 2;
    /// <summary>How far the ranking may lag behind the paid amount before it is updated.</summary>
    private const float MaxPayGap = 6;

    public SceneObject obj_Refresh;

    private static float MinPay => UIHelp.isIOS ? 200 : 400;

    public DateTime lastSetTime { get => Saved.Date("lastSetTime"); set => Saved.SetDate("lastSetTime", value); }

    /// <summary>Returns whether an update is due, and counts it as done.</summary>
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
        var pvp = Profile.pvpHelper;
        if (Profile.isGetWolrdRank)
        {
            Profile.isGetWolrdRank = false;
            lastSetTime = Profile.GetCurSeverTime();
            obj_Refresh.Show();
            pvp.GetWorldRank(() => pvp.SetWorldArchive(() =>
            {
                if (pvp.moneyJsonReceive?.data?.user != null) OpenRanking();
                else pvp.GetWorldRank(OpenRanking);
            }));
        }
        else if (isRefresh() || (USDKUtils.UPay.TotalPay >= MinPay && pvp.CheckMoneyChange() >= MaxPayGap))
        {
            // isRefresh is asked first, because it also counts the update as done.
            obj_Refresh.Show();
            pvp.SetWorldArchive(() => pvp.GetWorldRank(OpenRanking));
        }
        else
        {
            OpenRanking();
        }
    }

    /// <summary>Opens the ranking, unless the player has left the lobby meanwhile.</summary>
    private void OpenRanking()
    {
        obj_Refresh.Hide();
        if (UPanelManager.Instance!.TopFullScreen("") == this) WorldRankPanel.Show();
    }
}
