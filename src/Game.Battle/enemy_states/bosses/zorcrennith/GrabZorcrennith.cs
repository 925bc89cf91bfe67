namespace Game.Battle;

// The crab boss holds the hero in its shears.

public sealed class StampedeZorcrennith : StampedeZorKelb
{
    private Zorcrennith Crab => (Zorcrennith)target;

    protected override void StateEnter()
    {
        if (Crab.plierClampCamera is not { } view) return;
        view.Object.Show();
        view.Play("Struggle");
    }

    protected override void LetGo() => Crab.IsClamp = false;

    /// <summary>If a stun ended the grab, no end of the struggle hides the camera.</summary>
    protected override void Exit()
    {
        base.Exit();
        if (target.curStateType != Enemy.StateType.EndStampede) Crab.plierClampCamera?.Object.Hide();
    }
}

public sealed class EndStampedeZorcrennith : CrabBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.EndStampede;

    protected override void Run(in StateInfo state)
    {
        if (state.NormalisedTime >= 1) Go(target.endStampedeI == 0 ? Enemy.StateType.DownDizziness : Enemy.StateType.Move);
    }

    protected override void Exit() => Crab.plierClampCamera?.Object.Hide();
}

/// <summary>The hero has broken free, and the boss lies on the ground. Hits from its back deal more damage.</summary>
public sealed class DownDizzinessZorcrennith : LyingZorcrennith
{
    protected override Enemy.StateType Own => Enemy.StateType.DownDizziness;
    protected override Enemy.StateType Next => Enemy.StateType.Move;

    protected override void Run(in StateInfo state)
    {
        Crab.EnableBackPlatform();
        base.Run(state);
    }

    protected override void Exit() => Crab.downDizzinessBoard?.Hide();
}
