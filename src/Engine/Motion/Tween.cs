namespace Engine;

/// <summary>
/// A change over time. Created by one of the static methods, it starts by itself, on hidden objects too. It can be played again after its
/// end. When its target is destroyed it ends without a callback.
/// </summary>
public abstract partial class Tween : IOperation
{
    private readonly SceneObject? owner;
    private readonly Component? component;
    private float seconds;
    private bool isSpeedBased;
    private float delay;
    private int roundCount = 1;
    private LoopKind loopKind;
    private Ease ease;
    private Curve? curve;
    private bool isUnscaled;
    private Action? onDone;

    /// <summary>Seconds since the start, the delay included.</summary>
    private double time;
    private int playStartFrame;
    private bool hasBegun;
    private bool isAtEnd;
    /// <summary>The round that was shown last.</summary>
    private int shownRound;

    /// <summary>The object that is changed: a transform, a component, a material; null for plain values.</summary>
    public object? Target { get; }
    public bool IsPlaying { get; private set; }
    /// <summary>Whether the tween has reached its end or was stopped.</summary>
    public bool IsDone { get; private set; }
    internal bool IsListed { get; set; }

    private protected Tween(object? target, float seconds)
    {
        Target = target;
        component = target as Component;
        owner = component?.Object ?? (target as Transform)?.Object ?? target as SceneObject;
        this.seconds = MathF.Max(seconds, 0);
        Play();
    }

    public Tween Eased(Ease kind)
    {
        ease = kind;
        return this;
    }

    /// <summary>Eases by a curve, which should lead from 0 to 1.</summary>
    public Tween Eased(Curve easingCurve)
    {
        curve = easingCurve;
        return Eased(Ease.Custom);
    }

    /// <summary>Waits so many seconds before the first round.</summary>
    public Tween Delayed(float waitSeconds)
    {
        delay = waitSeconds;
        return this;
    }

    /// <summary>Sets how often the tween runs in all; -1 is without end.</summary>
    public Tween Looped(int times = -1, LoopKind kind = LoopKind.Restart)
    {
        roundCount = times;
        loopKind = kind;
        return this;
    }

    /// <summary>Keeps running while the time scale is 0.</summary>
    public Tween Unscaled(bool unscaled = true)
    {
        isUnscaled = unscaled;
        return this;
    }

    /// <summary>Takes the seconds given at creation as a speed in units per second.</summary>
    public Tween AtSpeed()
    {
        isSpeedBased = true;
        return this;
    }

    /// <summary>Adds a callback for the end of the last round.</summary>
    public Tween OnDone(Action action)
    {
        onDone += action;
        return this;
    }

    /// <summary>Plays forwards from the current position.</summary>
    public void Play()
    {
        IsDone = false;
        IsPlaying = true;
        playStartFrame = Time.Frame;
        Tweens.Add(this);
    }

    /// <summary>Plays again from the original start value, including the delay.</summary>
    public void Restart()
    {
        if (hasBegun)
        {
            Rewind();
            shownRound = 0;
            ApplyElapsed(0);
        }
        time = 0;
        isAtEnd = false;
        Play();
    }

    /// <summary>Jumps to the end and stops. Does nothing to a tween without end.</summary>
    public void Complete()
    {
        if (IsTargetDestroyed || roundCount < 0) return;
        BeginOnce();
        MoveTo(Length, isBackwards: false);
        Stop();
    }

    /// <summary>Stops the tween where it is, or at its end if <paramref name="complete"/> is set.</summary>
    public void Kill(bool complete = false)
    {
        if (complete && !IsDone) Complete();
        Stop();
    }

    /// <summary>Stops all tweens of a transform, component or material; for an object, those of its transform and components.</summary>
    public static void KillAll(object target, bool complete = false) => Tweens.KillAll(target, complete);

    internal virtual bool IsTargetDestroyed => owner is { IsDestroyed: true } || component is { IsDestroyed: true };
    internal bool HasTarget(object target) => Target == target || (target is SceneObject && owner == target);

    internal double Length => roundCount < 0 ? double.PositiveInfinity : delay + AllRoundsSeconds;
    private double AllRoundsSeconds => (double)seconds * Math.Max(roundCount, 1);

