using System.Collections;
using System.Net;
using System.Net.Sockets;

namespace Game.Data;

/// <summary>Connection checks for developers.</summary>
public sealed partial class DataManager
{
    /// <summary>The address for test posts; empty for none.</summary>
    public string url = "";

    /// <summary>Writes the server's answer to the log.</summary>
    public IEnumerator SendPost(string appId, string channelId)
    {
        var request = Web.Post(url, new Dictionary<string, string> { ["app_id"] = appId, ["channel_id"] = channelId });
        yield return request;
        var reply = Json.ReadObject(request.Text);
        Log.Info($"status {reply.Text("status", request.Error ?? "")}");
        foreach (var entry in reply.Property("data").Items()) Log.Info($"{entry.Text("value")} {entry.Text("rewardType")} {entry.Text("rank")}");
    }

    public void IsHaveInterNet(Action success, Action failure)
    {
        if (Web.IsReachable) success();
        else failure();
    }

    /// <summary>The computer's first IPv4 address; empty when it has none.</summary>
    public string GetLocalIP()
    {
        try
        {
            var addresses = Dns.GetHostAddresses(Dns.GetHostName(), AddressFamily.InterNetwork);
            return addresses.Length > 0 ? addresses[0].ToString() : "";
        }
        catch (SocketException error)
        {
            DravoLog.Error("获取本机IP出错" + error.Message);
            return "";
        }
    }
}
