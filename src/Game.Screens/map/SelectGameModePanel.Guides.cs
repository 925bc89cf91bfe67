namespace Game.Screens;

/// <summary>The hints for the first visit to each mode. They follow a hint in the lobby.</summary>
public sealed partial class SelectGameModePanel
{
    public GuideInfo guideClose;
    public GuideInfo guideExp;
    public GuideInfo guideMat;
    public GuideInfo guideBoss;
    public GuideInfo guideUniversi;
    public GuideInfo guideExpdition;
    public GuideInfo guideEndless;
    public GuideInfo guideElement;

    private void ShowGuide()
    {
        GuidePanel.EndLeftHint();
        if (Profile.guideExpLevel == ModeTutorial.Choose)
        {
            ShowHint(GameMode.经验, guideExp, scrollPosition: 0, () => Profile.guideExpLevel = ModeTutorial.Start);
        }
        if (Profile.guideMatLevel == ModeTutorial.Choose)
        {
            ShowHint(GameMode.水晶, guideMat, scrollPosition: 0.4f, () => Profile.guideMatLevel = ModeTutorial.Start);
        }
        if (Profile.guideBossLevel == BossTutorial.Choose)
        {
            ShowHint(GameMode.BOSS, guideBoss, scrollPosition: 0.8f, () => Profile.guideBossLevel = BossTutorial.Start);
        }
        if (Profile.guideUniverseLevel == ModeTutorial.Choose)
        {
            ShowHint(GameMode.组队, guideUniversi, scrollPosition: 1, () => Profile.guideUniverseLevel = ModeTutorial.Start);
        }
        if (Profile.guideExpeditioniLevel == ModeTutorial.Choose)
        {
            ShowHint(GameMode.远征, guideExpdition, scrollPosition: 1, () => Profile.guideExpeditioniLevel = ModeTutorial.Start);
        }
        if (Profile.guideEndless == ModeTutorial.Choose)
        {
            ShowHint(GameMode.无尽, guideEndless, scrollPosition: 1, () => Profile.guideEndless = ModeTutorial.Start);
        }
        if (Profile.savePassChapterI != ElementTutorial.Stage) return;
        if (Profile.guideElement == ElementTutorial.Choose)
        {
            obj_lockElement.Hide();
            ShowHint(GameMode.元素试炼, guideElement, scrollPosition: 0.4f, () => Profile.guideElement = ElementTutorial.Start);
        }
        else if (Profile.guideElement == ElementTutorial.OpenLaboratory)
        {
            Hint.Show(guideClose);
        }
    }

    /// <summary>A mode can require both a player level and a story level; its hint waits until both are reached.</summary>
    private void ShowHint(GameMode mode, GuideInfo step, float scrollPosition, Action onLearned)
    {
        if (LockOf(mode)!.ActiveSelf) return;
        scroll.HorizontalPosition = scrollPosition;
        Hint.Show(step, onLearned);
    }
}
