namespace Game.Data;

/// <summary>
/// Escapes texts for saved mails, where "_" separates fields and ";" separates records. Within names, titles and bodies, control characters
/// replace these two.
/// </summary>
internal static class MailText
{
    private const char FieldMark = '\u0001';
    private const char RecordMark = '\u0002';

    public static string Pack(string text) => text.Replace('_', FieldMark).Replace(';', RecordMark);
    public static string Unpack(string text) => text.Replace(FieldMark, '_').Replace(RecordMark, ';');
}
