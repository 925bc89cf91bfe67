namespace Game.Screens;

/// <summary>The hints for the first visit to each mode. They follow a hint in the lobby.</summary>
public sealed partial class SelectGameModePanel
{
    private const int Due = 1;
    private const int Shown = 2;
    /// <summary>The element trial has been visited; the next hint leads back, towards the laboratory.</summary>
    private const int ElementSeen = 5;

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
        if (Profile.guideExpLevel == Due) Guide(GameMode.经验, guideExp, 0, () => Profile.guideExpLevel = Shown);
        if (Profile.guideMatLevel == Due) Guide(GameMode.水晶, guideMat, 0.4f, () => Profile.guideMatLevel = Shown);
        if (Profile.guideBossLevel == Due) Guide(GameMode.BOSS, guideBoss, 0.8f, () => Profile.guideBossLevel = 3);
        if (Profile.guideUniverseLevel == Due) Guide(GameMode.组队, guideUniversi, 1, () => Profile.guideUniverseLevel = Shown);
        if (Profile.guideExpeditioniLevel == Due) Guide(GameMode.远征, guideExpdition, 1, () => Profile.guideExpeditioniLevel = Shown);
        if (Profile.guideEndless == Due) Guide(GameMode.无尽, guideEndless, 1, () => Profile.guideEndless = Shown);
        if (Profile.savePassChapterI != 14) return;
        if (Profile.guideElement == Due)
        {
            obj_lockElement.Hide();
            Guide(GameMode.元素试炼, guideElement, 0.4f, () => Profile.guideElement = Shown);
        }
        else if (Profile.guideElement == ElementSeen) Hint.Show(guideClose);
    }

    /// <summary>A mode can require both a player level and a story level; its hint waits until both are reached.</summary>
    private void Guide(GameMode mode, GuideInfo step, float place, Action exit)
    {
        if (LockOf(mode)!.ActiveSelf) return;
        scroll.HorizontalPosition = place;
        Hint.Show(step, exit);
    }
}
