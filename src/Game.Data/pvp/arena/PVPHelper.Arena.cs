namespace Game.Data;

/// <summary>The arena: a ranking in which the winner of a fight takes over the rank of a better rival.</summary>
public sealed partial class PVPHelper
{
    private const string Won = "1";
    private const string Lost = "0";

    /// <summary>The best players with the player's own rank, and the rivals that can be challenged.</summary>
    public JsonRank? leitaiJsonRank;
    public JsonRank? leitaiNearUser;
    /// <summary>The service's latest answer, for either of them.</summary>
    public string? curLeitaiStr;
    /// <summary>The players in that answer.</summary>
    public List<InfoOfUser> listInfo = [];

    /// <summary>Requests the rivals first, then the list.</summary>
    public void GetLeitai(Action? callback) => RefreshRival(() => RequestList(callback));

    /// <summary>Requests both at once. The callback only waits for the rivals.</summary>
    public void GetLeitaiData(Action? callback)
    {
        RequestList(null);
        RefreshRival(callback);
    }

    public void RefreshRival(Action? callback) => USDKUtils.UCommon.getArenaRival(reply =>
    {
        curLeitaiStr = reply;
        leitaiNearUser = ServiceReply.ReadBoard("getArenaRival", reply, SendMode.PaiWei);
        callback?.Invoke();
    });

    /// <summary>Reports a won fight.</summary>
    public void SubmitLeitaiResult()
    {
        if (leitaiJsonRank?.myLeitaiInfo is not { } playerInfo || pvpPlayerUser is not { } rival) return;
        if (rival.rank < playerInfo.CurRank)
        {
            SetLeitaiData(rival.uid ?? "", isWin: true, playerInfo.CurScore, rival.score);
            playerInfo.CurRank = rival.rank;
            playerInfo.CurScore = rival.score;
            SetLeiTaiInfo();
            return;
        }
        if (DataManager.Instance.isFirstLeitai)
        {
            SetLeiTaiInfo();
            DataManager.Instance.isFirstLeitai = false;
        }
        DravoLog.Log("排名无变化");
    }

    public void SetLeitaiData(string rival_uid, bool isWin, int myscore, int rivalScore)
    {
        DravoLog.Log($"rival_uid {rival_uid} myscore {myscore} rivalscore {rivalScore}");
        USDKUtils.UCommon.submitArenaResult(rival_uid, isWin ? Won : Lost, Texts.Of(myscore), Texts.Of(rivalScore),
            reply => DravoLog.Log("SetLeitaiData " + reply));
    }

    /// <summary>For developers: reports a win against a player who doesn't exist.</summary>
    public void TestSubmitScore() => SetLeitaiData("testUid", isWin: true, new LeitaiRankData().CurScore, rivalScore: 4600);

    public void SetLeiTaiInfo() => Report(SendMode.PaiWei, () => { });

    /// <summary>Reads the players from the latest answer.</summary>
    public List<InfoOfUser> CheckSeverLeiTaiRank()
    {
        listInfo.Clear();
        var players = Json.Read(curLeitaiStr).Property("data").Items().Take(10).ToList();
        Safely.Run("arena", () => listInfo.AddRange(players.Select(InfoOfUser.Read).Where(player => player.uid != null)));
        return listInfo;
    }

    private void RequestList(Action? callback) => USDKUtils.UCommon.getArenaList(reply =>
    {
        curLeitaiStr = reply;
        leitaiJsonRank = ServiceReply.ReadBoard("getArenaList", reply, SendMode.PaiWei);
        callback?.Invoke();
    });
}
