using System.Text.Json.Nodes;

namespace Game;

/// <summary>The mailbox, empty unless somebody writes into its file: "data" lists mails with id, title, content and value.</summary>
internal static class LocalMails
{
    private const string FileName = "mails";

    public static int Count => Data.At("data").Items().Count();

    private static JsonObject Data => ServiceFile.Read(FileName, () => new JsonObject { ["status"] = 1, ["data"] = new JsonArray() });

    public static JsonNode Reply() => Data;

    public static JsonObject Delete(string[] ids)
    {
        if (Data.At("data") is JsonArray mails && mails.RemoveAll(mail => ids.Contains(mail.Text("id"))) > 0) ServiceFile.Save(FileName);
        return new JsonObject { ["status"] = 1 };
    }
}
