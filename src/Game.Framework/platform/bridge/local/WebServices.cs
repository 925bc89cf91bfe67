using System.Collections;

namespace Game.Framework;

/// <summary>Optional web services for gift codes and invitations. Their addresses are set in the parameters.</summary>
internal static class WebServices
{
    private const int MaxResponseBytes = 1 << 14;

    /// <summary>Sends a form with the player's id and an optional code, and passes on the answer; an empty text if there is none.</summary>
    public static void SendRequest(string service, string code, Action<string> onReply)
    {
        var address = LocalParameters.Data.Text(service);
        var form = new Dictionary<string, string> { ["uid"] = LocalAccount.Uid };
        if (code.Length > 0) form["code"] = code;
        if (address.Length == 0 || UTervolk.Instance is not { } bridge) onReply("");
        else bridge.StartRoutine(WaitForReply(service, Web.Post(address, form), onReply));
    }

    private static IEnumerator WaitForReply(string service, WebRequest request, Action<string> onReply)
    {
        yield return request;
        var error = request.Error ?? (request.Bytes.Length > MaxResponseBytes ? "the answer is too long" : null);
        if (error != null) DravoLog.Error($"{service}: {error}");
        onReply(error == null ? request.Text : "");
    }
}
