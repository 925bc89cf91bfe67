namespace Game.Battle;

/// <summary>A state that shows an attack and cleans it up once, however the state ends.</summary>
public abstract class AttackBehaviour : PlayerBehaviour
{
    protected bool exitOnce;
    private bool beInterrupt;

    /// <summary>Whether a new skill begins. What is left of the last one must be ignored: a hero who was hidden during it never ended it.</summary>
    protected bool IsNewSkill => target.curSkillStep == SkillStep.None;

    protected void BeginAttack(NormalSkill? attack)
    {
        exitOnce = false;
        beInterrupt = false;
        attack?.Object.Show();
    }

    /// <summary>Returns true if the clean-up still has to be done, and marks it as done.</summary>
    protected bool TryBeginExit()
    {
        if (exitOnce) return false;
        exitOnce = true;
        return true;
    }

    protected override void UpdateOutsideState(Animator animator) => StateExit(animator);
    protected override void Exit(Animator animator, in StateInfo state) => StateExit(animator);

    protected abstract void StateExit(Animator animator);

    /// <summary>Sets the speed of the animation, and starts the hit pause when it is due.</summary>
    protected void UpdateAttackSpeed(in StateInfo state, NormalSkill? attack)
    {
        if (attack == null) return;
        target.SetAnimationSpeed(attack.SpeedAt(state.NormalisedTime));
        if (beInterrupt || attack.interruptAnima <= 0 || state.NormalisedTime <= attack.interruptAnima) return;
        beInterrupt = true;
        target.SetInterrupt(attack.interruptTime, isStart: true);
    }

    protected static bool IsOver(NormalSkill? attack) => attack is not { Object.ActiveSelf: true };

    protected static void CancelAttack(NormalSkill? attack) => RoleBase.CancelAttack(attack);

    protected static void CancelAttack(CommonSkill? slot, NormalSkill? current)
    {
        if (slot == null || current is not { Object.ActiveSelf: true }) return;
        foreach (var part in slot.Parts) part.InterruptSkill();
        current.Object.Hide();
    }

    /// <summary>Triggers passives that react to an attack: 0 for the combo, else the number of the skill.</summary>
    protected void ReleasePassives(int index)
    {
        target.ReleaseCallSkill(index);
        target.baChiJing?.Release(index);
        target.jfhd?.Release(index);
    }
}
