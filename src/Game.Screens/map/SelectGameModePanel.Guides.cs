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
        if (Profile.guideExpLevel == ModeTutorial.Choose) Guide(GameMode.经验, guideExp, 0, () => Profile.guideExpLevel = ModeTutorial.Start);
        if (Profile.guideMatLevel == ModeTutorial.Choose) Guide(GameMode.水晶, guideMat, 0.4f, () => Profile.guideMatLevel = ModeTutorial.Start);
        if (Profile.guideBossLevel == BossTutorial.Choose) Guide(GameMode.BOSS, guideBoss, 0.8f, () => Profile.guideBossLevel = BossTutorial.Start);
        if (Profile.guideUniverseLevel == ModeTutorial.Choose) Guide(GameMode.组队, guideUniversi, 1, () => Profile.guideUniverseLevel = ModeTutorial.Start);
        if (Profile.guideExpeditioniLevel == ModeTutorial.Choose)
        {
            Guide(GameMode.远征, guideExpdition, 1, () => Profile.guideExpeditioniLevel = ModeTutorial.Start);
        }
        if (Profile.guideEndless == ModeTutorial.Choose) Guide(GameMode.无尽, guideEndless, 1, () => Profile.guideEndless = ModeTutorial.Start);
        if (Profile.savePassChapterI != ElementTutorial.Stage) return;
        if (Profile.guideElement == ElementTutorial.Choose)
        {
            obj_lockElement.Hide();
            Guide(GameMode.元素试炼, guideElement, 0.4f, () => Profile.guideElement = ElementTutorial.Start);
        }
        else if (Profile.guideElement == ElementTutorial.OpenLaboratory) Hint.Show(guideClose);
    }

    /// <summary>A mode can require both a player level and a story level; its hint waits until both are reached.</summary>
    private void Guide(GameMode mode, GuideInfo step, float place, Action exit)
    {
        if (LockOf(mode)!.ActiveSelf) return;
        scroll.HorizontalPosition = place;
        Hint.Show(step, exit);
    }
}
