using System.Collections;

namespace Engine;

/// <summary>A running routine; another routine can wait for it.</summary>
public sealed class Routine : IOperation
{
    private readonly IEnumerator steps;
    private object? currentWait;
    /// <summary>The game time left to wait.</summary>
    private double remainingSeconds;
    /// <summary>When a wait for real time ends, as <see cref="Time.RealNow"/>.</summary>
    private double realEndTime;
    private int waitStartFrame;
    private int waitStartFrameEnd;
    private Routine? waitingRoutine;

    internal readonly Component Host;
    internal readonly string? Name;
    internal Routine? NextOfHost;

    /// <summary>Finished, stopped, or ended because its host was hidden.</summary>
    public bool IsDone { get; private set; }

    internal Routine(Component host, IEnumerator steps, string? name)
    {
        Host = host;
        this.steps = steps;
        Name = name;
    }

    /// <summary>Ends the routine. If its code is running right now, it continues to its next wait.</summary>
    internal void End()
    {
        IsDone = true;
        currentWait = null;
    }

    /// <summary>Runs the routine up to its next wait. If it ends, the routine that waits for it resumes at once.</summary>
    internal void Resume()
    {
        try
        {
            if (steps.MoveNext())
            {
                if (!IsDone) Await(steps.Current);
                return;
            }
        }
        catch (Exception error)
        {
            Log.Error($"{Host}: {error}");
        }
        if (!IsDone) Routines.Stop(this);
        if (waitingRoutine is { IsDone: false } nextRoutine && nextRoutine.currentWait == this) nextRoutine.Resume();
    }

    /// <summary>Called once a frame: resumes the routine when its wait is over.</summary>
    internal void RunFrame()
    {
        if (IsDone || waitStartFrame == Time.Frame || currentWait is Wait.ForFrameEnd) return;
        if (currentWait == null || IsWaitOver()) Resume();
    }

    internal void RunFrameEnd(int frameEndCount)
    {
        if (currentWait is Wait.ForFrameEnd && waitStartFrameEnd != frameEndCount) Resume();
    }

    private void Await(object? yielded)
    {
        currentWait = yielded;
        waitStartFrame = Time.Frame;
        waitStartFrameEnd = Routines.FrameEndCount;
        switch (yielded)
        {
            case Wait.ForSeconds wait: remainingSeconds = wait.Duration; break;
            case Wait.ForRealSeconds wait: realEndTime = Time.RealNow + wait.Duration; break;
            case Routine routine: routine.waitingRoutine = this; break;
            case null or Wait or IOperation: break;
            default:
                Log.Error($"{Host}: a routine can't wait for {yielded}");
                currentWait = null;
                break;
        }
    }

    /// <summary>Called once a frame, because it also counts down the game time.</summary>
    private bool IsWaitOver()
    {
        switch (currentWait)
        {
            case Wait.ForSeconds:
                remainingSeconds -= Time.Step;
                return remainingSeconds <= Routines.Tolerance;
            case Wait.ForRealSeconds:
                return Time.RealNow >= realEndTime - Routines.Tolerance;
            case Wait.ForCondition wait:
                try
                {
                    return wait.Condition();
                }
                catch (Exception error)
                {
                    Log.Error($"{Host}: {error}");
                    Routines.Stop(this);
                    return false;
                }
            default:
                return ((IOperation)currentWait!).IsDone;
        }
    }
}
