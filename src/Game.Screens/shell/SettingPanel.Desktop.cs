namespace Game.Screens;

/// <summary>Volume, language and full screen.</summary>
public sealed partial class SettingPanel
{
    /// <summary>In the order in which the button goes through them. Its label in the template names them.</summary>
    private static readonly string[] Languages = ["zh_Hans", "en"];

    public Slider volume;
    public Toggle fullScreen;

    public void OnChangeVolume(float value) => DesktopSettings.Volume = value;

    public void OnSwitchFullScreen(bool isOn) => DesktopSettings.IsFullScreen = isOn;

    /// <summary>Changes the language, and creates the title below and this screen anew.</summary>
    public void OnClickToLanguage()
    {
        var nextIndex = Array.IndexOf(Languages, DesktopSettings.Language) + 1;
        DesktopSettings.Language = Languages[nextIndex % Languages.Length];
        UPanelManager.Instance!.UnloadAllPanels();
        MainPanel.Show();
        // A player who hasn't agreed to the terms yet is asked first.
        if (!UPanelManager.Instance.IsOpen(nameof(UserPolicyPanel))) Open();
    }

    /// <summary>The F11 key can change the full screen at any time, and the mouse wheel the scroll position.</summary>
    protected override void Update()
    {
        fullScreen.SetQuietly(DesktopSettings.IsFullScreen);
        btn_down.SetActive(!IsAtBottom);
    }
}
