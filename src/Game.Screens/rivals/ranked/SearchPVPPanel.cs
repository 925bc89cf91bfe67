using System.Collections;

namespace Game.Screens;

/// <summary>A window that waits for a rival, then starts the fight.</summary>
public sealed class SearchPVPPanel : UPanelBase<SearchPVPPanel>
{
    public Text totalTimeText;
    public Text remainTimeText;
    public float waitSecondMin = 3;
    public float waitSecondsMax = 8;

    public static void Show() => Open().RefreshPanel();

    public void RefreshPanel() => RestartRoutine(nameof(WaittingForStart));

    public override void OnClose()
    {
        HidePanelSelf(destroyOnHide: true);
        PVPPreparePanel.Instance?.StopWaiting();
    }

    /// <summary>The expected time that is shown and the actual one are drawn separately.</summary>
    private IEnumerator WaittingForStart()
    {
        var expectedSeconds = RandomSeconds();
        var waitSeconds = RandomSeconds();
        totalTimeText.text = Language.Of("预计时间{0}秒", expectedSeconds);
        for (var elapsedSeconds = 0; elapsedSeconds < waitSeconds; elapsedSeconds++)
        {
            remainTimeText.text = Language.Of("{0}秒", elapsedSeconds);
            yield return Wait.Seconds(1);
        }
        OnClose();
        UPanelManager.Instance!.HidePanel<PVPPreparePanel>();
        LoadingPanel.EnterBattle();
    }

    private int RandomSeconds() => (int)Dice.Float(waitSecondMin, waitSecondsMax);
}
