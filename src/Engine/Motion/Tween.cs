namespace Engine;

/// <summary>
/// A change that takes a while: made by one of the static methods, it starts by itself, on hidden objects too. It can be played again
/// after its end. When its target is destroyed it ends without a callback.
/// </summary>
public abstract partial class Tween : IOperation
{
    private readonly SceneObject? owner;
    private readonly Component? component;
    private float seconds;
    private bool isSpeed;
    private float delay;
    private int rounds = 1;
    private LoopKind loopKind;
    private Ease ease;
    private Curve? curve;
    private bool isUnscaled;
    private Action? onDone;

    /// <summary>Seconds since the start, the delay included.</summary>
    private double time;
    private int playedSince;
    private bool hasBegun;
    private bool isAtEnd;
    /// <summary>The round that was shown last.</summary>
    private int round;

    /// <summary>What it changes: a transform, a component, a material; null for plain values.</summary>
    public object? Target { get; }
    public bool IsPlaying { get; private set; }
    /// <summary>It has come to the end it was playing to, or was ended.</summary>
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

    /// <summary>By a curve of its own, which leads from 0 to 1.</summary>
    public Tween Eased(Curve own)
    {
        curve = own;
        return Eased(Ease.Custom);
    }

    /// <summary>Waits so many seconds before the first round.</summary>
    public Tween Delayed(float wait)
    {
        delay = wait;
        return this;
    }

    /// <summary>Runs through so many times; -1 is without end.</summary>
    public Tween Looped(int times = -1, LoopKind kind = LoopKind.Restart)
    {
        (rounds, loopKind) = (times, kind);
        return this;
    }

    /// <summary>Runs on while the time scale is 0.</summary>
    public Tween Unscaled(bool unscaled = true)
    {
        isUnscaled = unscaled;
        return this;
    }

    /// <summary>The seconds that were named at its making are units a second instead.</summary>
    public Tween AtSpeed()
    {
        isSpeed = true;
        return this;
    }

    /// <summary>At the end of the last round.</summary>
    public Tween OnDone(Action action)
    {
        onDone += action;
        return this;
    }

    /// <summary>Forwards from where it stands.</summary>
    public void Play()
    {
        IsDone = false;
        IsPlaying = true;
        playedSince = Time.Frame;
        Tweens.Add(this);
    }

    /// <summary>From its first start value on, the delay included.</summary>
    public void Restart()
    {
        if (hasBegun)
        {
            Rewind();
            round = 0;
            Show(0);
        }
        time = 0;
        isAtEnd = false;
        Play();
    }

    /// <summary>To its end at once. A tween without end stays where it is.</summary>
    public void Complete()
    {
        if (IsTargetGone || rounds < 0) return;
        BeginOnce();
        MoveTo(Length, false);
        Stop();
    }

    /// <summary>Ends it where it stands, or at its end.</summary>
    public void Kill(bool complete = false)
    {
        if (complete && !IsDone) Complete();
        Stop();
    }

    /// <summary>Ends all that run on a transform, component or material; for an object, on any part of it.</summary>
    public static void KillAll(object target, bool complete = false) => Tweens.KillAll(target, complete);

    internal virtual bool IsTargetGone => owner is { IsGone: true } || component is { IsGone: true };
    internal bool IsOn(object target) => Target == target || target is SceneObject && owner == target;

    /// <summary>Delay and all rounds.</summary>
    internal double Length => rounds < 0 ? double.PositiveInfinity : delay + AllRounds;
    private double AllRounds => (double)seconds * Math.Max(rounds, 1);

    /// <summary>One round; a sequence grows with its parts.</summary>
    private protected float RoundSeconds { get => seconds; set => seconds = value; }

    /// <summary>Reads the start value. Returns how far the way is, for tweens that go by speed.</summary>
    private protected abstract float Begin();

    /// <summary>Shows a share of the way, from 0 to 1 or a little outside, after so many whole ways.</summary>
    private protected abstract void Show(float share, int waysBefore);

    /// <summary>Back at the start: what is called on the way will be called again.</summary>
    private protected virtual void Rewind() { }

    /// <summary>A sequence plays it from now on.</summary>
    internal void HandOver()
    {
        Stop();
        if (isSpeed) BeginOnce();
    }

    /// <summary>One frame.</summary>
    internal void Step()
    {
        if (IsTargetGone)
        {
            Stop();
            return;
        }
        // The frame in which it starts to play is its moment 0.
        var step = playedSince == Time.Frame ? 0 : isUnscaled ? Time.UnscaledStep : Time.Step;
        if (step == 0 && hasBegun) return;
        MoveTo(time + step, false);
        if (isAtEnd) Stop();
    }

    /// <summary>Shows a moment and calls back what it brings.</summary>
    internal void MoveTo(double moment, bool backwards)
    {
        if (moment < delay && !(backwards && hasBegun))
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
            Show(isAtEnd ? AllRounds : time - delay);
        }
        catch (Exception error)
        {
            Tell(error);
        }
        if (wasAtEnd || !isAtEnd || backwards) return;
        // What it called on the way may have ended it.
        if (IsDone != wasDone || IsTargetGone) return;
        try
        {
            onDone?.Invoke();
        }
        catch (Exception error)
        {
            Tell(error);
        }
    }

    private void BeginOnce()
    {
        if (hasBegun) return;
        hasBegun = true;
        var way = Begin();
        if (isSpeed) seconds = seconds > 0 ? way / seconds : 0;
    }

    private void Show(double passed)
    {
        var (now, share) = (Math.Max(rounds, 1) - 1, 1f);
        if (seconds > 0)
        {
            now = (int)Math.Min(passed / seconds, rounds < 0 ? int.MaxValue : now);
            share = (float)(passed / seconds - now);
        }
        if (now != round)
        {
            // However the frames fall, each round comes to its end.
            ShowRound(now > round ? 1 : 0);
            if (now > round && loopKind != LoopKind.BackAndForth) Rewind();
            round = now;
        }
        ShowRound(share);
    }

    private void ShowRound(float share)
    {
        if (loopKind == LoopKind.BackAndForth && round % 2 != 0) share = 1 - share;
        Show(ease == Ease.Custom && curve != null ? curve.Evaluate(share) : ease.At(share), loopKind == LoopKind.Incremental ? round : 0);
    }

    private void Stop()
    {
        IsPlaying = false;
        IsDone = true;
    }

    private void Tell(Exception error) => Log.Error($"tween of {owner?.Name ?? Target ?? "a value"}: {error}");
}
