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
        new SceneObject("test").Add<UServerTest>().apiServer = StartServer(server);
        var requests = new List<string>();
        var replies = new List<string>();

        USDKUtils.UCommonPVPRankManager.GetPvpRank("pvp_rank1", 1, 15, false, replies.Add);
        AnswerNext("""{"status":1}""");
        USDKUtils.UCommon.submitArenaResult("7", "1", "1200", "900", replies.Add);
        AnswerNext("won");

        Assert.Equal(["""{"status":1}""", "won"], replies);
        Assert.StartsWith("/commonpvp/getRank?channel_id=", requests[0]);
        Assert.EndsWith("&unlock=1&startR=1&endR=15&type=pvp_rank1&old=0", requests[0]);
        Assert.EndsWith("&unlock=1&rival_uid=7&is_win=1&my_score=1200&rival_score=900", requests[1]);

        void AnswerNext(string reply)
        {
            server.GetContextAsync().ContinueWith(task =>
            {
                var context = task.Result;
                requests.Add($"{context.Request.Url!.AbsolutePath}?{new StreamReader(context.Request.InputStream).ReadToEnd()}");
                context.Response.KeepAlive = false;
                context.Response.Close(Encoding.UTF8.GetBytes(reply), true);
            }, TaskScheduler.Default);
            var replyCount = replies.Count;
            world.World.RunUntil(() => replies.Count > replyCount);
        }
    }

    [Theory]
    [InlineData("""{"status":1,"data":["1_5_100"]}""", true, 100)]
    [InlineData("""{"status":0}""", false, 0)]
    [InlineData("<html>busy</html>", false, 0)]
    public void Gift_codes_are_sent_to_the_configured_service(string reply, bool isValid, int count)
    {
        using var server = new HttpListener();
        var data = Directory.CreateTempSubdirectory("player").FullName;
        Directory.CreateDirectory(Path.Combine(data, "services"));
        File.WriteAllText(Path.Combine(data, "services", "parameters.json"), $$"""{"codeService":"{{StartServer(server)}}"}""");
        using (var world = new PublisherWorld(data))
        {
            var form = "";
            server.GetContextAsync().ContinueWith(task =>
            {
                form = new StreamReader(task.Result.Request.InputStream).ReadToEnd();
                task.Result.Response.Close(Encoding.UTF8.GetBytes(reply), true);
            }, TaskScheduler.Default);
            bool? isAccepted = null;
            USDKUtils.UCommon.GetCDKeyData("ABC", (ok, _) => isAccepted = ok);
            world.World.RunUntil(() => isAccepted != null);
            Assert.Equal((isValid, count), (isAccepted, world.Items.GetItemCount(5)));
            Assert.Equal($"uid={USDKUtils.UUser.UID}&code=ABC", form);
            world.World.Errors.Clear();
        }
        Directory.Delete(data, true);
    }

    private static string StartServer(HttpListener server)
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
