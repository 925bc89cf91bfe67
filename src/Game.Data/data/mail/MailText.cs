namespace Game.Data;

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
}
