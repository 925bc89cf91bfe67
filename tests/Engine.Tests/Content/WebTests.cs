using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine.Tests;

public sealed class WebTests
{
    [Fact]
    public void A_web_request_returns_its_content_or_an_error()
    {
        using var world = new TestWorld();
        using var server = new HttpListener();
        var address = $"http://localhost:{FreePort()}/";
        server.Prefixes.Add(address);
        server.Start();
        var serverThread = new Thread(() =>
        {
            for (var requestsLeft = 3; requestsLeft > 0; requestsLeft--) Respond(server.GetContext());
        })
        { IsBackground = true };
        serverThread.Start();

        var get = Web.Get(address);
        var post = Web.Post(address, [new("name", "a b&c")]);
        var missing = Web.Get(address + "none");
        world.RunUntil(() => get.IsDone && post.IsDone && missing.IsDone);

        Assert.Equal("got ", get.Text);
        Assert.Null(get.Error);
        Assert.Equal(1, get.Progress);
        Assert.Equal("got name=a+b%26c", post.Text);
        Assert.StartsWith("404", missing.Error);
    }

    [Fact]
    public void A_request_to_an_invalid_address_ends_with_an_error()
    {
        using var world = new TestWorld();
        var invalid = Web.Get("http://xn--zzz--\u00ad.invalid");
        world.RunUntil(() => invalid.IsDone);
        Assert.NotNull(invalid.Error);
    }

    private static int FreePort()
    {
        using var socket = new TcpListener(IPAddress.Loopback, 0);
        socket.Start();
        return ((IPEndPoint)socket.LocalEndpoint).Port;
    }

    private static void Respond(HttpListenerContext context)
    {
        using var response = context.Response;
        // A reused connection might be closing, and posted data isn't sent twice.
        response.KeepAlive = false;
        using var formReader = new StreamReader(context.Request.InputStream);
        if (context.Request.Url!.AbsolutePath == "/none") response.StatusCode = 404;
        else response.OutputStream.Write(Encoding.UTF8.GetBytes("got " + formReader.ReadToEnd()));
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("javascript:alert(1)")]
    [InlineData("--help")]
    public void Only_web_addresses_can_be_opened_or_requested(string address)
    {
        using var world = new TestWorld();

        Assert.False(Web.Open(address));
        Assert.Contains(address, world.TakeError());
        var request = Web.Get(address);
        world.Run();
        Assert.Contains(address, request.Error);
    }
}
