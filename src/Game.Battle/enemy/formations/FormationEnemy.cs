namespace Game.Battle;

/// <summary>A monster that may fight in formation with others of its kind. It can't be pulled out of the formation.</summary>
public abstract class FormationEnemy : Enemy
{
    public bool isFormation { get; set; }
    /// <summary>Whether the monster is on its way to a formation that isn't complete yet.</summary>
    public bool isToFormation { get; set; }

    /// <summary>Joins the formation. If that is full, the monster fights alone.</summary>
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
