namespace Game.Framework;

/// <summary>Writes the errors of test builds to a file, and reports the worst ones to the publisher.</summary>
public sealed class UUILogCollect : Component
{
    private const string SetAsideKey = "log_version_iiiii";
    private const string Line = "--------------";

    private static readonly string[] listeners =
        ["stackoverflowexception", "outofmemoryexception", "platformnotsupportedexception", "androidjavaexception"];
    private static readonly string[] SuspiciousWords = ["Null", "Miss", "Exception"];
    private static UUILogCollect? instance;

    /// <summary>Set by the server.</summary>
    public bool NeedSendToServer { get; set; } = true;

    public static UUILogCollect? Instance => instance.OrNull();

    protected override void OnCreated() => instance = this;

    protected override void OnStarted() => Log.Line += (level, text) => ParseLog(text, "", level);

    public void ParseLog(string condition, string stackTrace, LogLevel type)
    {
        if (NeedSendToServer && ULogPageManager.isNewSDK && listeners.Any(word => Holds(condition, word) || Holds(stackTrace, word)))
        {
            UTervolk.Instance?.recordErrorLog($"{condition}=>{stackTrace}");
        }
        if (!UTervolk.InEditor && !USDKUtils.UChannelID.IsTestChannel) return;
        if (type == LogLevel.Error || SuspiciousWords.Any(stackTrace.Contains)) WriteToFile(condition + Line + stackTrace + Line);
    }

    public void WriteToFile(string message)
    {
        if (message == "") return;
        try
        {
            var folder = Path.Combine(UPathConfig.getDirPath(UConfigType.IMAGE), Texts.Of(UTervolk.Instance?.appId ?? 0));
            Directory.CreateDirectory(folder);
            var file = Path.Combine(folder, "log.txt");
            SetAside(folder, file);
            File.AppendAllText(file, $"{message}{Texts.Of(Time.Clock.Now)}\n\n");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // This runs inside the log's event, which isn't raised again for this line.
            DravoLog.Warning("the log file can't be written: " + error.Message);
        }
    }

    /// <summary>Runs once per player: an existing log file is kept under another name before the first entry.</summary>
    private static void SetAside(string folder, string file)
    {
        if (UPlayerUtils.GetInt(SetAsideKey, 0) != 0) return;
        if (File.Exists(file))
        {
            var number = 0;
            while (File.Exists(BackUp(number))) number++;
            File.Move(file, BackUp(number));
        }
        UPlayerUtils.Save(SetAsideKey, 1);

        string BackUp(int number) => Path.Combine(folder, $"log_back_{number}.txt");
    }

    private static bool Holds(string text, string word) => text.Contains(word, StringComparison.OrdinalIgnoreCase);
}
