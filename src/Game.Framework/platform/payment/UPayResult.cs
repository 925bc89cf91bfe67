namespace Game.Framework;

public enum UPayResultCode { 计费成功 = 1, 计费中, 配置未找到, 计费失败, 金币不足, 钻石不足 }

/// <summary>The outcome of a purchase.</summary>
public sealed class UPayResult
{
    public UPayResultCode code;
    public string message = "";
}
