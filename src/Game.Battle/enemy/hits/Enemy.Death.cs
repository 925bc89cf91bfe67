namespace Game.Battle;

/// <summary>The death of a monster, and every other way in which it leaves the fight.</summary>
public abstract partial class Enemy
{
    /// <summary>Effect of the souls that burst out of a monster killed by the finisher.</summary>
    public const string xueHun = "xueHun";
    private const float FastThrowSpeed = 10;

    public bool isDead { get; set; }
    /// <summary>Whether the monster's life has run out and its death has been reported.</summary>
    public bool isNoHp { get; set; }
    public float deadTm { get; set; }
    /// <summary>Whether a dead monster can't be hit any more, although it may still fall or lie there.</summary>
    public bool IsCorpse => isNoHp && Time.Now >= deadTm;
    /// <summary>The last monster of the level, which dies in the close-up.</summary>
    public bool isLastEnemy { get; set; }
    public bool isSetOnceWhenWin { get; set; }
    public bool hasDrop { get; set; }
    public bool isKilledByKo { get; set; }

    public int GetDeadI()
    {
        var isThrown = MathF.Abs(curSpeedZ) >= FastThrowSpeed || curSpeedY > 0 || !isGround;
        if (isThrown && flyDeadI >= 0) return flyDeadI;
        return normalDeadIs.Length == 0 ? 0 : normalDeadIs[Dice.Int(0, normalDeadIs.Length)];
    }

    /// <summary>Shows the effect, drops coins and loot, and removes a monster without loot. A victory also ends living monsters this way.</summary>
    public virtual void SetDeadEffect()
    {
        // Every death is counted, whatever took the last of the life.
        if (curHp <= 0) ReportDeath();
        var effectPosition = (animatorTF ?? animator.Transform).Position;
        if (!hasDrop)
        {
            DataManager.Instance.fightPool.Spawn(deadEffect, effectPosition);
            if (isKilledByKo) DataManager.Instance.fightPool.Spawn(xueHun, effectPosition)?.Object.Get<ItemoMoveFly>()?.Explode();
        }
        var coinPosition = Transform.Position;
        if (dropId == -1 || EnemyDropManager.Intance is not { } dropManager)
        {
            SetDisappear();
        }
        else if (!hasDrop)
        {
            hasDrop = true;
            dropManager.ShowDropItems(this);
        }
        isDead = true;
        EndDebuffs();
        DropCoins(coinPosition);
    }

    /// <summary>Removes the monster from the fight and returns it to the pool.</summary>
    public void SetDisappear()
    {
        var carriedLoot = dropId != -1;
        GameControl.Instance?.RemoveEnemyInList(this);
        EndDebuffs();
        hasDrop = false;
        dropId = -1;
        Object.Hide();
        // The level waits for monsters that carry loot, so the end of one is reported however it left.
        if (carriedLoot) EnemyDropManager.Intance?.RemoveDropEnemy(this);
    }

    public virtual void StopAttackPlayer(StopReason stopReason)
    {
        if (isWaitForKO || curHp <= 0 || stopReason == StopReason.None) return;
        if (stopReason == StopReason.游戏结束) ChangeState(StateType.Provocative);
        else if (!IsCauseOf(stopReason) && isBorned && curStateType != StateType.ComeIdle) ChangeState(StateType.GoAway);
    }

    /// <summary>Called when the monster's life has run out. Its death is reported and counted once.</summary>
    protected void ReportDeath()
    {
        if (isNoHp) return;
        isNoHp = true;
        deadTm = Time.Now + deadStayTm;
        GameControl.Instance?.UnregisterEnemysBorned(this);
        UGameEventDispatcher.dispatcherEvent(this, new KillEnemyEvent(enemyType));
    }

    /// <summary>A monster that falls or is thrown off the stage can't come back. It counts as beaten, or its wave would never end.</summary>
    protected void LeaveStage()
    {
        if (enemyType != EnemyType.ThessikCoin)
        {
            ChangeCurHp(0, isAssign: true);
            ReportDeath();
        }
        SetDisappear();
    }

    private void CheckToDead()
    {
        if (!IsCorpse) return;
        // A scripted scene with the hero continues to its end, in the sky as well as in the laser duel.
        if (curStateType is StateType.Dead or StateType.Hurt or StateType.HurtDown or StateType.HurtBottom or StateType.SkyHurt
            or StateType.QTE or StateType.Laser) return;
        // Otherwise the monster couldn't change its state.
        isDead = false;
        ChangeState(StateType.Dead);
    }

    private bool IsCauseOf(StopReason reason) => reason switch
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
