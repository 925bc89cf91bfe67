namespace Engine;

/// <summary>A motion that a template writes, step by step, and code plays: notices that rise and fade, panels that slide in.</summary>
public sealed class TweenComponent : Component
{
    /// <summary>What moves; the component's own object when empty.</summary>
    public SceneObject? target;
    public List<TweenStep> step = [];
    /// <summary>How often it runs through; -1 is without end.</summary>
    public int loops = 1;
    public LoopKind loopKind;
    public bool unscaled;
    /// <summary>Plays from the start whenever the object is shown.</summary>
    public bool playOnShow;

    private Sequence? sequence;
    private Action? onDone;

    /// <summary>The motion itself, made when it is first asked for.</summary>
    public Tween Tween => sequence ??= Make();

    /// <summary>Forwards from where it stands.</summary>
    public void Play() => Tween.Play();
    /// <summary>From the start, where everything stood at the first play.</summary>
    public void Restart() => Tween.Restart();
    public void Stop(bool complete = false) => Tween.Kill(complete);

    /// <summary>Follows every time it comes to its end.</summary>
    public TweenComponent OnDone(Action action)
    {
        onDone += action;
        return this;
    }

    protected internal override void OnEnabled()
    {
        if (playOnShow) Restart();
    }

    private Sequence Make()
    {
        var made = Tween.Sequence((target ?? Object).Transform);
        foreach (var one in step) one.AddTo(made, target ?? Object);
        made.Looped(loops, loopKind).Unscaled(unscaled).OnDone(() => onDone?.Invoke());
        made.Kill();
        return made;
    }
}
