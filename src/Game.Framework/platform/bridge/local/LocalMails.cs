using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>The mailbox. It is empty unless someone edits its file: "data" lists mails with id, title, content and value.</summary>
internal static class LocalMails
{
    private const string FileName = "mails";

    public static int Count => Data.Property("data").Items().Count();

    private static JsonObject Data => ServiceFile.Read(FileName, () => new JsonObject { ["status"] = 1, ["data"] = new JsonArray() });

    /// <summary>Returns all mails. Ranking mails have no title and no id to recognise them by, so they are delivered once and then removed.</summary>
    public static JsonNode CreateReply()
    {
        var reply = Data.DeepClone();
        if (Data.Property("data") is JsonArray mails && mails.RemoveAll(mail => mail.Property("title") == null) > 0) ServiceFile.Save(FileName);
        return reply;
    }

    public static JsonObject Delete(string[] ids)
    {
        if (Data.Property("data") is JsonArray mails && mails.RemoveAll(mail => ids.Contains(mail.Text("id"))) > 0) ServiceFile.Save(FileName);
        return new JsonObject { ["status"] = 1 };
    }
}
