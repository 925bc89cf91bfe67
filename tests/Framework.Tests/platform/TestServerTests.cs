using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests;

/// <summary>Requests from a developer's computer to a test server.</summary>
public sealed class TestServerTests
{
    [Fact]
    public void A_test_server_receives_forms_and_returns_answers()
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
                call.Response.KeepAlive = false;
                call.Response.Close(Encoding.UTF8.GetBytes(reply), true);
            }, TaskScheduler.Default);
            var before = heard.Count;
            world.World.RunUntil(() => heard.Count > before);
        }
    }

    [Theory]
    [InlineData("""{"status":1,"data":["1_5_100"]}""", true, 100)]
    [InlineData("""{"status":0}""", false, 0)]
    [InlineData("<html>busy</html>", false, 0)]
    public void Gift_codes_are_sent_to_the_configured_service(string reply, bool isGood, int count)
    {
        using var server = new HttpListener();
        var data = Directory.CreateTempSubdirectory("player").FullName;
        Directory.CreateDirectory(Path.Combine(data, "services"));
        File.WriteAllText(Path.Combine(data, "services", "parameters.json"), $$"""{"codeService":"{{Listen(server)}}"}""");
        using (var world = new PublisherWorld(data))
        {
            var form = "";
            server.GetContextAsync().ContinueWith(calls =>
            {
                form = new StreamReader(calls.Result.Request.InputStream).ReadToEnd();
                calls.Result.Response.Close(Encoding.UTF8.GetBytes(reply), true);
            }, TaskScheduler.Default);
            bool? heard = null;
            USDKUtils.UCommon.GetCDKeyData("ABC", (ok, _) => heard = ok);
            world.World.RunUntil(() => heard != null);
            Assert.Equal((isGood, count), (heard, world.Bag.GetItemCount(5)));
            Assert.Equal($"uid={USDKUtils.UUser.UID}&code=ABC", form);
            world.World.Errors.Clear();
        }
        Directory.Delete(data, true);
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
