using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>The mailbox. It is empty unless someone edits its file: "data" lists mails with id, title, content and value.</summary>
internal static class LocalMails
{
    private const string FileName = "mails";

    public static int Count => Data.Property("data").Items().Count();

    private static JsonObject Data => ServiceFile.Read(FileName, () => new JsonObject { ["status"] = 1, ["data"] = new JsonArray() });

    /// <summary>Returns all mails. Ranking mails have no title and no id to recognize them by, so they are delivered once and then removed.</summary>
    public static JsonNode CreateReply()
    {
        var reply = Data.DeepClone();
        Remove(mail => mail.Property("title") == null);
        return reply;
    }

    public static JsonObject Delete(string[] ids)
    {
        Remove(mail => ids.Contains(mail.Text("id")));
        return new JsonObject { ["status"] = 1 };
    }

    private static void Remove(Func<JsonNode?, bool> matches)
    {
        if (Data.Property("data") is not JsonArray mails) return;
        var removedCount = mails.RemoveAll(matches);
        if (removedCount > 0) ServiceFile.Save(FileName);
    }
}
