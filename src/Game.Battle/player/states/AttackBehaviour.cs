namespace Game.Battle;

/// <summary>An action that shows an attack and puts it away at its end, once, however it ends.</summary>
public abstract class AttackBehaviour : PlayerBehaviour
{
    protected bool exitOnce;
    private bool beInterrupt;

    /// <summary>Who was taken off the road in the middle of it never ended the last one.</summary>
    protected bool BeginsAnew => target.curSkillStep == SkillStep.None;

    protected void Begin(NormalSkill? attack)
    {
        (exitOnce, beInterrupt) = (false, false);
        attack?.Object.Show();
    }

    /// <summary>The clean-up. True when it is still to be done.</summary>
    protected bool TakeExit()
    {
        if (exitOnce) return false;
        return exitOnce = true;
    }

    protected override void Left(Animator animator) => StateExit(animator);
    protected override void Exit(Animator animator, in StateInfo state) => StateExit(animator);

    protected abstract void StateExit(Animator animator);

    /// <summary>The pause in which a blow is felt, and the speed at which the pose is read.</summary>
    protected void Pace(Animator animator, in StateInfo state, NormalSkill? attack)
    {
        if (attack == null) return;
        animator.speed = attack.SpeedAt(state.NormalisedTime);
        if (beInterrupt || attack.interruptAnima <= 0 || state.NormalisedTime <= attack.interruptAnima) return;
        beInterrupt = true;
        target.SetInterrupt(attack.interruptTime, true);
    }

    protected static bool IsOver(NormalSkill? attack) => attack is not { Object.ActiveSelf: true };

    protected static void PutAway(NormalSkill? attack) => RoleBase.CutShort(attack);

    protected static void PutAway(CommonSkill? slot, NormalSkill? current)
    {
        if (slot == null || current is not { Object.ActiveSelf: true }) return;
        foreach (var part in slot.Parts) part.InterruptSkill();
        current.Object.Hide();
    }

    /// <summary>Passives that answer to an attack: 0 for a blow of the combo, else the skill.</summary>
    protected void ReleasePassives(int index)
    {
        target.ReleaseCallSkill(index);
        target.baChiJing?.Release(index);
        target.jfhd?.Release(index);
    }
}
