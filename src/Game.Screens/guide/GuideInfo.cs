namespace Game.Screens;

/// <summary>One hint: what it points at and what is said.</summary>
public sealed class GuideInfo
{
    public GuideType guideType;
    public Transform tf_guideTarget;
    /// <summary>Empty for a hint without a speaker.</summary>
    public string guideMessage = "";
    /// <summary>Where the speaker stands.</summary>
    public bool isLeft;
    /// <summary>What he speaks of: he doesn't stand before it.</summary>
    public Transform? tf_subject;
    /// <summary>So far to the left of his usual place, where that would hide something. For a speaker on the left.</summary>
    public float aside;
    /// <summary>So long the screen stays bright: it has something to show first.</summary>
    public float brightSeconds;

    private static readonly HashSet<(string Target, string Words)> Skipped = [];

    static GuideInfo() => World.Emptied += Skipped.Clear;

    public GuideInfo() { }

    public GuideInfo(GuideType guideType, Transform tfGuideTarget, string guideMessage, bool isLeft)
        => (this.guideType, tf_guideTarget, this.guideMessage, this.isLeft) = (guideType, tfGuideTarget, guideMessage, isLeft);

    /// <summary>The player has closed it without doing what it asks. He hears it no more in this run, also when its screen is made anew.</summary>
    public bool IsSkipped => Skipped.Contains(Key);

    public void Skip() => Skipped.Add(Key);

    private (string, string) Key => (tf_guideTarget.Object.Name, guideMessage);
}
