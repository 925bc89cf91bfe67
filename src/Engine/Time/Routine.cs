using System.Collections;

namespace Engine;

/// <summary>A running routine; another routine can wait for it.</summary>
public sealed class Routine : IOperation
{
    private readonly IEnumerator steps;
    private object? awaited;
    private double left;
    private int waitStartFrame;
    private int frameEndsSeen;
    private Routine? waiter;

    internal readonly Component Host;
    internal readonly string? Name;
    internal Routine? NextOfHost;

    /// <summary>Finished, stopped, or ended because its host was hidden.</summary>
    public bool IsDone { get; private set; }

    internal Routine(Component host, IEnumerator steps, string? name) => (Host, this.steps, Name) = (host, steps, name);

    /// <summary>Ends the routine. If its code is running right now, it continues to its next wait.</summary>
    internal void End()
    {
        IsDone = true;
        awaited = null;
    }

    /// <summary>Runs on to the next wait.</summary>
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
        if (waiter is { IsDone: false } next && next.awaited == this) next.Resume();
    }

    /// <summary>Called once a frame: resumes the routine when its wait is over.</summary>
    internal void RunFrame()
    {
        if (IsDone || waitStartFrame == Time.Frame || awaited is Wait.ForFrameEnd) return;
        if (awaited == null || IsOver()) Resume();
    }

    internal void RunFrameEnd(int frameEnd)
    {
        if (awaited is Wait.ForFrameEnd && frameEndsSeen != frameEnd) Resume();
    }

    private void Await(object? wanted)
    {
        awaited = wanted;
        waitStartFrame = Time.Frame;
        frameEndsSeen = Routines.FrameEnds;
        switch (wanted)
        {
            case Wait.ForSeconds seconds: left = seconds.Time; break;
            case Wait.ForRealSeconds seconds: left = Time.Real + seconds.Time; break;
            case Routine other: other.waiter = this; break;
            case null or Wait or IOperation: break;
            default:
                Log.Error($"{Host}: a routine can't wait for {wanted}");
                awaited = null;
                break;
        }
    }

    private bool IsOver()
    {
        switch (awaited)
        {
            case Wait.ForSeconds:
                left -= Time.Step;
                return left <= Routines.Tolerance;
            case Wait.ForRealSeconds:
                return Time.Real >= left - Routines.Tolerance;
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
                return ((IOperation)awaited!).IsDone;
        }
    }
}
