namespace Game.Framework;

/// <summary>Listener for messages to the publisher's library.</summary>
public interface SDKCallback
{
    void OnMailCountChanged(int count);
    void UseUIMode(int modeId);
    /// <summary>Items that the server grants or takes away, with the raw message.</summary>
    void OnGotServerData(string data, List<GRewardItem> items);
    void JumpPage(string data);
    void ShowTips(string tip);
}
