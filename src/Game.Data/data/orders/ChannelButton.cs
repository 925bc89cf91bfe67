namespace Game.Data;

/// <summary>The login button of a partner shop. It is only shown in builds for that shop, until the player has logged in.</summary>
public sealed class ChannelButton : Component
{
    public TypeChannel m_type;

    public static readonly List<ChannelButton> s_listChannelButton = [];

    private bool IsForThisBuild => m_type == TypeChannel.Type360 && USDKUtils.curChannel == UGameChannel.奇虎360;

    public static void RefreshButton()
    {
        s_listChannelButton.RemoveAll(static button => !button.Exists());
        foreach (var button in s_listChannelButton)
        {
            if (button.IsForThisBuild) button.Object.SetActive(!MissionorderInterface.s_isLogin);
        }
    }

    public void OnClickChannel()
    {
        if (m_type == TypeChannel.Type360) USDKManager.Instance.sdkInstance.Login();
    }

    protected override void OnCreated()
    {
        s_listChannelButton.Add(this);
        if (!IsForThisBuild) Object.Hide();
    }

    protected override void OnEnabled() => RefreshButton();
}
