namespace Game.Screens;

/// <summary>How loud, in which language, how large.</summary>
public sealed partial class SettingPanel
{
    private const string Chinese = "zh_Hans";
    private const string English = "en";

    public Slider volume;
    public Toggle fullScreen;

    public void OnChangeVolume(float value) => DesktopSettings.Volume = value;

    public void OnSwitchFullScreen(bool isOn) => DesktopSettings.IsFullScreen = isOn;

    /// <summary>The title below is made anew in the other language, and this screen with it.</summary>
    public void OnClickToLanguage()
    {
        DesktopSettings.Language = DesktopSettings.Language == Chinese ? English : Chinese;
        UPanelManager.Instance!.ForgetScreens();
        MainPanel.Show();
        // Whoever hasn't agreed yet is asked first.
        if (!UPanelManager.Instance.IsOpen(nameof(UserPolicyPanel))) Open();
    }

    /// <summary>F11 works meanwhile, and so does the wheel.</summary>
    protected override void Update()
    {
        fullScreen.SetQuietly(DesktopSettings.IsFullScreen);
        btn_down.SetActive(!IsAtBottom);
    }
}
