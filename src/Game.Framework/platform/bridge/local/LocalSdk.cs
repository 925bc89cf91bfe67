using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>The desktop's implementation of account, parameters, mails and pages. Everything comes from local files.</summary>
internal sealed class LocalSdk : JavaClass
{
    protected override object? Run(string method, object?[] arguments)
    {
        switch (method)
        {
            case "getChannelId": return LocalAccount.Channel;
            case "getUid": return LocalAccount.Uid;
            case "getNickNameT": return LocalAccount.Nickname;
            case "updateUserT": return Answer(arguments[2], LocalAccount.Rename(Text(arguments[0])));

            case "getPacksListT": return Answer(arguments[0], LocalParameters.Reply());
            case "getCDKeyT": Ask("codeService", Text(arguments[0]), USDKLinker.BridgeName, Text(arguments[1])); return null;
            case "commonMethodT": return Answer(arguments[2], new JsonObject { ["name"] = Text(arguments[0]), ["status"] = 0 });

            case "getNeverReadMailNum": return LocalMails.Count;
            case "getAllMailListT": return Answer(arguments[0], LocalMails.Reply());
            case "delMailT": return Answer(arguments[1], LocalMails.Delete(Text(arguments[0]).Split('|')));

            case "addRankDataT": LocalBoard.Add(Text(arguments[0])); return null;
            case "getAddRankT": return Answer(arguments[1], LocalBoard.Reply());

            case "getArenaList" or "getArenaRival" or "submitArenaResult": Answer(Text(arguments[^1]), "OnResult", Json.Write(Arena())); return null;

            // There is no service to store an archive.
            case "gameArchiveT": return Answer(arguments[1], Refusal());
            case "getShareInfo": Ask("inviteService", "", Text(arguments[^1]), "OnResult"); return null;
            case "submitShareInfo": Ask("inviteService", Text(arguments[0]), Text(arguments[^1]), "OnResult"); return null;
            case "checkHeartT": return Answer(arguments[0], new JsonObject { ["status"] = 1 });

            case "getRankPage": return LocalPages.Open("rankPage");
            case "showKefu": return LocalPages.Open("supportPage");
            case "onlineChatRoom": return LocalPages.Open("chatPage");
            case "showWebPage": return LocalPages.Open("webPage");
            case "getMailPage": return LocalPages.Open("mailPage");
            case "jumpUserprivacyPage": return LocalPages.Open("privacyPage");
            case "jumpUserServerPage": return LocalPages.Open("agreementPage");
            case "getActivityPage": return LocalPages.Has("activityPage") && LocalPages.Open("activityPage");

            case "getClipboardStr": Answer(Text(arguments[0]), "OnResult", Clipboard.Text); return null;
            case "setClipboardStr": Clipboard.Text = Text(arguments[0]); return null;
            case "showSpreadDialog": Answer(Text(arguments[0]), "OnResult", "0"); return null;
            case "hasSpreadData" or "isFormGameCenter": return false;
            case "getTotelPrice": return Json.Write(new JsonObject { ["data"] = new JsonObject { ["sum_pay"] = "0" } });
            case "recordErrorLog": LocalLogs.Write(new JsonObject { ["error"] = Text(arguments[0]) }); return null;

            // Only relevant on a phone.
            case "initAPIT" or "addMemListener" or "launchGameCenter" or "showInitAdByPositionT" or "getAdPage" or "writePageLog":
            case "setPlayerData" or "setPlayerScore" or "setPlayerDayCharge" or "setPlayerTotalPrice" or "setPlayerLevel":
            case "setPlayerDropCount":
                return null;
            default: return Unknown(method);
        }
    }

    private static string Text(object? argument) => argument as string ?? "";

    /// <summary>The arena has no other players here, and the game itself keeps the player's place.</summary>
    private static JsonObject Arena() => new() { ["status"] = 1, ["data"] = new JsonObject { ["list"] = new JsonArray() } };

    private static JsonObject Refusal() => new() { ["status"] = 0 };

    private static void Ask(string service, string code, string target, string method)
        => WebServices.Ask(service, code, answer => Answer(target, method, answer));

    private static object? Answer(object? method, JsonNode reply)
    {
        Answer(USDKLinker.BridgeName, Text(method), Json.Write(reply));
        return null;
    }
}
