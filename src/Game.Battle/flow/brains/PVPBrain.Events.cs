namespace Game.Battle;

/// <summary>The brain's reactions to battle events.</summary>
public sealed partial class PVPBrain
{
    private const float TurnDelayAfterSkill = 0.2f;

    private void ListenToEvents()
    {
        this.Listen<PVPBrainEvent>(PVPBrainEvent.PVPBrainEventTag, evt => SetBrainState(evt.isStart ? BrainState.Chase : BrainState.None));
        this.Listen(EventTags.PVPPlayerEndAttack, ForOwnHero(EndAttack));
        this.Listen(EventTags.PVPPlayerEndSkill, ForOwnHero(EndSkill));
        this.Listen(EventTags.PVPPlayerStartJump, ForOwnHero(EndJump));
        this.Listen(EventTags.PVPPlayerEndGas, ForOwnHero(EndBurst));
        this.Listen(PlayerSkillEvent.PlayerSkillTag, (OnEvent)OnOtherFighterSkill);
        this.Listen(PVPPlayerHurtEvent.PVPPlayerHurtTag, (OnEvent)OnHurt);
        this.Listen(PVPPlayerStun.PVPPlayerStuntTag, ForOwnHero(() => SetBrainState(BrainState.Wander)));
        this.Listen(PVPChangeRoleEvent.PVPChangeRoleEventTag, StopFighting);
        this.Listen<GameStartEvent>(GameStartEvent.EVENT_TAG, evt =>
        {
            if (evt.step != GameStartStep.StartFight) return;
            roleSelf.CtlPlayer = true;
            SetBrainState(BrainState.Chase);
        });
    }

    /// <summary>Wraps a handler so that it only reacts to events of the brain's own hero.</summary>
    private OnEvent ForOwnHero(Action action) => (sender, _) =>
    {
        if (sender == roleSelf) action();
    };

    private void EndAttack()
    {
        FaceTarget();
        if (curBrainState == BrainState.EvenTrick)
        {
            if (roleSelf.StateType == PlayerStateType.JumpAttack) SetNextParam();
            else EndParam();
            return;
        }
        nextDis = NextAttackReach;
        if (!CheckPlayer()) roleSelf.SetAttack();
    }

    private void EndSkill()
    {
        Tool.RunDelayed(this, FaceTarget, TurnDelayAfterSkill, isIgnoreTimeScale: false);
        EndParam();
    }

    private void EndJump()
    {
        if (curBrainState == BrainState.EvenTrick) SetNextParam();
    }

    private void EndBurst() => SetBrainState(curBrainState == BrainState.ExplosiveGas ? BrainState.Chase : BrainState.Wander);

    private void OnHurt(object? sender, UGameEvent evt)
    {
        if (sender != roleSelf || evt is not PVPPlayerHurtEvent hurt) return;
        if (hurt.startHurt) SetBrainState(BrainState.Hurt);
        else if (curBrainState == BrainState.Hurt) SetBrainState(BrainState.Chase);
    }

    /// <summary>Jumps back when the skill of another fighter would reach this hero.</summary>
    private void OnOtherFighterSkill(object? sender, UGameEvent evt)
    {
        if (sender == roleSelf || !Level.canDodge || evt is not PlayerSkillEvent skill) return;
        if (skill.radius < 0)
        {
            if (curBrainState == BrainState.Dodge) SetBrainState(BrainState.Chase);
            return;
        }
        if (curBrainState is not (BrainState.None or BrainState.Chase or BrainState.Dodge)) return;
        SetBrainState(BrainState.Dodge);
        if (skill.radius <= Distance) return;
        // The jump would free a hero who is hit or frozen, and get a fallen one up again.
        if (roleSelf is not { CtlPlayer: true, StateType: PlayerStateType.Move }) return;
        FaceTarget();
        roleSelf.SetAnimation(PlayerStateType.BackJump);
    }

    private void StopFighting()
    {
        roleSelf.StopMove();
        roleSelf.CtlPlayer = false;
    }
}
