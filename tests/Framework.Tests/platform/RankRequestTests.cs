namespace Game.Tests;

/// <summary>Requests to the rank service, and who receives the answers.</summary>
public sealed class RankRequestTests
{
    [Fact]
    public void A_reply_goes_to_the_latest_caller_of_its_action()
    {
        using var world = new PublisherWorld();
        var service = new RecordingClass(JavaClass.RankApi);
        var heard = new List<string>();
        USDKUtils.UCommonPVPRankManager.GetPvpRank("pvp_rank1", 1, 15, false, reply => heard.Add("first " + reply));
        USDKUtils.UCommonPVPRankManager.GetPvpRank("pvp_rank1", 1, 15, false, reply => heard.Add("second " + reply));
        USDKUtils.UCommonPVPRankManager.getCommonPVPData("_loginReward", null, reply => heard.Add("claim " + reply.Length));
        USDKUtils.UCommonPVPRankManager.getCommonPVPData("_rmUserData", new() { ["type"] = "pvp_rank1" }, _ => heard.Add("removal"));
        Assert.Equal("""getCommonDataT(_rmUserData, {"type":"pvp_rank1"}, OnGetCommonPVPDataCallback)""", service.Calls[^1]);

        var bridge = Engine.World.Find("SDKLinkUI")!;
        bridge.Send("OnGetPvpRankCallback", "a");
        bridge.Send("OnGetPvpRankCallback", "b");
        foreach (var reply in (string[])["", "no json", """{"status":1}""", """{"actionCode":"_loginReward"}"""])
        {
            bridge.Send("OnGetCommonPVPDataCallback", reply);
        }
        Assert.Equal(["second a", "second b", "claim 29"], heard);
    }

    [Fact]
    public void Without_a_service_the_answer_is_empty_and_comes_at_once()
    {
        using var world = new PublisherWorld(bridge: BridgeKind.Editor);
        var heard = new List<string>();
        USDKUtils.UCommonPVPRankManager.SetPvpArchive("{}", heard.Add);
        USDKUtils.UCommonPVPRankManager.checkCommonFilter("pvp_rank1", "{}", heard.Add);
        USDKUtils.UCommonPVPRankManager.getCommonPVPData("_loginReward", null, heard.Add);
        Assert.Equal(["", "", """{"actionCode":"_loginReward"}"""], heard);
        // In developer mode, the log suggests adding this component.
        Assert.All(world.World.Errors, error => Assert.Contains(nameof(UServerTest), error));
        world.World.Errors.Clear();
    }
}
