namespace Game;

/// <summary>
/// Mails in saved texts: fields with "_" between them, records with ";". Where names, titles and bodies hold these marks themselves,
/// characters that nobody types stand in for them.
/// </summary>
internal static class MailText
{
    private const char FieldMark = '\u0001';
    private const char RecordMark = '\u0002';

    public static string Pack(string text) => text.Replace('_', FieldMark).Replace(';', RecordMark);
    public static string Unpack(string text) => text.Replace(FieldMark, '_').Replace(RecordMark, ';');

    public static string[] Records(string text) => text.Split(';', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The first numbers of a record; null, with a word in the log, when they aren't all there.</summary>
    public static int[]? Numbers(string record, int count)
    {
        var fields = record.Split('_');
        var numbers = new int[count];
        for (var i = 0; i < count; i++)
        {
            if (i < fields.Length && int.TryParse(fields[i], out numbers[i])) continue;
            DravoLog.Error($"a mail holds something unreadable: {record}");
            return null;
        }
        return numbers;
    }
}
