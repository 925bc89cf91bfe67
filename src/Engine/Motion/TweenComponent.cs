namespace Engine;

/// <summary>
/// An animation that is written in a template, step by step, and played by code: notices that rise and fade, panels that slide in.
/// </summary>
public sealed class TweenComponent : Component
{
    /// <summary>The object that is animated; null for the component's own.</summary>
    public SceneObject? target;
    public List<TweenStep> step = [];
    /// <summary>How often the animation runs; -1 is without end.</summary>
    public int loops = 1;
    public LoopKind loopKind;
    public bool unscaled;
    /// <summary>Plays from the start whenever the object is shown.</summary>
    public bool playOnShow;

    private Sequence? sequence;
    private Action? onDone;

    /// <summary>The animation as a tween, created when it is first asked for.</summary>
    public Tween Tween => sequence ??= CreateSequence();

    /// <summary>Plays forwards from the current position.</summary>
    public void Play() => Tween.Play();
    /// <summary>Plays again, from the values that the object had at the first play.</summary>
    public void Restart() => Tween.Restart();
    public void Stop(bool complete = false) => Tween.Kill(complete);

    /// <summary>Adds a callback for each time that the animation reaches its end.</summary>
    public TweenComponent OnDone(Action action)
    {
        onDone += action;
        return this;
    }

    protected internal override void OnEnabled()
    {
        if (playOnShow) Restart();
    }

    private Sequence CreateSequence()
    {
        var animatedObject = target ?? Object;
        var newSequence = Tween.Sequence(animatedObject.Transform);
        foreach (var tweenStep in step) tweenStep.AddTo(newSequence, animatedObject);
        newSequence.Looped(loops, loopKind).Unscaled(unscaled).OnDone(() => onDone?.Invoke());
        // Tweens start by themselves, but this one waits for a call of Play.
        newSequence.Kill();
        return newSequence;
    }
}
