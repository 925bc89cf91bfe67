namespace Game.Battle;

/// <summary>The gas meter of ranked duels. A full meter can be spent on a burst, which makes the hero invincible for a moment.</summary>
public sealed partial class Player
{
    private const float gasMax = 100;
    private const int gasPointMax = 3;
    /// <summary>A rival with less life than this doesn't use his burst any more.</summary>
    private const float MinRivalHealthFraction = 0.05f;

    public SceneObject? gasEffect;
    public NormalSkill? gasSkill;
    public float gasAddWithAttack = 1;
    public float gasAddWithHurt = 1;
    public float gasTm = 3;
    public float gasCD = 10;

    private float curGas;
    private int gasPoint = 1;
    private float gasEndTm;
    public float gasCDEndTm;

    public bool isExplosiveGas { get; private set; }

    private bool ReportsGas => IsUser && DataManager.Instance.gameMode == GameMode.PVP;

    public float CurGas
    {
        get => curGas;
        set
        {
            curGas = value;
            if (ReportsGas) UGameEventDispatcher.dispatcherEvent(this, new GasValueChange(curGas / gasMax));
        }
    }

    public int GasPoint
    {
        get => gasPoint;
        set
        {
            gasPoint = value;
            if (ReportsGas) UGameEventDispatcher.dispatcherEvent(this, new GasPointChange(gasPoint));
        }
    }

    public override void AddGas(float addValue)
    {
        if (gasPoint >= gasPointMax) return;
        CurGas = curGas + addValue;
        if (curGas < gasMax) return;
        GasPoint = gasPoint + 1;
        CurGas = curGas - gasMax;
        if (ReportsGas) SoundManager.Play("energyAC");
    }

    public bool CheckGasValue() => gasPoint > 0 && Time.Now >= gasCDEndTm && curHp > 0;

    public bool CheckExplosiveEnable()
        => roleBaseType != RoleBaseType.PVPPlayer || (stateType != PlayerStateType.Floating && curHp / HP > MinRivalHealthFraction);

    public void SetExplosiveGas()
    {
        if (DataManager.Instance.gameMode != GameMode.PVP || !animator.Enabled || !CheckGasValue()) return;
        GasPoint = gasPoint - 1;
        PVPExplosive();
    }

    /// <summary>Performs the burst, without any check or cost.</summary>
    public void PVPExplosive()
    {
        isExplosiveGas = true;
        gasEndTm = Time.Now + gasTm;
        gasCDEndTm = Time.Now + gasCD;
        ReturnToMiddleLane();
        gasEffect?.Show();
        SetAnimation(PlayerStateType.ExplosiveGas);
        if (IsUser) UGameEventDispatcher.dispatcherEvent(this, new PlayerExplosiveGas(gasCD));
    }

    private void ResetGas()
    {
        GasPoint = 1;
        CurGas = 0;
    }

    private void EndGas()
    {
        isExplosiveGas = false;
        ShowInvincible(false);
        gasEffect?.Hide();
    }
}
