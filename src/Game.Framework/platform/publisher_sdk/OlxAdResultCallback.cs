using System.Globalization;
using System.Runtime.CompilerServices;

namespace Game.Framework;

/// <summary>Waits on its own object for the result of one advert. Invalid messages are ignored.</summary>
public sealed class OlxAdResultCallback : Component
{
    public Action<bool, PushType, AdPlayResultCode, float>? OnResultEvt { get; set; }

    public void OnSuccess(string type) => Report(isSuccess: true, type, AdPlayResultCode.成功);
    public void OnVIPSkip(string type) => Report(isSuccess: true, type, AdPlayResultCode.VIP跳过);
    public void OnFail(string type) => Report(isSuccess: false, type, AdPlayResultCode.未知);
    public void OnSkip(string type) => Report(isSuccess: false, type, AdPlayResultCode.跳过);
    public void OnNoData(string type) => Report(isSuccess: false, type, AdPlayResultCode.无数据);
    public void OnPlaying(string type) => Report(isSuccess: false, type, AdPlayResultCode.其他广告播放中);
    public void OnLimit(string type) => Report(isSuccess: false, type, AdPlayResultCode.上限);

    /// <summary>"type_seconds".</summary>
    public void OnCD(string info) => ReportAmount(isSuccess: false, info, AdPlayResultCode.CD);
    /// <summary>"type_amount".</summary>
    public void OnKVTWallReward(string info) => ReportAmount(isSuccess: true, info, AdPlayResultCode.成功);

    private void Report(bool isSuccess, string type, AdPlayResultCode code, [CallerMemberName] string message = "")
    {
        Log.Info(message);
        Finish(isSuccess, type, code, value: 0);
    }

    private void ReportAmount(bool isSuccess, string info, AdPlayResultCode code, [CallerMemberName] string message = "")
    {
        Log.Info($"{message}:{info}");
        if (info.Split('_') is not [var type, var amount, ..]) return;
        if (float.TryParse(amount, CultureInfo.InvariantCulture, out var value)) Finish(isSuccess, type, code, value);
    }

    private void Finish(bool isSuccess, string type, AdPlayResultCode code, float value)
    {
        if (!int.TryParse(type, CultureInfo.InvariantCulture, out var typeId)) return;
        Object.Destroy();
        OnResultEvt?.Invoke(isSuccess, (PushType)typeId, code, value);
    }
}
