using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>The desktop's implementation of account, parameters, mails and pages. Everything comes from local files.</summary>
internal sealed class LocalSdk : JavaClass
{
    protected override object? Invoke(string method, object?[] arguments)
    {
        switch (method)
        {
            case "getChannelId": return LocalAccount.Channel;
            case "getUid": return LocalAccount.Uid;
            case "getNickNameT": return LocalAccount.Nickname;
            case "updateUserT": return SendReply(arguments[2], LocalAccount.Rename(ToText(arguments[0])));

            case "getPacksListT": return SendReply(arguments[0], LocalParameters.CreateReply());
            case "getCDKeyT":
                RequestService("codeService", ToText(arguments[0]), USDKLinker.BridgeName, ToText(arguments[1]));
                return null;
            case "commonMethodT": return SendReply(arguments[2], new JsonObject { ["name"] = ToText(arguments[0]), ["status"] = 0 });

            case "getNeverReadMailNum": return LocalMails.Count;
            case "getAllMailListT": return SendReply(arguments[0], LocalMails.CreateReply());
            case "delMailT": return SendReply(arguments[1], LocalMails.Delete(ToText(arguments[0]).Split('|')));

            case "addRankDataT": LocalBoard.SubmitScore(ToText(arguments[0])); return null;
            case "getAddRankT": return SendReply(arguments[1], LocalBoard.CreateReply());

            case "getArenaList" or "getArenaRival" or "submitArenaResult":
                SendReply(ToText(arguments[^1]), "OnResult", Json.Write(EmptyArena()));
                return null;

            // There is no service to store an archive.
            case "gameArchiveT": return SendReply(arguments[1], CreateRefusal());
            case "getShareInfo":
                RequestService("inviteService", code: "", ToText(arguments[^1]), "OnResult");
                return null;
            case "submitShareInfo":
                RequestService("inviteService", ToText(arguments[0]), ToText(arguments[^1]), "OnResult");
                return null;
            case "checkHeartT": return SendReply(arguments[0], new JsonObject { ["status"] = 1 });

            case "getRankPage": return LocalPages.Open("rankPage");
            case "showKefu": return LocalPages.Open("supportPage");
            case "onlineChatRoom": return LocalPages.Open("chatPage");
            case "showWebPage": return LocalPages.Open("webPage");
            case "getMailPage": return LocalPages.Open("mailPage");
            case "jumpUserprivacyPage": return LocalPages.Open("privacyPage");
            case "jumpUserServerPage": return LocalPages.Open("agreementPage");
            case "getActivityPage": return LocalPages.Has("activityPage") && LocalPages.Open("activityPage");

            case "getClipboardStr": SendReply(ToText(arguments[0]), "OnResult", Clipboard.Text); return null;
            case "setClipboardStr": Clipboard.Text = ToText(arguments[0]); return null;
            case "showSpreadDialog": SendReply(ToText(arguments[0]), "OnResult", "0"); return null;
            case "hasSpreadData" or "isFormGameCenter": return false;
            case "getTotelPrice": return Json.Write(new JsonObject { ["data"] = new JsonObject { ["sum_pay"] = "0" } });
            case "recordErrorLog": LocalLogs.Write(new JsonObject { ["error"] = ToText(arguments[0]) }); return null;

            // Only relevant on a phone.
            case "initAPIT" or "addMemListener" or "launchGameCenter" or "showInitAdByPositionT" or "getAdPage" or "writePageLog":
            case "setPlayerData" or "setPlayerScore" or "setPlayerDayCharge" or "setPlayerTotalPrice" or "setPlayerLevel":
            case "setPlayerDropCount":
                return null;
            default: return ReportUnknownMethod(method);
        }
    }

    private static string ToText(object? argument) => argument as string ?? "";

    /// <summary>The arena has no other players here, and the game itself stores the player's rank.</summary>
    private static JsonObject EmptyArena() => new() { ["status"] = 1, ["data"] = new JsonObject { ["list"] = new JsonArray() } };

    private static JsonObject CreateRefusal() => new() { ["status"] = 0 };

    private static void RequestService(string service, string code, string receiverName, string method)
        => WebServices.SendRequest(service, code, reply => SendReply(receiverName, method, reply));

    /// <summary>Sends the reply to this method of the bridge. The call itself has no result.</summary>
    private static object? SendReply(object? method, JsonNode reply)
    {
        SendReply(USDKLinker.BridgeName, ToText(method), Json.Write(reply));
        return null;
    }
}
