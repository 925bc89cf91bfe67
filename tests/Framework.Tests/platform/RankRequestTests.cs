namespace Game.Tests;

/// <summary>Requests to the rank service, and who receives the answers.</summary>
public sealed class RankRequestTests
{
    [Fact]
    public void A_reply_goes_to_the_latest_caller_of_its_action()
    {
        using var world = new PublisherWorld();
        var service = new RecordingClass(JavaClass.RankApi);
        var replies = new List<string>();
        USDKUtils.UCommonPVPRankManager.GetPvpRank("pvp_rank1", 1, 15, false, reply => replies.Add("first " + reply));
        USDKUtils.UCommonPVPRankManager.GetPvpRank("pvp_rank1", 1, 15, false, reply => replies.Add("second " + reply));
        USDKUtils.UCommonPVPRankManager.getCommonPVPData("_loginReward", null, reply => replies.Add("claim " + reply.Length));
        USDKUtils.UCommonPVPRankManager.getCommonPVPData("_rmUserData", new() { ["type"] = "pvp_rank1" }, _ => replies.Add("removal"));
        Assert.Equal("""getCommonDataT(_rmUserData, {"type":"pvp_rank1"}, OnGetCommonPVPDataCallback)""", service.Calls[^1]);

        var bridge = Engine.World.Find("SDKLinkUI")!;
        bridge.Send("OnGetPvpRankCallback", "a");
        bridge.Send("OnGetPvpRankCallback", "b");
        foreach (var reply in (string[])["", "no json", """{"status":1}""", """{"actionCode":"_loginReward"}"""])
        {
            bridge.Send("OnGetCommonPVPDataCallback", reply);
        }
        Assert.Equal(["second a", "second b", "claim 29"], replies);
    }

    [Fact]
    public void Without_a_service_the_answer_is_empty_and_comes_at_once()
    {
        using var world = new PublisherWorld(bridge: BridgeKind.Editor);
        var replies = new List<string>();
        USDKUtils.UCommonPVPRankManager.SetPvpArchive("{}", replies.Add);
        USDKUtils.UCommonPVPRankManager.checkCommonFilter("pvp_rank1", "{}", replies.Add);
        USDKUtils.UCommonPVPRankManager.getCommonPVPData("_loginReward", null, replies.Add);
        Assert.Equal(["", "", """{"actionCode":"_loginReward"}"""], replies);
        // In developer mode, the log suggests adding this component.
        Assert.All(world.World.Errors, error => Assert.Contains(nameof(UServerTest), error));
        world.World.Errors.Clear();
    }
}
