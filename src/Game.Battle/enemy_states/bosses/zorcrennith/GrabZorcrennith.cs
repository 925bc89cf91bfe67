namespace Game.Battle;

// The crab boss holds the hero in its shears.

public sealed class StampedeZorcrennith : StampedeZorKelb
{
    private Zorcrennith Crab => (Zorcrennith)target;

    protected override void StateEnter()
    {
        if (Crab.plierClampCamera is not { } cameraAnimator) return;
        cameraAnimator.Object.Show();
        cameraAnimator.Play("Struggle");
    }

    protected override void ReleaseHero() => Crab.IsClamp = false;

    /// <summary>If a stun ended the grab, no end of the struggle hides the camera.</summary>
    protected override void Exit()
    {
        base.Exit();
        if (target.curStateType != Enemy.StateType.EndStampede) Crab.plierClampCamera?.Object.Hide();
    }
}

public sealed class EndStampedeZorcrennith : CrabBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.EndStampede;

    protected override void UpdateState(in StateInfo state)
    {
        if (state.NormalisedTime >= 1) EnterState(target.endStampedeI == Enemy.HeroGotFree ? Enemy.StateType.DownDizziness : Enemy.StateType.Move);
    }

    protected override void Exit() => Crab.plierClampCamera?.Object.Hide();
}

/// <summary>The hero has broken free, and the boss lies on the ground. Hits from its back deal more damage.</summary>
public sealed class DownDizzinessZorcrennith : LyingZorcrennith
{
    protected override Enemy.StateType OwnState => Enemy.StateType.DownDizziness;
    protected override Enemy.StateType NextState => Enemy.StateType.Move;

    protected override void UpdateState(in StateInfo state)
    {
        Crab.EnableBackPlatform();
        base.UpdateState(state);
    }

    protected override void Exit() => Crab.downDizzinessBoard?.Hide();
}
