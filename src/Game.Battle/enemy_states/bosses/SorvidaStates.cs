namespace Game.Battle;

/// <summary>Sorvida walks in her first phase and runs in the second.</summary>
public sealed class MoveSorvida : MoveNormalEnemy
{
    private const float RunningGait = 3;

    public float walkSpeed = 5;

    private bool IsInSecondPhase => ((Boss)target).valueIndex == 1;

    protected override bool SetMoveSpeed()
    {
        var isMoving = base.SetMoveSpeed();
        if (IsInSecondPhase && target.moveSpeed == target.walkSpeed) target.moveSpeed = walkSpeed;
        return isMoving;
    }

    protected override void SetForward(float value) => base.SetForward(IsInSecondPhase && value != 0 ? RunningGait : value);

    protected override bool choiceMoveMode()
    {
        if (!IsInSecondPhase) return base.choiceMoveMode();
        if (target.curMoveSelectCd > 0) return true;
        var isMoving = Dice.Int(0, 2) == 1;
        var modeTowardsHero = target.DistanceToPlayer < 0 ? Enemy.MoveMode.Right : Enemy.MoveMode.Left;
        target.moveMode = isMoving ? modeTowardsHero : Enemy.MoveMode.Stop;
        if (target.moveMode == Enemy.MoveMode.Stop) SetForward(0);
        target.curMoveSelectCd = Dice.Float(target.minMoveSelectCd, target.maxMoveSelectCd);
        return true;
    }
}

public sealed class AttackSorvida : AttackNormalEnemy
{
    /// <summary>Speed factor in each phase.</summary>
    public float[] animatorSpeeds = [1, 1.3f];

    protected override float IncreaseSpeed()
    {
        var speed = animatorSpeeds.ElementAtOrDefault(((Boss)target).valueIndex);
        return speed > 0 ? speed : 1;
    }
}

/// <summary>Sorvida's combination breaks off as long as none of its hits has hit the hero.</summary>
public sealed class SkillSorvida : SkillNormalEnemy
{
    private const int CombinationSkill = 2;

    public float checkHurtTm = 0.15f;

    private Sorvida Sorvida => (Sorvida)target;

    protected override void StateEnter()
    {
        Sorvida.isHurtPlayer = false;
        base.StateEnter();
    }

    protected override void StateUpdate()
    {
        if (target.CurSkill != CombinationSkill || Sorvida.isHurtPlayer || target.animaInfo.NormalisedTime < checkHurtTm) return;
        if (curSkill is { Object.ActiveSelf: true } && target.isNameWithCurStateStype()) curSkill.Object.Hide();
    }
}
