using System.Collections;

namespace Game.Screens;

/// <summary>
/// The search for a partner, who was already drawn before. For some seconds only a silhouette is visible; in the last second the partner
/// appears in color.
/// </summary>
public sealed class SearchAiderPanel : UPanelBase<SearchAiderPanel>
{
    private const float RevealSeconds = 0.9f;

    public Text totalTimeText;
    public Text remainTimeText;
    public float waitSecondsMin = 5;
    public float waitSecondsMax = 20;
    /// <summary>The share of the expected time that is left.</summary>
    public Image clock;
    public UIModelItem partner;
    /// <summary>Reveals the partner up to the upper edge of this rectangle.</summary>
    public UIRect colour;
    public float partnerHeight = 460;
    public SceneObject stranger;
    public Text txt_partner;
    /// <summary>Shown until the partner's name is known.</summary>
    public SceneObject txt_state;

    private static DataManager Profile => DataManager.Instance;

    public static void Show() => Open().RefrehPanel();

    public void RefrehPanel() => RestartRoutine(nameof(WaittingForStart));

    public IEnumerator WaittingForStart()
    {
        var expectedSeconds = (int)Dice.Float(waitSecondsMin, waitSecondsMax);
        var shownSeconds = expectedSeconds;
        // The partner is found earlier than expected.
        var remainingSeconds = (int)Dice.Float(waitSecondsMin, expectedSeconds);
        totalTimeText.text = Language.Of("预计时间{0}秒", expectedSeconds);
        SoundManager.self.SetPlayloopAC(Sounds.Clip("partner.hum"));
        while (remainingSeconds > 0)
        {
            remainTimeText.text = Language.Of("{0}秒", shownSeconds);
            Tween.Value(() => clock.fillAmount, fill => clock.fillAmount = fill, (shownSeconds - 1f) / expectedSeconds, 1, clock);
            if (remainingSeconds == 1) ShowPartner();
            else SoundManager.Play("partner.call");
            yield return Wait.Seconds(1);
            remainingSeconds--;
            shownSeconds--;
        }
        StartBattle();
    }

    /// <summary>The search can be cancelled freely: the battle is only counted once it begins.</summary>
    public override void OnClose() => HidePanelSelf(destroyOnHide: true);

    protected override void _OnDisable() => SoundManager.self.SetPlayloopAC(isPlay: false);

    private void ShowPartner()
    {
        if (Profile.pvpHelper.AidPlayerUser is not { roleInfo: [var hero, ..] } aider) return;
        colour.Height = 0;
        partner.ShowUIModel(hero.roleId, hero.skinIndex, async: false);
        Tween.Value(() => colour.Height, height => colour.Height = height, partnerHeight, RevealSeconds, colour).OnDone(stranger.Hide);
        txt_state.Hide();
        txt_partner.text = aider.nickname ?? "";
        SoundManager.Play("partner.found");
    }

    private void StartBattle()
    {
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        UPanelManager.Instance.HidePanel<EquipLevelShowPanel>();
        OnClose();
        LoadingPanel.Show("Game", static () =>
        {
            Profile.CountMission(MissionEveryDay.宇宙试炼);
            Profile.EquipLevelTime++;
            UGameEventDispatcher.dispatcherEvent(sender: null, new GameStartEvent(GameStartStep.ShowPlayer));
        });
    }
}
