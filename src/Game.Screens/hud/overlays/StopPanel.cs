namespace Game.Screens;

/// <summary>The pause screen: sound settings, the keys, and the way out of the battle.</summary>
public sealed class StopPanel : UPanelBase<StopPanel>
{
    private const float VolumeThreshold = 0.5f;

    public Toggle musicSwitch;
    public Toggle soundSwitch;
    public Text txt_level;
    public Text txt_levelName;

    private static SoundManager Sound => SoundManager.self;

    public static void Show()
    {
        USDKManager.Instance.sdkInstance.OnGamePause();
        Open().Init();
    }

    public void Init()
    {
        musicSwitch.SetQuietly(Sound.bgAS.volume > VolumeThreshold);
        soundSwitch.SetQuietly(Sound.effectAS.volume > VolumeThreshold);
        var story = StoryLine.Current;
        var isStory = DataManager.Instance.gameMode == GameMode.剧情;
        txt_level.text = isStory ? $"{StoryLine.PageOf(story.SelectedLevel + 1) + 1}-{StoryLine.IndexOnPage(story.SelectedLevel + 1) + 1}" : "";
        txt_levelName.text = isStory ? story.LevelItems[story.SelectedLevel].levelName : ModeRules.Current.Name;
    }

    public void OnClickToSwitchMusic(bool isOn) => Sound.SetBgAudioVolume(isOn ? 1 : 0);

    public void OnClickToSwitchSound(bool isOn)
    {
        var volume = isOn ? 1 : 0;
        Sound.SetEffectAudioVolume(volume);
        Sound.SetSpeakAudioVolume(volume);
        Sound.SetTeachAudioVolume(volume);
    }

    public override void OnClose() => PanelAnim.Close(this, () => HidePanelSelf(destroyOnHide: true));

    public void OnClickToExit()
    {
        var profile = DataManager.Instance;
        if (profile.gameMode == GameMode.无尽) profile.EndlessAutoFight = 0;
        BattleExit.Leave(this, BattleExit.Home);
    }

    /// <summary>The fight continues when this screen closes, unless something else still holds it.</summary>
    protected override void _OnEnable() => GameSpeed.Hold(this, SpeedReason.Pause, scale: 0);
}
