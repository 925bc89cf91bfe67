using System.Collections;

namespace Game.Screens;

/// <summary>
/// Somebody is on his way to help. Who it is has been drawn before: for some seconds he is only light, in the last one he takes colour.
/// </summary>
public sealed class SearchAiderPanel : UPanelBase<SearchAiderPanel>
{
    private const float ColourSeconds = 0.9f;

    public Text totalTimeText;
    public Text remainTimeText;
    public float waitSecondsMin = 5;
    public float waitSecondsMax = 20;
    /// <summary>What is left of the expected time.</summary>
    public Image clock;
    public UIModelItem partner;
    /// <summary>Shows him up to its upper edge.</summary>
    public UIRect colour;
    public float partnerHeight = 460;
    public SceneObject stranger;
    public Text txt_partner;
    /// <summary>Until his name is known.</summary>
    public SceneObject txt_state;

    private static DataManager Profile => DataManager.Instance;

    public static void Show() => Open().RefrehPanel();

    public void RefrehPanel()
    {
        StopRoutine(nameof(WaittingForStart));
        StartRoutine(nameof(WaittingForStart));
    }

    public IEnumerator WaittingForStart()
    {
        var expected = (int)Dice.Float(waitSecondsMin, waitSecondsMax);
        var (showWaitTime, waitTime) = (expected, (int)Dice.Float(waitSecondsMin, expected));
        totalTimeText.text = Language.Of("预计时间{0}秒", expected);
        SoundManager.self.SetPlayloopAC(Sounds.Clip("partner.hum"));
        for (; waitTime > 0; waitTime--, showWaitTime--)
        {
            remainTimeText.text = Language.Of("{0}秒", showWaitTime);
            Tween.Value(() => clock.fillAmount, left => clock.fillAmount = left, (showWaitTime - 1f) / expected, 1, clock);
            if (waitTime == 1) ShowPartner();
            else SoundManager.Play("partner.call");
            yield return Wait.Seconds(1);
        }
        Begin();
    }

    /// <summary>Nothing has been counted or spent yet.</summary>
    public override void OnClose() => HidePanelSelf(true);

    protected override void _OnDisable() => SoundManager.self.SetPlayloopAC(false);

    private void ShowPartner()
    {
        if (Profile.pvpHelper.AidPlayerUser is not { roleInfo: [var hero, ..] } aider) return;
        colour.Height = 0;
        partner.ShowUIModel(hero.roleId, hero.skinIndex, false);
        Tween.Value(() => colour.Height, height => colour.Height = height, partnerHeight, ColourSeconds, colour).OnDone(stranger.Hide);
        txt_state.Hide();
        txt_partner.text = aider.nickname ?? "";
        SoundManager.Play("partner.found");
    }

    private void Begin()
    {
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        UPanelManager.Instance.HidePanel<EquipLevelShowPanel>();
        OnClose();
        LoadingPanel.Show("Game", static () =>
        {
            Profile.CountMission(MissionEveryDay.宇宙试炼);
            Profile.EquipLevelTime++;
            UGameEventDispatcher.dispatcherEvent(null, new GameStartEvent(GameStartStep.ShowPlayer));
        });
    }
}
