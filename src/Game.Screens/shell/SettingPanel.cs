using System.Collections;

namespace Game.Screens;

/// <summary>The settings: sound, what only a desktop needs, help and about.</summary>
public sealed partial class SettingPanel : UPanelBase<SettingPanel>
{
    private const float ScrollSeconds = 0.2f;
    private const float BottomTolerance = 0.1f;

    public SceneObject voiceOn;
    public SceneObject voiceOff;
    public SceneObject settingPanel;
    public SceneObject helpPanel;
    public SceneObject aboutPanel;
    /// <summary>The title of the open page.</summary>
    public Text txt_title;
    public Text help;
    public Text about;
    public ScrollView settingScrollRect;
    /// <summary>Shown while there is more to scroll to.</summary>
    public SceneObject btn_down;

    private bool IsAtBottom => MathF.Abs(settingScrollRect.VerticalPosition) < BottomTolerance;

    protected override void OnStarted()
    {
        ShowSettings();
        ShowVoice();
        volume.value = DesktopSettings.Volume;
        help.text = USDKUtils.UCommon.HelpText;
        about.text = $"{USDKUtils.UCommon.AboutText}\n\n{Credits.Read()}";
    }

    public void OnClickToSwitchVoice()
    {
        var sounds = SoundManager.self;
        if (sounds.beAllSoundPlay)
        {
            sounds.SetAllSoundStop();
        }
        else
        {
            sounds.SetEffectAC(sounds.click);
            sounds.SetAllSoundPlay();
        }
        ShowVoice();
    }

    public void OnClickToHelp() => ShowPage(helpPanel, "帮助");

    public void OnClickToAbout() => ShowPage(aboutPanel, "关于");

    /// <summary>Leads from a text page back to the settings, and from there out.</summary>
    public override void OnClose()
    {
        if (settingPanel.ActiveSelf) PanelAnim.Close(this, () => HidePanelSelf(destroyOnHide: true));
        else ShowSettings();
    }

    public void OnClickToOperationChangeDown()
    {
        if (IsAtBottom) return;
        SoundManager.self.SetEffectAC(SoundManager.self.click);
        StartRoutine(OperationChangeDown());
    }

    private IEnumerator OperationChangeDown()
    {
        for (var timer = 0f; timer < ScrollSeconds; timer += Time.Step)
        {
            settingScrollRect.VerticalPosition *= 1 - timer / ScrollSeconds;
            yield return null;
        }
    }

    private void ShowSettings() => ShowPage(settingPanel, "设置");

    private void ShowPage(SceneObject page, string title)
    {
        txt_title.text = title;
        foreach (var candidate in (SceneObject[])[settingPanel, helpPanel, aboutPanel]) candidate.SetActive(candidate == page);
    }

    private void ShowVoice()
    {
        voiceOn.SetActive(SoundManager.self.beAllSoundPlay);
        voiceOff.SetActive(!SoundManager.self.beAllSoundPlay);
    }
}
