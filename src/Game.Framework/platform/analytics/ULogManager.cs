using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>Builds log records about play, spending and payments, one at a time, and passes them to the publisher's log class.</summary>
public sealed partial class ULogManager
{
    private int[]? logsFlag;
    private JavaClass? mLogJavaCls;
    private JsonObject? logData;

    private static UTervolk? Bridge => UTervolk.Instance;
    private static bool IsOffline => Bridge is not { IsHaveInternet: true };
    private static int CurrentLevel => Bridge?.GetGameLevel(isMaxLeve: false) ?? UTervolk.NoLevel;
    private static int HighestLevel => Bridge?.GetGameLevel(isMaxLeve: true) ?? 0;

    public void Initialize()
    {
        Bridge?.initLogFlag(onGotInitLog);
        if (USDKLinker.Instance is not { isQNGame: true }) mLogJavaCls = JavaClass.Find(JavaClass.LogApi);
        Log.Info($"mLogJavaCls:{mLogJavaCls}");
        if (UPayment.Instance is { } payment) payment.onPayEvent += OnPayResult;
    }

    /// <summary>Whether the publisher has enabled this kind of record.</summary>
    public bool IsLogOn(int logType) => logsFlag != null && logType >= 1 && logType <= logsFlag.Length && logsFlag[logType - 1] == 1;

    public void onGotInitLog(string text)
    {
        var reply = Json.Read(text);
        if (reply.Text("status") != "1" || reply.Property("data") is not JsonArray { Count: > 0 } flags) return;
        logsFlag = [.. flags.Select(flag => Texts.ToInt(flag.Text()))];
    }

    public void InitLog(int type)
    {
        logData = [];
        mLogJavaCls?.Call("initLogT", type);
    }

    public void CallMethod(string method, string value) => SetField(method, value, value, "string");
    public void CallMethod(string method, int value) => SetField(method, value, value, "int");
    public void CallMethod(string method, float value) => SetField(method, value, value, "float");

    public void SendLog(int type)
    {
        mLogJavaCls?.Call("sendLogT", type, nameof(OnSendLogResult));
        DravoLog.Log("sendLog : " + (logData == null ? "日志信息为空?" : Json.Write(logData)));
    }

    /// <summary>The log class requires a method for its result, but the result isn't needed.</summary>
    public void OnSendLogResult(string text) { }

    /// <summary>Sets one field. If that fails, the error is logged and the record is sent without the field.</summary>
    private void SetField(string method, object value, JsonNode node, string typeName)
    {
        try
        {
            mLogJavaCls?.Call(method, value);
        }
        catch (Exception error)
        {
            DravoLog.Warning($"调用日志方法({typeName}) :: ", method, " 发生了错误。", error.Message);
        }
        logData ??= [];
        logData[method] = node;
    }
}