    /// <summary>The length of one round. That of a sequence grows with its parts.</summary>
    private protected float RoundSeconds { get => seconds; set => seconds = value; }

    /// <summary>Reads the start value. Returns the distance to the end value, for tweens that run at a speed.</summary>
    private protected abstract float Begin();

    /// <summary>
    /// Applies the change up to a progress from 0 to 1, or slightly outside. <paramref name="previousRounds"/> tells how many whole changes
    /// are added to it.
    /// </summary>
    private protected abstract void Apply(float progress, int previousRounds);

    /// <summary>Called when the tween returns to its start: callbacks on the way will be made again.</summary>
    private protected virtual void Rewind() { }

    /// <summary>Called when the tween becomes part of a sequence, which plays it from then on.</summary>
    internal void OnAddedToSequence()
    {
        Stop();
        if (isSpeedBased) BeginOnce();
    }

    /// <summary>Advances the tween by one frame.</summary>
    internal void Step()
    {
        if (IsTargetDestroyed)
        {
            Stop();
            return;
        }
        var step = isUnscaled ? Time.UnscaledStep : Time.Step;
        // No time passes in the frame in which the tween starts.
        if (playStartFrame == Time.Frame) step = 0;
        if (step == 0 && hasBegun) return;
        MoveTo(time + step, isBackwards: false);
        if (isAtEnd) Stop();
    }

    /// <summary>Applies the value at a moment, and makes the callbacks that are due.</summary>
    internal void MoveTo(double moment, bool isBackwards)
    {
        // Nothing is applied during the delay, unless a sequence that runs backwards returns the value to its start.
        var returnsToStart = isBackwards && hasBegun;
        if (moment < delay && !returnsToStart)
        {
            time = Math.Max(moment, 0);
            return;
        }
        var (wasAtEnd, wasDone) = (isAtEnd, IsDone);
        try
        {
            BeginOnce();
            time = Math.Clamp(moment, delay, Length);
            isAtEnd = time >= Length - Routines.Tolerance;
            ApplyElapsed(isAtEnd ? AllRoundsSeconds : time - delay);
        }
        catch (Exception error)
        {
            LogError(error);
        }
        var hasJustEnded = isAtEnd && !wasAtEnd && !isBackwards;
        if (!hasJustEnded) return;
        // A callback on the way may have stopped the tween.
        if (IsDone != wasDone || IsTargetDestroyed) return;
        try
        {
            onDone?.Invoke();
        }
        catch (Exception error)
        {
            LogError(error);
        }
    }

    private void BeginOnce()
    {
        if (hasBegun) return;
        hasBegun = true;
        var distance = Begin();
        if (isSpeedBased) seconds = seconds > 0 ? distance / seconds : 0;
    }

    private void ApplyElapsed(double elapsed)
    {
        // Rounds without any length are all over at once.
        var lastRound = Math.Max(roundCount, 1) - 1;
        var (currentRound, progress) = (lastRound, 1f);
        if (seconds > 0)
        {
            currentRound = (int)Math.Min(elapsed / seconds, roundCount < 0 ? int.MaxValue : lastRound);
            progress = (float)(elapsed / seconds - currentRound);
        }
        if (currentRound != shownRound)
        {
            // Apply the exact end of each round, even if no frame falls on it.
            ApplyRound(currentRound > shownRound ? 1 : 0);
            if (currentRound > shownRound && loopKind != LoopKind.BackAndForth) Rewind();
            shownRound = currentRound;
        }
        ApplyRound(progress);
    }

    private void ApplyRound(float progress)
    {
        if (loopKind == LoopKind.BackAndForth && shownRound % 2 != 0) progress = 1 - progress;
        var easedProgress = ease == Ease.Custom && curve != null ? curve.Evaluate(progress) : ease.Evaluate(progress);
        Apply(easedProgress, previousRounds: loopKind == LoopKind.Incremental ? shownRound : 0);
    }

    private void Stop()
    {
        IsPlaying = false;
        IsDone = true;
    }

    private void LogError(Exception error) => Log.Error($"tween of {owner?.Name ?? Target ?? "a value"}: {error}");
}
