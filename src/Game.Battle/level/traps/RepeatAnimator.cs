namespace Game.Battle;

public sealed class RepeatAnimatorData : IDataSerializable
{
    public bool once;
    public bool hide;
    public float repeatCD = 5;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("once", ref once);
        data.Serialize("hide", ref hide);
        data.Serialize("repeatCD", ref repeatCD);
    }
}

/// <summary>A trap that warns, strikes, and does so again until the hero has passed it.</summary>
public sealed class RepeatAnimator : Component, IStorage<RepeatAnimatorData>
{
    private enum Step
    {
        None, Warning, Fire, Move,
    }

    private const float WarningSeconds = 2;
    /// <summary>For players who haven't passed this chapter, the trap strikes without a delay after the warning.</summary>
    private const int DelayedStrikeChapter = 2;

    public bool once;
    public bool hide;
    public float repeatCD = 5;

    private Step curStep;
    private float fireTm;
    private float warningTm;
    private Animator? animator;
    private ContactBox? boxCollider;

    public void Deserialize(RepeatAnimatorData data)
    {
        once = data.once;
        hide = data.hide;
        repeatCD = data.repeatCD;
    }

    public RepeatAnimatorData Serialize() => new() { once = once, hide = hide, repeatCD = repeatCD };

    public void ShowRenderer(bool isShow)
    {
        foreach (var renderer in Object.GetAllInChildren<Renderer>()) renderer.Enabled = isShow;
    }

    protected override void OnEnabled()
    {
        animator ??= GetInChildren<Animator>(true);
        boxCollider ??= GetInChildren<ContactBox>(true);
        curStep = Step.Warning;
        warningTm = 0;
        SetBoxActive(false);
        ShowRenderer(false);
    }

    /// <summary>Also hides the parts that the level's place provides, which didn't exist yet in <see cref="OnEnabled"/>.</summary>
    protected override void OnStarted() => ShowRenderer(false);

    protected override void Update()
    {
        switch (curStep)
        {
            case Step.Warning when Time.Now >= warningTm:
                fireTm = DataManager.Instance.savePassChapterI >= DelayedStrikeChapter ? Time.Now + WarningSeconds : 0;
                UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.OrganWarning));
                curStep = Step.Fire;
                break;
            case Step.Fire when Time.Now >= fireTm:
                SetBoxActive(true);
                ShowRenderer(true);
                animator?.Play("Move");
                curStep = Step.Move;
                break;
            case Step.Move when animator?.State() is { NormalisedTime: >= 1 } state && state.IsName("Move"):
                StartPause();
                break;
        }
    }

    private void StartPause()
    {
        warningTm = Time.Now + repeatCD - WarningSeconds;
        SetBoxActive(false);
        if (hide) ShowRenderer(false);
        var hasHeroPassed = GameControl.Instance?.curPlayer is { } hero && hero.Transform.Position.Z >= Transform.Position.Z;
        curStep = once || hasHeroPassed ? Step.None : Step.Warning;
    }

    private void SetBoxActive(bool isActive)
    {
        if (boxCollider != null) boxCollider.Enabled = isActive;
    }
}
