namespace Game.Framework;

/// <summary>Who wants to hear what the publisher's library is told.</summary>
public interface SDKCallback
{
    void OnMailCountChanged(int count);
    void UseUIMode(int modeId);
    /// <summary>Items that the server gives or takes, with its message as it came.</summary>
    void OnGotServerData(string data, List<GRewardItem> items);
    void JumpPage(string data);
    void ShowTips(string tip);
}
