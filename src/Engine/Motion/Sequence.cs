namespace Engine;

/// <summary>Tweens that run one after another, or side by side. It ends silently when the target of one of them is destroyed.</summary>
public sealed class Sequence : Tween
{
    private readonly List<(Tween Part, float Start)> parts = [];
    private float lastStart;
    private float at = -1;

    internal Sequence(object? target) : base(target, 0) => Eased(Ease.Linear);

    /// <summary>Adds a tween that begins when all before it are done.</summary>
    public Sequence Then(Tween part)
    {
        lastStart = RoundSeconds;
        return Along(part);
    }

    /// <summary>Adds a tween that begins together with the one before it.</summary>
    public Sequence Along(Tween part)
    {
        part.OnAddedToSequence();
        parts.Add((part, lastStart));
        RoundSeconds = MathF.Max(RoundSeconds, lastStart + (float)part.Length);
        return this;
    }

    internal override bool IsTargetDestroyed
    {
        get
        {
            if (base.IsTargetDestroyed) return true;
            foreach (var (part, _) in parts)
            {
                if (part.IsTargetDestroyed) return true;
            }
            return false;
        }
    }

    private protected override float Begin() => RoundSeconds;

    private protected override void Show(float share, int waysBefore)
    {
        var (from, to) = (at, share * RoundSeconds);
        at = to;
        if (to < from)
        {
            for (var i = parts.Count - 1; i >= 0; i--)
            {
                var (part, start) = parts[i];
                if (start < from) part.MoveTo(Math.Max(to - start, 0), true);
            }
            return;
        }
        for (var i = 0; i < parts.Count; i++)
        {
            var (part, start) = parts[i];
            // Don't apply parts again that were done before, because other code may have changed their values since.
            if (to >= start && from < start + part.Length && !part.IsTargetDestroyed) part.MoveTo(to - start, false);
        }
    }

    private protected override void Rewind()
    {
        Show(0, 0);
        at = -1;
    }
}
