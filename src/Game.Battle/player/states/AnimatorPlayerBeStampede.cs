namespace Game.Battle;

/// <summary>The hero is pinned to the ground under the feet of the flying boss.</summary>
public sealed class AnimatorPlayerBeStampede : GrabBehaviour
{
    protected override PlayerStateType OwnState => PlayerStateType.BeStampede;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        if (!state.IsName("Fall") || target.zorKelb is not { } boss) return;
        target.ChangeRotation(!boss.IsLookRight);
        BeginGrab(Enemy.StopReason.佐尔凯勒踩踏, hidesShadow: false);
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (target.zorKelb is not { } boss || !boss.Exists())
        {
            EndGrab();
        }
        else if (state.IsName("Fall"))
        {
            target.Transform.Position = boss.Transform.Position;
            if (boss.curStateType == Enemy.StateType.Stampede) BeginStruggle(animator, "BeStampede.Struggle");
            else if (HasLetGo(boss)) EndGrab();
        }
        else if (state.IsName("Struggle"))
        {
            if (HasLetGo(boss))
            {
                EndGrab();
            }
            else if (target.isBreakAway)
            {
                boss.SetEndStampede(Enemy.HeroGotFree);
                animator.Play("BeStampede.BreakAway");
            }
            else if (IsTimeUp)
            {
                boss.SetEndStampede(Enemy.HeroStayedCaught);
                ResumeMonsterAttacks();
                AnimatorPlayerHurt.GetUp(target);
            }
        }
        else if (state.NormalisedTime >= 1)
        {
            EndGrab();
        }
    }
}
