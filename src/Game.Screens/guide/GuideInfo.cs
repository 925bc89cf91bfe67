namespace Game.Screens;

/// <summary>One hint: what it points at and what is said.</summary>
public sealed class GuideInfo
{
    public GuideType guideType;
    public Transform tf_guideTarget;
    /// <summary>Empty for a hint without a speaker.</summary>
    public string guideMessage = "";
    /// <summary>Whether the speaker stands on the left.</summary>
    public bool isLeft;
    /// <summary>What the hint is about; the speaker must not cover it.</summary>
    public Transform? tf_subject;
    /// <summary>How far a speaker on the left is moved further left, so as not to hide something.</summary>
    public float aside;
    /// <summary>Delay before the screen darkens, for screens that have something to show first.</summary>
    public float brightSeconds;

    public GuideInfo() { }

    public GuideInfo(GuideType guideType, Transform tfGuideTarget, string guideMessage, bool isLeft)
    {
        this.guideType = guideType;
        tf_guideTarget = tfGuideTarget;
        this.guideMessage = guideMessage;
        this.isLeft = isLeft;
    }
}
