namespace Game.Data;

/// <summary>The board of ranked battles.</summary>
public sealed partial class PVPHelper
{
    public const string PVP_RANK_TYPE = "pvp_rank1";
    private const int RankedPlayers = 15;

    /// <summary>The best players, and the player's own record.</summary>
    public JsonRank? jsonRank;
    public JsonReceive? jsonReceive;

    public void GetPvpData(Action? callback)
    {
        DravoLog.Log("当前版本:" + Engine.Device.Current.GameVersion);
        USDKUtils.UCommonPVPRankManager.GetPvpRank(PVP_RANK_TYPE, startRank: 1, endRank: RankedPlayers, getOldRank: false, boardReply =>
        {
            jsonRank = ServiceReply.ReadBoard("GetPvpRank", boardReply, SendMode.PVP);
            USDKUtils.UCommonPVPRankManager.GetPvpArchive(PVP_RANK_TYPE, recordReply =>
            {
                jsonReceive = ServiceReply.ReadRecord("GetPvpArchive", recordReply);
                callback?.Invoke();
            });
        });
    }

    public void GetPvpNearUser(Action? callback)
        => USDKUtils.UCommonPVPRankManager.getPvpNearUsers(PVP_RANK_TYPE, RankedScore.Current, playersReply =>
        {
            nearUsers = ServiceReply.ReadBoard("getPvpNearUsers", playersReply, SendMode.PVP);
            callback?.Invoke();
        });

    /// <summary>Friends whose heroes help out are chosen from the same players.</summary>
    public void GetAidData() => GetPvpNearUser(null);

    /// <summary>
    /// Reports the player and the change of the score after a ranked battle, and then calls <paramref name="onReported"/>, which may need the new
    /// board.
    /// </summary>
    public void SetPvpArchive(Action? onReported = null)
        => Report(SendMode.PVP, () => USDKUtils.UCommonPVPRankManager.SetPvpRank(PVP_RANK_TYPE, ScoreChange, _ => onReported?.Invoke()));

    /// <summary>Uploads what a board shows of the player.</summary>
    private static void Report(SendMode mode, Action onReported)
    {
        var report = Json.Write(new JsonSend().Serialize(mode));
        DravoLog.Log("排行榜上传:" + report);
        USDKUtils.UCommonPVPRankManager.SetPvpArchive(report, reply =>
        {
            DravoLog.Log(reply);
            onReported();
        });
    }
}
