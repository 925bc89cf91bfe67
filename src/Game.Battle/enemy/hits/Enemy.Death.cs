namespace Game.Battle;

/// <summary>How it dies, and every other way in which it leaves the fight.</summary>
public abstract partial class Enemy
{
    /// <summary>Souls that burst out of whoever was finished.</summary>
    public const string xueHun = "xueHun";
    private const float FastThrow = 10;

    public bool isDead { get; set; }
    /// <summary>Its life has run out, and everybody has heard of it.</summary>
    public bool isNoHp { get; set; }
    public float deadTm { get; set; }
    /// <summary>Nobody can strike it any more, though it may still fall or lie there.</summary>
    public bool IsSpent => isNoHp && Time.Now >= deadTm;
    /// <summary>The last one of the level dies for the camera.</summary>
    public bool isLastEnemy { get; set; }
    public bool isSetOnceWhenWin { get; set; }
    public bool hasDrop { get; set; }
    public bool isKilledByKo { get; set; }

    public int GetDeadI()
    {
        if (flyDeadI >= 0 && (MathF.Abs(curSpeedZ) >= FastThrow || curSpeedY > 0 || !isGround)) return flyDeadI;
        return normalDeadIs.Length == 0 ? 0 : normalDeadIs[Dice.Int(0, normalDeadIs.Length)];
    }

    public virtual void SetDeadEffect()
    {
        // Nobody leaves uncounted, whatever took the last of his life.
        if (curHp <= 0) RunOutOfHp();
        var at = (animatorTF ?? animator.Transform).Position;
        if (!hasDrop)
        {
            DataManager.Instance.fightPool.Spawn(deadEffect, at);
            if (isKilledByKo) DataManager.Instance.fightPool.Spawn(xueHun, at)?.Object.Get<ItemoMoveFly>()?.Explode();
        }
        var coins = Transform.Position;
        if (dropId == -1 || EnemyDropManager.Intance is not { } drops)
        {
            SetDisappear();
        }
        else if (!hasDrop)
        {
            hasDrop = true;
            drops.ShowDropItems(this);
        }
        isDead = true;
        EndDebuffs();
        DropCoins(coins);
    }

    /// <summary>Out of the fight and back to the pool.</summary>
    public void SetDisappear()
    {
        var wasCarrier = dropId != -1;
        GameControl.Instance?.RemoveEnemyInList(this);
        EndDebuffs();
        (hasDrop, dropId) = (false, -1);
        Object.Hide();
        // The level waits for whoever carries its drops, so his end is told however he left.
        if (wasCarrier) EnemyDropManager.Intance?.RemoveDropEnemy(this);
    }

    public virtual void StopAttackPlayer(StopReason stopReason)
    {
        if (isWaitForKO || stopReason == StopReason.None) return;
        if (stopReason == StopReason.游戏结束) ChangeState(StateType.Provocative);
        else if (!IsReason(stopReason) && isBorned && curStateType != StateType.ComeIdle && curHp > 0) ChangeState(StateType.GoAway);
    }

    /// <summary>The moment at which its life ran out: told once, and it counts.</summary>
    protected void RunOutOfHp()
    {
        if (isNoHp) return;
        isNoHp = true;
        deadTm = Time.Now + deadStayTm;
        GameControl.Instance?.UnregisterEnemysBorned(this);
        UGameEventDispatcher.dispatcherEvent(this, new KillEnemyEvent(enemyType));
    }

    /// <summary>Whoever falls or is thrown out of the stage won't come back: he counts as beaten, or his wave would never end.</summary>
    protected void LeaveStage()
    {
        if (enemyType != EnemyType.ThessikCoin)
        {
            ChangeCurHp(0, true);
            RunOutOfHp();
        }
        SetDisappear();
    }

    private void CheckToDead()
    {
        if (!IsSpent) return;
        // A show that he shares with the hero goes on to its end: up there, and before the beam.
        if (curStateType is StateType.Dead or StateType.Hurt or StateType.HurtDown or StateType.HurtBottom or StateType.SkyHurt
            or StateType.QTE or StateType.Laser) return;
        isDead = false;
        ChangeState(StateType.Dead);
    }

    private bool IsReason(StopReason reason) => reason switch
    {
        StopReason.佐尔凯勒踩踏 => enemyType == EnemyType.ZorKelb,
        StopReason.布拉克莫拳击 => enemyType is EnemyType.BrakmorEX or EnemyType.BrakmorBoss,
        StopReason.克雷尼斯夹击 => enemyType == EnemyType.Zorcrennith,
        StopReason.佐尔希尔斯尾巴缠绕 => enemyType == EnemyType.ZorSylth,
        _ => this is Boss,
    };

    private void ClickExitGameEvent()
    {
        SkillReduction();
        EndDebuffs();
        Object.Hide();
    }
}
