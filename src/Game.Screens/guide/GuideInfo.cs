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

    public GuideInfo() { }

    public GuideInfo(GuideType guideType, Transform tfGuideTarget, string guideMessage, bool isLeft)
        => (this.guideType, tf_guideTarget, this.guideMessage, this.isLeft) = (guideType, tfGuideTarget, guideMessage, isLeft);
}
