namespace Game.Data;

/// <summary>What the rank service offers besides its boards: sign-in rewards, and banning cheaters.</summary>
public sealed partial class PVPHelper
{
    /// <summary>The sign-in rewards of the month; null until the service has sent them.</summary>
    public AllRewardData? allRewardData;

    /// <summary>Requests the rewards of the month, unless they are known already: a new day only begins with the next start.</summary>
    public void LoginRewardData(Action? onLoaded = null)
    {
        if (allRewardData != null) return;
        USDKUtils.UCommonPVPRankManager.getCommonPVPData("_loginRewardData", null, reply =>
        {
            var month = ServiceReply.Read<AllRewardData>("LoginRewardData", reply, (record, json) =>
            {
                record.Deserialize(json);
                record.data!.Sort();
            });
            allRewardData = month.status == 1 ? month : null;
            if (allRewardData != null) onLoaded?.Invoke();
        });
    }

    /// <summary>Claims today's reward and passes it on: "double_item_count".</summary>
    public void LoginReward(Action<string> callback)
        => USDKUtils.UCommonPVPRankManager.getCommonPVPData("_loginReward", null, reply =>
        {
            var claim = ServiceReply.Read<JsonLoginReward>("LoginReward", reply, (record, json) => record.Deserialize(json));
            if (claim is { status: 1, data.reward: { } reward }) callback(reward);
            else if (claim.status == JsonReceive.BannedStatus) JsonReceive.ShowBanned();
            else Tip.Show(Language.Of("获取数据失败,请连接网络后重试!"));
        });

    public void RmUserData() => RemoveData("RmUserData", []);
    public void RmSignUserData() => RemoveData("RmSignUserData", new() { ["rm_login"] = "1" });

    public void CheckCommonFilter()
    {
        var playerTotals = Json.Write(new InfoOfUser().GetFilterInfo());
        DravoLog.Log("CheckCommonFilter : " + playerTotals);
        USDKUtils.UCommonPVPRankManager.checkCommonFilter(PVP_RANK_TYPE, playerTotals, reply =>
        {
            if (reply.Length > 0) jsonReceive = ServiceReply.ReadRecord("CheckCommonFilter", reply);
        });
    }

    protected override void OnStarted() => CheckCommonFilter();

    private static void RemoveData(string request, Dictionary<string, string> parameters)
    {
        parameters["type"] = PVP_RANK_TYPE;
        USDKUtils.UCommonPVPRankManager.getCommonPVPData("_rmUserData", parameters, reply => DravoLog.Log($"{request}-{reply}"));
    }
}
