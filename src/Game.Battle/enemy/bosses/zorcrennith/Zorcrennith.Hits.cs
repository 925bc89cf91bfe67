using System.Numerics;

namespace Game.Battle;

/// <summary>Hits on the crab boss. It doesn't react to single hits, only to the share of its life that it has lost.</summary>
public sealed partial class Zorcrennith
{
    /// <summary>Whether the boss is going down or getting up, which nothing interrupts, not even poison.</summary>
    private bool IsInTransition
        => curStateType is StateType.WakeUp or StateType.Down or StateType.DownUp or StateType.LegBreak or StateType.Slash or StateType.Clamp;

    public override void ChangeCurHp(float changeVal, bool isAssign)
    {
        // Legs don't kill the boss, and its death in the middle of a scripted scene would leave the hero hanging there.
        if (!isAssign && (curStageI == 0 || IsInTransition) && curHp + changeVal < 1) changeVal = 1 - curHp;
        base.ChangeCurHp(changeVal, isAssign);
        if (isAssign || !isReadConfig || IsInTransition) return;
        var damageFraction = -changeVal / HP;
        switch (curStageI)
        {
            case 0:
                if (curHp <= HPStages[0] * HP) LoseLegs();
                break;
            case 1: HurtTail(damageFraction); break;
            default: HurtHead(damageFraction); break;
        }
    }

    /// <summary>Ends the first stage: the boss goes down, even if it still has legs.</summary>
    private void LoseLegs()
    {
        foreach (var leg in legs)
        {
            if (!leg.isDead) leg.ShowBrokenLeg();
        }
        ChangeState(StateType.LegBreak);
    }

    private void HurtTail(float damageFraction)
    {
        var isLying = curStateType == StateType.FallIdle;
        if (curHp <= HPStages[1] * HP)
        {
            if (isLying) return;
            tailMark?.Hide();
            ChangeState(StateType.LegBreak);
            return;
        }
        if (!isLying)
        {
            curDownPercentStage1 += damageFraction;
            curHurtPercentStage1 += damageFraction;
        }
        if (curDownPercentStage1 >= downPercentStage1)
        {
            curDownPercentStage1 = 0;
            ChangeState(StateType.LegBreak);
        }
        else if (curHurtPercentStage1 >= hurtPercentStage1)
        {
            curHurtPercentStage1 = 0;
            SetHurtAnimation(TailHurt);
        }
    }

    private void HurtHead(float damageFraction)
    {
        if (curHp <= 0)
        {
            headMark?.Hide();
            ChangeState(StateType.Dead);
            return;
        }
        if (!isPlierBreak) curBreakPercentStage2 += damageFraction;
        curHurtPercentStage2 += damageFraction;
        if (curStateType is StateType.Stampede or StateType.EndStampede or StateType.DownDizziness) return;
        if (curBreakPercentStage2 >= breakPercentStage2)
        {
            isPlierBreak = true;
            curBreakPercentStage2 = 0;
            ChangeState(StateType.PlierBreak);
        }
        else if (curHurtPercentStage2 >= hurtPercentStage2 && !IsClamp)
        {
            // Not while the shears hold the hero: then they only open when they are broken.
            curHurtPercentStage2 = 0;
            SetHurtAnimation(HeadHurt);
        }
    }

    public override bool GetIsCanReceive(AttackParam attackParam)
        => curStageI > 0 && !IsInTransition && base.GetIsCanReceive(attackParam);

    protected override float GetDamageFactor(AttackParam attackParam)
    {
        var factor = base.GetDamageFactor(attackParam);
        var isHeroOnBack = curStateType == StateType.DownDizziness && GameControl.Instance?.curPlayer is { } hero
            && hero.Transform.Position.Y >= Transform.Position.Y + MinHeightOnBack;
        return isHeroOnBack && !attackParam.isPercentDamage ? factor + damageAddWhenDownDizziness : factor;
    }

    /// <summary>Each stage has its own points for hurt effects.</summary>
    public override void SetHurtEffect(AttackParam attackParam)
    {
        var allPoints = hurtEffectPoints;
        var firstIndex = PointsPerStage * curStageI;
        var endIndex = firstIndex + PointsPerStage;
        if (allPoints.Length >= endIndex) hurtEffectPoints = allPoints[firstIndex..endIndex];
        base.SetHurtEffect(attackParam);
        hurtEffectPoints = allPoints;
    }

    public override void SetTriggerAdsorption(bool isStart, Vector3 force, int stateType) { }
    public override bool GetIsCanBeAdsorption() => false;
    public override bool GetIsCanFlash(int hurtNum) => false;
    public override bool GetIsCanShowBloodAndAnimation() => false;
}
