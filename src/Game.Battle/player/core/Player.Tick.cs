using System.Numerics;

namespace Game.Battle;

/// <summary>The hero's timers, and damage statistics for a training dummy.</summary>
public sealed partial class Player
{
    private const float UnlimitedBarSeconds = 20000;

    public float period = 60;

    private bool checkNum;
    private int normalVal;
    private int showTimes;
    private float showValTm;
    private Transform? myHp;

    /// <summary>Logs the damage that the hero takes in each period.</summary>
    public bool CheckNum
    {
        set
        {
            checkNum = value;
            if (value)
            {
                showValTm = Time.Now + period;
                normalVal = 0;
                showTimes = 0;
            }
        }
    }

    /// <summary>Used for pets.</summary>
    public float showBloodtime { get; private set; } = -1;

    private void CountDamage()
    {
        if (!checkNum || Time.Now < showValTm) return;
        showValTm += period;
        showTimes++;
        Log.Error($"******主角第{showTimes}次******");
        Log.Info($"受到的伤害是{normalVal}");
        normalVal = 0;
    }

    private void Timetick()
    {
        curAtkTime -= Time.Step;
        curJumpAtkTime -= Time.Step;
        if (isExplosiveGas && DataManager.Instance.gameMode == GameMode.PVP && Time.Now >= gasEndTm) EndGas();
        foreach (var slot in skills)
        {
            if (slot.MidSkill is { cdTm: > 0 } skill) skill.cdTm -= Time.Step;
        }
        TickPassives();
    }

    /// <summary>Shows the life bar over a companion's head.</summary>
    public void ShowBlood()
    {
        var height = head.LocalPosition.Y + Dice.Float(0, 0.2f);
        if (!myHp.Exists())
        {
            if (GameControl.Instance is not { biontHpObj: { Length: > 0 } barTemplate }) return;
            var position = Transform.Position + new Vector3(0, height, 0);
            myHp = DataManager.Instance.uiPool?.Spawn(barTemplate, position, Quaternion.Identity, null, isAutoShow: false, isAdd: false);
            showBloodtime = UnlimitedBarSeconds;
            myHp?.Object.Get<BiontHp>()?.InitHp(this, height);
        }
        else if (!myHp.Object.ActiveInTree && CameraManager.Instance is { IsUsualView: true })
        {
            myHp.Object.Get<BiontHp>()?.InitHp(this, height);
            myHp.Object.Show();
        }
    }

    internal void HideBlood()
    {
        if (myHp.Exists()) myHp.Object.Hide();
    }
}
