namespace Game.Screens;

/// <summary>Hints on the map: the next one of the first levels, and where the hard mode is.</summary>
public sealed partial class SelectLevelPanel
{
    private const string HardGuideKey = "firstGuideHard";
    /// <summary>As long as no higher level is passed, a hint leads to the next one.</summary>
    private const int LastGuidedLevel = 4;

    public GuideInfo guideLevel2;
    public GuideInfo guideFirstHard;
    public GuideInfo guiderFirstHardModel;

    public void GuideToNextLevel(PlanetItem_LevelPanel planet)
    {
        var nextLevel = Profile.savePassChapterI + 1;
        if (nextLevel is < 1 or > LastGuidedLevel + 1) return;
        if (planet.planetI != nextLevel / levelNumPerChapter) return;
        guideLevel2.tf_guideTarget = planet.curPlanetLevelItems[nextLevel % levelNumPerChapter].Transform;
        Hint.Show(guideLevel2);
    }

    /// <summary>
    /// Points at the hard mode when a level requires it. That mode is selected on a completed planet, so the map scrolls back to the first
    /// one.
    /// </summary>
    public void ShowFirstGuideHardChapter()
    {
        if (Saved.Flag(HardGuideKey)) return;
        scrollView.VerticalPosition = ScrollPositionOf(0);
        Hint.Show(guideFirstHard, ShowFirstSelectHardModel);
    }

    private void ShowFirstSelectHardModel()
    {
        Hint.Show(guiderFirstHardModel);
        Saved.SetFlag(HardGuideKey, true);
    }
}
