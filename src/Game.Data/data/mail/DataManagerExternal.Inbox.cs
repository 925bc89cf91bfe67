namespace Game.Data;

public static partial class DataManagerExternal
{
    /// <summary>The mails in the inbox; with <paramref name="isDelect"/> without those that the player deleted.</summary>
    public static List<EmailInfo> GetHaveEmailInfo(this DataManager instance, bool isDelect)
        => instance.listInfo.FindAll(mail => mail.isHave == 1 && (!isDelect || mail.isDelect == 0));
}
