namespace Game.Battle;

/// <summary>A monster that may fight as one with others of its kind. Then nobody draws it out of them.</summary>
public abstract class FormationEnemy : Enemy
{
    public bool isFormation { get; set; }
    /// <summary>On its way to the others, who aren't complete yet.</summary>
    public bool isToFormation { get; set; }

    /// <summary>One too many fights alone.</summary>
    public abstract void RegisterToMgr();

    public override void SpawnInit(EnemyConfig enemyConfig)
    {
        isToFormation = enemyConfig.isStartTeam;
        if (isToFormation) RegisterToMgr();
        base.SpawnInit(enemyConfig);
    }

    public override bool GetIsCanBeAdsorption() => !isToFormation && !isFormation && base.GetIsCanBeAdsorption();

    public override void GetDefense(AttackParam attackParam)
    {
        if (isFormation) isDefense = false;
        else base.GetDefense(attackParam);
    }

    public override bool GetIsCanShowHurt(AttackParam attackParam) => isFormation || base.GetIsCanShowHurt(attackParam);

    public override void SetDebuff(AttackParam attackParam)
    {
        if (!isFormation) base.SetDebuff(attackParam);
    }
}
