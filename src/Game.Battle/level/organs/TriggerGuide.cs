namespace Game.Battle;

public sealed class TriggerGuideData : IDataSerializable
{
    public GuideSteps guideStep;

    public void Serialize(DataSerializer data) => data.SerializeEnum("guideStep", ref guideStep);
}

/// <summary>Shows a hint to new players.</summary>
public sealed class TriggerGuide : Component, IStorage<TriggerGuideData>
{
    private const int JumpHintChapter = 2;

    public GuideSteps guideStep;

    public void Deserialize(TriggerGuideData data) => guideStep = data.guideStep;
    public TriggerGuideData Serialize() => new() { guideStep = guideStep };

    public void Guide()
    {
        var passedChapter = DataManager.Instance.savePassChapterI;
        var needsHint = guideStep switch
        {
            GuideSteps.Jump => passedChapter < JumpHintChapter,
            GuideSteps.Skill1 => passedChapter < 0,
            _ => false,
        };
        if (needsHint) UGameEventDispatcher.dispatcherEvent(this, new GuideEvent(guideStep));
    }
}
