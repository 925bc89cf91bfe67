using System.Collections;

namespace Game;

/// <summary>Sound, help and about.</summary>
public sealed class SettingPanel : UPanelBase<SettingPanel>
{
    private const float ScrollSeconds = 0.2f;
    private const float AtBottom = 0.1f;

    public SceneObject voiceOn;
    public SceneObject voiceOff;
    public SceneObject settingPanel;
    public SceneObject helpPanel;
    public SceneObject aboutPanel;
    public Text help;
    public Text about;
    public ScrollView settingScrollRect;

    protected override void OnStarted()
    {
        ShowPage(settingPanel);
        ShowVoice();
        help.text = USDKUtils.UCommon.HelpText;
        about.text = USDKUtils.UCommon.AboutText;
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

    public void OnClickToHelp() => Turn(helpPanel);

    public void OnClickToAbout() => Turn(aboutPanel);

    /// <summary>From a text page back to the settings, from there out.</summary>
    public void OnClose()
    {
        SoundManager.self.SetEffectAC(SoundManager.self.exit);
        if (settingPanel.ActiveSelf) PanelAnim.Close(this, () => HidePanelSelf(true));
        else ShowPage(settingPanel);
    }

    public void OnClickToOperationChangeDown()
    {
        if (MathF.Abs(settingScrollRect.VerticalPosition) < AtBottom) return;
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

    private void Turn(SceneObject page)
    {
        SoundManager.self.SetEffectAC(SoundManager.self.click);
        ShowPage(page);
    }

    private void ShowPage(SceneObject page)
    {
        foreach (var each in (SceneObject[])[settingPanel, helpPanel, aboutPanel]) each.SetActive(each == page);
    }

    private void ShowVoice()
    {
        voiceOn.SetActive(SoundManager.self.beAllSoundPlay);
        voiceOff.SetActive(!SoundManager.self.beAllSoundPlay);
    }
}
