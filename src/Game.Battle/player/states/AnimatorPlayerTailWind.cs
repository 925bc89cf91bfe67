namespace Game.Battle;

/// <summary>The hero is wrapped in the tail of the serpent boss.</summary>
public sealed class AnimatorPlayerTailWind : GrabBehaviour
{
    protected override PlayerStateType OwnState => PlayerStateType.TailWind;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        if (!state.IsName("Fall") || target.zorSylth is not { } boss) return;
        target.ChangeRotation(!boss.IsLookRight);
        BeginGrab(Enemy.StopReason.佐尔希尔斯尾巴缠绕, hidesShadow: true);
        if (boss.boxTF != null) target.Transform.Position = boss.boxTF.Position;
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (target.zorSylth is not { } boss || !boss.Exists())
        {
            Land(null);
        }
        else if (state.IsName("Fall"))
        {
            if (boss.curStateType == Enemy.StateType.Stampede) BeginStruggle(animator, "TailWind.Struggle");
            else if (HasLetGo(boss)) Land(null);
        }
        else if (state.IsName("Struggle"))
        {
            if (HasLetGo(boss))
            {
                Land(null);
            }
            else if (target.isBreakAway)
            {
                boss.SetEndStampede(Enemy.HeroGotFree);
                animator.Play("TailWind.Stop");
            }
            else if (IsTimeUp)
            {
                boss.SetEndStampede(Enemy.HeroStayedCaught);
                if (boss.boxAnimator is { } knot)
                {
                    knot.Transform.Position = target.Transform.Position;
                    knot.Object.Show();
                }
                target.IsGravity = false;
                SetCarrier(boss.boxTF);
                animator.Play("TailWind.Over");
            }
        }
        else if (state.NormalisedTime >= 1)
        {
            Land(state.IsName("Over") ? boss : null);
        }
    }

    protected override void Exit(Animator animator, in StateInfo state)
    {
        base.Exit(animator, state);
        if (target.StateType != OwnState) target.zorSylth?.boxAnimator?.Object.Hide();
    }

    private void Land(ZorSylth? carrier)
    {
        if (carrier != null)
        {
            SetCarrier(null);
            target.ChangeRotation(carrier.Transform.Position.Z > target.Transform.Position.Z);
        }
        target.IsGravity = true;
        EndGrab();
    }
}
