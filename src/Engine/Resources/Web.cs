using System.Diagnostics;
using System.Net.NetworkInformation;

namespace Engine;

/// <summary>Requests to web servers, and pages in the player's own browser. Only http and https addresses are taken.</summary>
public static class Web
{
    private static readonly HttpClient Client = new() { Timeout = TimeSpan.FromSeconds(60) };

    /// <summary>Whether the computer has any network connection.</summary>
    public static bool IsReachable => NetworkInterface.GetIsNetworkAvailable();

    public static WebRequest Get(string address) => Begin(address, HttpMethod.Get, form: null);

    /// <summary>Sends the fields as a form.</summary>
    public static WebRequest Post(string address, IEnumerable<KeyValuePair<string, string>> form)
        => Begin(address, HttpMethod.Post, new FormUrlEncodedContent(form));

    /// <summary>Opens a page in the system's browser. Returns false if that fails.</summary>
    public static bool Open(string address)
    {
        if (!TryParse(address, out var uri))
        {
            Log.Error($"\"{address}\" is not a web address");
            return false;
        }
        try
        {
            // On Linux and macOS the address is passed to a program as one argument, so no shell can interpret it.
            using var browser = OperatingSystem.IsWindows()
                ? Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })
                : Process.Start(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [uri.AbsoluteUri]);
            return true;
        }
        catch (Exception error) when (error is System.ComponentModel.Win32Exception or InvalidOperationException)
        {
            Log.Error($"{uri} can't be opened in a browser: {error.Message}");
            return false;
        }
    }

    internal static bool TryParse(string address, out Uri uri)
        => Uri.TryCreate(address, UriKind.Absolute, out uri!) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);

    private static WebRequest Begin(string address, HttpMethod method, HttpContent? form)
    {
        var request = new WebRequest();
        if (TryParse(address, out var uri)) Task.Run(() => request.SendAsync(Client, new HttpRequestMessage(method, uri) { Content = form }));
        else request.Fail($"\"{address}\" is not a web address");
        return request;
    }
}
