namespace Game.Framework;

/// <summary>Writes the errors of test builds to a file, and reports the worst ones to the publisher.</summary>
public sealed class UUILogCollect : Component
{
    private const string OldLogBackedUpKey = "log_version_iiiii";
    private const string Separator = "--------------";

    /// <summary>The errors that are reported to the publisher.</summary>
    private static readonly string[] listeners =
        ["stackoverflowexception", "outofmemoryexception", "platformnotsupportedexception", "androidjavaexception"];
    private static readonly string[] SuspiciousWords = ["Null", "Miss", "Exception"];
    private static UUILogCollect? instance;

    /// <summary>Set by the server.</summary>
    public bool NeedSendToServer { get; set; } = true;

    public static UUILogCollect? Instance => instance.OrNull();

    protected override void OnCreated() => instance = this;

    protected override void OnStarted() => Log.LineWritten += (level, text) => ParseLog(text, "", level);

    public void ParseLog(string condition, string stackTrace, LogLevel type)
    {
        if (NeedSendToServer && ULogPageManager.isNewSDK && listeners.Any(word => HasWord(condition, word) || HasWord(stackTrace, word)))
        {
            UTervolk.Instance?.recordErrorLog($"{condition}=>{stackTrace}");
        }
        if (!UTervolk.InEditor && !USDKUtils.UChannelID.IsTestChannel) return;
        if (type == LogLevel.Error || SuspiciousWords.Any(stackTrace.Contains)) WriteToFile(condition + Separator + stackTrace + Separator);
    }

    public void WriteToFile(string message)
    {
        if (message == "") return;
        try
        {
            var folder = Path.Combine(UPathConfig.getDirPath(UConfigType.IMAGE), Texts.Of(UTervolk.Instance?.appId ?? 0));
            Directory.CreateDirectory(folder);
            var logPath = Path.Combine(folder, "log.txt");
            BackUpOldLog(folder, logPath);
            File.AppendAllText(logPath, $"{message}{Texts.Of(Time.Clock.Now)}\n\n");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // This runs inside the log's event, which isn't raised again for this line.
            DravoLog.Warning("the log file can't be written: " + error.Message);
        }
    }

    /// <summary>Runs once per player: an existing log file is kept under another name before the first entry.</summary>
    private static void BackUpOldLog(string folder, string logPath)
    {
        if (UPlayerUtils.GetInt(OldLogBackedUpKey, 0) != 0) return;
        if (File.Exists(logPath))
        {
            var backupNumber = 0;
            while (File.Exists(GetBackupPath(backupNumber))) backupNumber++;
            File.Move(logPath, GetBackupPath(backupNumber));
        }
        UPlayerUtils.Save(OldLogBackedUpKey, 1);

        string GetBackupPath(int backupNumber) => Path.Combine(folder, $"log_back_{backupNumber}.txt");
    }

    private static bool HasWord(string text, string word) => text.Contains(word, StringComparison.OrdinalIgnoreCase);
}
