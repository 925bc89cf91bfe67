namespace Game.Battle;

// How the crab boss goes down and gets up: on the way to its next stage, and in the second one as a chance to hit it.

public sealed class LegBreakZorcrennith : CrabBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.LegBreak;

    protected override void UpdateState(in StateInfo state)
    {
        if (state.NormalisedTime >= 1) EnterState(Crab.CurStageI == 0 ? Enemy.StateType.WakeUp : Enemy.StateType.FallIdle);
    }
}

/// <summary>The boss lies on the ground for a while.</summary>
public abstract class LyingZorcrennith : CrabBehaviour
{
    public float stayTm = 4;

    private float endTm;

    protected abstract Enemy.StateType NextState { get; }

    protected override void Enter(in StateInfo state) => endTm = Time.Now + stayTm;

    protected override void UpdateState(in StateInfo state)
    {
        if (Time.Now >= endTm) EnterState(NextState);
    }
}

public sealed class FallIdleZorcrennith : LyingZorcrennith
{
    protected override Enemy.StateType OwnState => Enemy.StateType.FallIdle;
    protected override Enemy.StateType NextState => Enemy.StateType.WakeUp;
}

public sealed class WakeUpZorcrennith : CrabBehaviour
{
    private bool interruptPlayer;

    protected override Enemy.StateType OwnState => Enemy.StateType.WakeUp;

    protected override void Enter(in StateInfo state) => interruptPlayer = false;

    protected override void UpdateState(in StateInfo state)
    {
        if (Crab.CurStageI == 0 && state.HasJustReached(AlmostOverProgress, ref interruptPlayer)) StaggerHero();
        if (state.NormalisedTime < 1) return;
        EnterState(Crab.IsStageOver ? Enemy.StateType.Down : Enemy.StateType.Move);
    }
}

/// <summary>The boss sinks into the ground, and is out of sight for a moment.</summary>
public sealed class DownZorcrennith : CrabBehaviour
{
    private const float StaggerLeadSeconds = 0.1f;

    public float minDownTm = 1.8f;
    public float maxDownTm = 2.4f;
    public float showPercent = 0.15f;
    public float showCamera1Percent = 0.5f;

    private float endDownTm;
    private bool isShow;
    private bool isShowCamera1;
    private bool interruptPlayer;

    protected override Enemy.StateType OwnState => Enemy.StateType.Down;

    protected override void Enter(in StateInfo state)
    {
        endDownTm = Time.Now + Dice.Float(minDownTm, maxDownTm);
        isShow = false;
        isShowCamera1 = false;
        interruptPlayer = false;
    }

    protected override void UpdateState(in StateInfo state)
    {
        var isFirstStage = Crab.CurStageI == 0;
        // The boss sinks twice, and an effect that is still shown wouldn't start again.
        if (state.HasJustReached(showPercent, ref isShow)) Crab.downEffect?.Replay();
        if (isFirstStage && state.HasJustReached(showCamera1Percent, ref isShowCamera1)) SetCameraActive(Crab.downCamera1, true);
        if (!isFirstStage && !interruptPlayer && Time.Now >= endDownTm - StaggerLeadSeconds)
        {
            interruptPlayer = true;
            StaggerHero();
        }
        if (Time.Now >= endDownTm) EnterState(isFirstStage ? Enemy.StateType.DownUp : Enemy.StateType.Clamp);
    }
}
