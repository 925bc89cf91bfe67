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
        var serving = new Thread(() =>
        {
            for (var left = 3; left > 0; left--) Answer(server.GetContext());
        })
        { IsBackground = true };
        serving.Start();

        var get = Web.Get(address);
        var post = Web.Post(address, [new("name", "a b&c")]);
        var none = Web.Get(address + "none");
        world.RunUntil(() => get.IsDone && post.IsDone && none.IsDone);

        Assert.Equal(("got ", null, 1), (get.Text, get.Error, get.Progress));
        Assert.Equal("got name=a+b%26c", post.Text);
        Assert.StartsWith("404", none.Error);
    }

    [Fact]
    public void A_request_to_an_invalid_address_ends_with_an_error()
    {
        using var world = new TestWorld();
        var odd = Web.Get("http://xn--zzz--\u00ad.invalid");
        world.RunUntil(() => odd.IsDone);
        Assert.NotNull(odd.Error);
    }

    private static int FreePort()
    {
        using var socket = new TcpListener(IPAddress.Loopback, 0);
        socket.Start();
        return ((IPEndPoint)socket.LocalEndpoint).Port;
    }

    private static void Answer(HttpListenerContext context)
    {
        using var answer = context.Response;
        // A reused connection might be closing, and posted data isn't sent twice.
        answer.KeepAlive = false;
        using var form = new StreamReader(context.Request.InputStream);
        if (context.Request.Url!.AbsolutePath == "/none") answer.StatusCode = 404;
        else answer.OutputStream.Write(Encoding.UTF8.GetBytes("got " + form.ReadToEnd()));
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
