namespace Game.Battle;

/// <summary>The finisher on beaten monsters, and the combo counter.</summary>
public sealed partial class GameControl
{
    private const int maxKoTimes = 3;
    private const float koCD = 60;
    private const int koRate = 20;

    /// <summary>Maximum seconds between two hits of one combo.</summary>
    public float PlayerComoIntervalTm = 2.5f;
    public float keepKOBtnTm = 5;

    public Enemy? KOEnemy;
    public int curPlayerCombo { get; private set; }

    private bool isCountKOTime;
    private float endKOTime;
    private float canKoTm;
    private int curKoTimes;
    private float curPlayerComoIntervalTm;

    /// <summary>Draws whether a monster that has just been beaten may wait for the finisher, and counts those that do.</summary>
    public bool CheckCanKo()
    {
        if (curKoTimes >= maxKoTimes || Time.Now < canKoTm || Dice.Int(0, 100) > koRate) return false;
        canKoTm = Time.Now + koCD;
        curKoTimes++;
        return true;
    }

    public void SetCountKOTime(bool isStart)
    {
        if (isStart && KOEnemy == null) return;
        isCountKOTime = isStart;
        if (isStart)
        {
            endKOTime = Time.Now + keepKOBtnTm;
        }
        else if (KOEnemy.Exists())
        {
            KOEnemy.IsWaitForKO = false;
            KOEnemy.ChangeStateOut(Enemy.StateType.Back);
        }
        SetLaserCountKOTime(isStart);
    }

    /// <summary>Releases the finisher's target when its hero leaves, so that another can be finished. A monster still waiting is kept.</summary>
    public void ReleaseFinisherTarget()
    {
        if (!isCountKOTime) KOEnemy = null;
    }

    /// <summary>Reports to the screens whether a monster waits for the finisher, whatever <paramref name="isStart"/> says.</summary>
    public void SetLaserCountKOTime(bool isStart) => UGameEventDispatcher.dispatcherEvent(this, new NoticeUIKO(isCountKOTime));

    public void SetAddCombo()
    {
        curPlayerCombo++;
        curPlayerComoIntervalTm = PlayerComoIntervalTm;
        curPlayer?.ComboAddDamage();
        UGameEventDispatcher.dispatcherEvent(this, new PlayerComboEvent(curPlayerCombo));
    }

    private void TickKo()
    {
        if (!isCountKOTime) return;
        var isStillWaiting = Time.Now < endKOTime && KOEnemy is { Object.ActiveInTree: true }
            && CameraManager.Instance is { } camera && camera.CheckInCamera(KOEnemy.Transform, 0);
        if (isStillWaiting) return;
        SetCountKOTime(isStart: false);
        KOEnemy = null;
    }

    private void TickCombo()
    {
        if (curPlayerComoIntervalTm <= 0) return;
        curPlayerComoIntervalTm -= Time.Step;
        if (curPlayerComoIntervalTm > 0) return;
        curPlayerCombo = 0;
        curPlayerComoIntervalTm = 0;
        curPlayer?.ClearComboDamage();
    }
}
