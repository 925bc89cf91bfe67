namespace Game.Battle;

/// <summary>The damage that a monster takes.</summary>
public abstract partial class Enemy
{
    private bool checkHLJT;

    public virtual void SetRealHurt(AttackParam attackParam, RoleBase? attacker)
    {
        hurtNum = (int)(GetDamageFactor(attackParam) * attackParam.damage);
        var totalDamage = hurtNum + attackParam.AdditionalDamage;
        LoseHp(totalDamage);
        GameControl.Instance?.AddPlayerDamage(attacker, totalDamage);
        if (curHp > 0 && category != EnemyCategory.Boss) TryBeSwallowed();
        if (curHp <= 0) ReportDeath();
    }

    /// <summary>A monster that waits for the finisher can't be killed by anything else.</summary>
    private void LoseHp(float damage)
    {
        ChangeCurHp(-damage, isAssign: false);
        if (isWaitForKO && curHp < 1) ChangeCurHp(1, isAssign: true);
    }

    /// <summary>Damage factor of debuffs and runes. Also sets the damage of a hit that takes a share of the life.</summary>
    protected virtual float GetDamageFactor(AttackParam attackParam)
    {
        var factor = 1f;
        if (attackParam.isPercentDamage) attackParam.damage = GetDamageValue(attackParam);
        else factor += WeaknessBonus(attackParam.isElement);
        for (var i = 0; i < attackParam.runeBuff.Count; i++)
        {
            if (attackParam.runeBuff[i] is not (AttackBuff.符文狂怒 or AttackBuff.符文战意)) continue;
            var rune = DebuffRow.RuneOf((int)attackParam.runeBuff[i], attackParam.runeBuffLevel.ElementAtOrDefault(i));
            factor += rune?.damageIncrese ?? 0;
        }
        return factor;
    }

    /// <summary>Damage of a hit that takes a share of the life.</summary>
    public float GetDamageValue(AttackParam attackParam) => HP * category switch
    {
        EnemyCategory.Normal => 2,
        EnemyCategory.Boss => 0.2f,
        _ => 0.5f,
    };

    public override void ChangeCurHp(float changeVal, bool isAssign)
    {
        base.ChangeCurHp(changeVal, isAssign);
        if (changeVal > 0 && !isAssign) DamageNumbers.ShowHeal(this, changeVal);
    }

    /// <summary>Shows the damage of the last hit as a number.</summary>
    public void SetHurtNum(AttackParam attackParam) => DamageNumbers.ShowHit(this, attackParam, hurtNum);

    /// <summary>The hero may swallow a weak monster. Each monster gets one draw, and it works once in a battle.</summary>
    private void TryBeSwallowed()
    {
        if (checkHLJT || curHp > HP * hljtHP) return;
        if (GameControl.Instance is not { isSwallowEnemy: false, curPlayer: { } hero } battle) return;
        if (CameraManager.Instance is not { } camera || !camera.CheckInCamera(Transform, 1)) return;
        checkHLJT = true;
        if (!hero.CheckSwallow(Dice.Int(0, 100))) return;
        battle.isSwallowEnemy = true;
        hero.SwallowEnemy(attrDic);
        DataManager.Instance.fightPool.Spawn(hero.GetSwallowEffect(), Transform.Position)
            ?.Object.Get<ItemoMoveFly>()?.Explode();
        ChangeCurHp(0, isAssign: true);
    }
}
