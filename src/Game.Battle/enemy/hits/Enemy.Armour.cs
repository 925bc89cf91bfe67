namespace Game.Battle;

/// <summary>Super armour: a shield that hits wear down, and that is restored after some time without hits.</summary>
public abstract partial class Enemy
{
    private int curShieldValue;
    private float setTyrantsTm;
    private float restoreTyrantsTm;
    private float restoreTm;

    public int shieldValue { get; set; }

    /// <summary>Whether the armour suppresses the reaction to hits.</summary>
    public bool IsArmoured => tyrantsState is TyrantsState.霸体 or TyrantsState.霸体恢复;

    public int CurShieldValue
    {
        get => curShieldValue;
        set
        {
            curShieldValue = value;
            if (category != EnemyCategory.Boss || HP <= 0 || shieldValue < 1) return;
            UGameEventDispatcher.dispatcherEvent(this, new BossHpChange(new BossInfo
            {
                show = true, enemyType = enemyType, curHp = (int)curHp, totalHp = (int)HP, curShieldValue = value, totalShieldValue = shieldValue,
            }));
        }
    }

    public void InitTyrants()
    {
        var hasArmour = haveTyrants && shieldValue > 0;
        SetTyrantsState(hasArmour ? TyrantsState.霸体 : TyrantsState.无霸体);
        CurShieldValue = hasArmour ? shieldValue : 0;
    }

    public void ReduceTyrants(AttackParam attackParam)
    {
        if (curHp <= 0) SetTyrantsState(TyrantsState.无霸体);
        if (tyrantsState == TyrantsState.霸体恢复) SetTyrantsState(TyrantsState.霸体);
        if (tyrantsState != TyrantsState.霸体) return;
        restoreTm = Time.Now + noHurtRestoreTm;
        CurShieldValue = curShieldValue - (int)attackParam.penetrationValue;
        if (curShieldValue >= 0) return;
        SoundManager.self?.SetEffectAC(tyrantsBreakAC);
        DataManager.Instance.fightPool.Spawn(tyrantsBreakEffect, Transform.Position);
        setTyrantsTm = Time.Now + notTyrantsTm;
        SetTyrantsState(TyrantsState.霸体被打破无霸体);
    }

    public void CheckTyrantsState()
    {
        switch (tyrantsState)
        {
            case TyrantsState.霸体 when curShieldValue < shieldValue && Time.Now >= restoreTm:
                BeginShieldRestore(TyrantsState.霸体恢复);
                break;
            case TyrantsState.霸体被打破无霸体 when Time.Now >= setTyrantsTm:
                BeginShieldRestore(TyrantsState.霸体打破后恢复);
                break;
            case TyrantsState.霸体恢复 or TyrantsState.霸体打破后恢复 when Time.Now >= restoreTyrantsTm:
                RestoreTyrants();
                break;
        }
    }

    public void RestoreTyrants()
    {
        if (curStateType is StateType.Holdout or StateType.Follow or StateType.Adsorption) return;
        if (curShieldValue + restoreTyrantsValue < shieldValue)
        {
            CurShieldValue = curShieldValue + restoreTyrantsValue;
            restoreTyrantsTm = Time.Now + restoreTyrantsInterval;
            return;
        }
        CurShieldValue = shieldValue;
        SetTyrantsState(TyrantsState.霸体);
    }

    private void BeginShieldRestore(TyrantsState state)
    {
        restoreTyrantsTm = 0;
        SetTyrantsState(state);
    }
}
