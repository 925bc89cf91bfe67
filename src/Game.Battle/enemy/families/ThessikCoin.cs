namespace Game.Battle;

/// <summary>A monster that flees underground with its coins, straight ahead, and disappears at the first wall.</summary>
public sealed class ThessikCoin : Enemy
{
    public NormalSkill[] enterGroundSkill = [];
    /// <summary>Share of its life that knocks the monster out of the ground.</summary>
    public float hpPercentForHurt = 0.2f;
    public SceneObject? downWalkEffect;

    private float curHurtVal;

    public bool ToRight { get; set; }
    public float DownWalkSpeed { get; set; }
    public bool SpecialBox { get; set; }

    public override void _OnEnable()
    {
        curHurtVal = 0;
        downWalkEffect?.Hide();
    }

    public override void SkillReduction()
    {
        base.SkillReduction();
        foreach (var digSkill in enterGroundSkill) CancelAttack(digSkill);
    }

    public override void SpawnInit(EnemyConfig enemyConfig)
    {
        // Set first, because the entrance already uses the direction.
        ToRight = enemyConfig.lookRight;
        DownWalkSpeed = enemyConfig.speed > 0 ? enemyConfig.speed : maxRunSpeed;
        SpecialBox = enemyConfig.specialBox;
        base.SpawnInit(enemyConfig);
    }

    public override void SetComeAnimation()
    {
        IsBorned = true;
        Tool.SetPositionX(Transform, trackX);
        FaceRunDirection();
        ChangeStateOut(StateType.DownWalk);
    }

    /// <summary>Nothing to stop: this monster only flees.</summary>
    public override void StopAttackPlayer(StopReason stopReason) { }
    public override bool GetIsCanBeAdsorption() => false;
    public override bool GetIsCanBeCorrect() => false;
    public override void SetBack() => ChangeStateOut(StateType.Move);
    public override void GetDefense(AttackParam attackParam) => isDefense = false;

    public override bool GetIsCanReceive(AttackParam attackParam)
        => curStateType is not (StateType.HurtDown or StateType.EnterGround) && base.GetIsCanReceive(attackParam);

    /// <summary>Underground, hits only add up until they knock the monster out of the ground.</summary>
    public override bool GetIsCanShowHurt(AttackParam attackParam)
    {
        if (curStateType != StateType.DownWalk) return true;
        GameControl.Instance?.SetAddCombo();
        curHurtVal += hurtNum;
        if (curHurtVal < HP * hpPercentForHurt && curHp > 0) return false;
        curHurtVal = 0;
        ChangeStateOut(StateType.HurtDown);
        return false;
    }

    internal void FaceRunDirection() => Rotate(new System.Numerics.Vector3(0, 0, ToRight ? 1 : -1));
}
