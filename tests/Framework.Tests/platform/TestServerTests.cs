using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests;

/// <summary>Requests of a developer's desktop to a test server.</summary>
public sealed class TestServerTests
{
    [Fact]
    public void A_test_server_gets_the_requests_as_forms_and_its_answers_come_back()
    {
        using var world = new PublisherWorld(bridge: BridgeKind.Editor);
        using var server = new HttpListener();
        new SceneObject("test").Add<UServerTest>().apiServer = Listen(server);
        var asked = new List<string>();
        var heard = new List<string>();

        USDKUtils.UCommonPVPRankManager.GetPvpRank("pvp_rank1", 1, 15, false, heard.Add);
        Answer("""{"status":1}""");
        USDKUtils.UCommon.submitArenaResult("7", "1", "1200", "900", heard.Add);
        Answer("won");

        Assert.Equal(["""{"status":1}""", "won"], heard);
        Assert.StartsWith("/commonpvp/getRank?channel_id=", asked[0]);
        Assert.EndsWith("&unlock=1&startR=1&endR=15&type=pvp_rank1&old=0", asked[0]);
        Assert.EndsWith("&unlock=1&rival_uid=7&is_win=1&my_score=1200&rival_score=900", asked[1]);

        void Answer(string reply)
        {
            server.GetContextAsync().ContinueWith(calls =>
            {
                var call = calls.Result;
                asked.Add($"{call.Request.Url!.AbsolutePath}?{new StreamReader(call.Request.InputStream).ReadToEnd()}");
                call.Response.Close(Encoding.UTF8.GetBytes(reply), true);
            }, TaskScheduler.Default);
            var before = heard.Count;
            world.World.RunUntil(() => heard.Count > before);
        }
    }

    private static string Listen(HttpListener server)
    {
        using (var socket = new TcpListener(IPAddress.Loopback, 0))
        {
            socket.Start();
            server.Prefixes.Add($"http://127.0.0.1:{((IPEndPoint)socket.LocalEndpoint).Port}/");
        }
        server.Start();
        return server.Prefixes.First();
    }
}
