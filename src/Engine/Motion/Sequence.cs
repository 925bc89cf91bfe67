namespace Engine;

/// <summary>Tweens that run one after another, or side by side. It ends silently when the target of one of them is destroyed.</summary>
public sealed class Sequence : Tween
{
    private readonly List<(Tween Part, float Start)> tweens = [];
    private float lastStart;
    private float lastTime = -1;

    internal Sequence(object? target) : base(target, 0) => Eased(Ease.Linear);

    /// <summary>Adds a tween that begins when all before it are done.</summary>
    public Sequence Then(Tween tween)
    {
        lastStart = RoundSeconds;
        return Along(tween);
    }

    /// <summary>Adds a tween that begins together with the one before it.</summary>
    public Sequence Along(Tween tween)
    {
        tween.OnAddedToSequence();
        tweens.Add((tween, lastStart));
        RoundSeconds = MathF.Max(RoundSeconds, lastStart + (float)tween.Length);
        return this;
    }

    internal override bool IsTargetDestroyed
    {
        get
        {
            if (base.IsTargetDestroyed) return true;
            foreach (var (tween, _) in tweens)
            {
                if (tween.IsTargetDestroyed) return true;
            }
            return false;
        }
    }

    private protected override float Begin() => RoundSeconds;

    private protected override void Apply(float progress, int previousRounds)
    {
        var from = lastTime;
        var to = progress * RoundSeconds;
        lastTime = to;
        if (to < from)
        {
            for (var i = tweens.Count - 1; i >= 0; i--)
            {
                var (tween, start) = tweens[i];
                if (start < from) tween.MoveTo(Math.Max(to - start, 0), isBackwards: true);
            }
            return;
        }
        for (var i = 0; i < tweens.Count; i++)
        {
            var (tween, start) = tweens[i];
            // Don't apply parts again that were done before, because other code may have changed their values since.
            if (to >= start && from < start + tween.Length && !tween.IsTargetDestroyed) tween.MoveTo(to - start, isBackwards: false);
        }
    }

    private protected override void Rewind()
    {
        Apply(0, 0);
        lastTime = -1;
    }
}
