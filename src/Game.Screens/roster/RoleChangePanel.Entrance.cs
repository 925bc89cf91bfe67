using System.Collections;

namespace Game.Screens;

/// <summary>The entrance of a hero: the screen is hidden meanwhile, and the hero's first words are shown.</summary>
public sealed partial class RoleChangePanel
{
    private const float QuietMusicVolume = 0.3f;
    private const float ReadingSeconds = 3.5f;

    public SceneObject uiComeHide;
    public SceneObject uiComeShow;
    /// <summary>Covers the screen during the entrance. Two taps anywhere skip it.</summary>
    public SceneObject uiComeTap;
    /// <summary>The first words of each hero, by roster slot.</summary>
    public SceneObject[] obj_uiComeShowWords = [];

    public GuideInfo guideClickliuse;
    public GuideInfo guideUnLockLiuSe;
    public GuideInfo guideStartGame;
    public GuideInfo guideUpHero;

    /// <summary>Called when an entrance with a camera move begins.</summary>
    public void HideUIComeHide()
    {
        ShowUI(false);
        ShowWords();
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
    }

    /// <summary>Called when an entrance with a camera move is over.</summary>
    public void ShowUIComeHide()
    {
        RefreshPanel();
        CurrencyPanel.Show();
        StartGuider();
    }

    /// <summary>Shows the words of a hero whose entrance has no camera move. The screen stays visible.</summary>
    private void Greet(bool isEntering)
    {
        if (isEntering) ShowWords();
        StartGuider();
    }

    private void ShowWords()
    {
        uiComeShow.Hide();
        foreach (var words in obj_uiComeShowWords) words.Hide();
        RestartRoutine(nameof(ShowUIComeWord));
    }

    private void StartGuider() => RestartRoutine(nameof(Guider));

    private void ShowUI(bool isShown)
    {
        UIModelSceneManager.Instance?.ui_effect.SetActive(isShown);
        uiComeHide.SetActive(isShown);
        uiComeTap.SetActive(!isShown);
        uiComeShow.Hide();
        SoundManager.self.LowerMusic(isShown ? 1 : QuietMusicVolume);
    }

    private IEnumerator ShowUIComeWord()
    {
        yield return Wait.Seconds(1);
        uiComeShow.Show();
        obj_uiComeShowWords[Profile.curPlayerI].Show();
        yield return Wait.Seconds(ReadingSeconds);
        uiComeShow.Hide();
    }

    private IEnumerator Guider()
    {
        yield return null;
        if (playerItems.Find(item => item.index == 0) is { } firstHeroItem) guideClickliuse.tf_guideTarget = firstHeroItem.img_Role.Transform;
        yield return null;
        var isFirstHero = roleId == FirstHero;
        if (Profile.guidePickCard == FirstHeroTutorial.StartBattle)
        {
            if (!isFirstHero) Hint.Show(guideClickliuse);
            else if (IsOwned) Hint.Show(guideStartGame, () => Profile.guidePickCard = FirstHeroTutorial.Done);
            else Hint.Show(guideUnLockLiuSe);
        }
        if (Profile.guideHeroUpLv != HeroTutorial.OpenHero || Profile.savePassChapterI != HeroTutorial.HeroStage) yield break;
        guideClickliuse.guideMessage = "瓦伦：先点琉瑟。";
        if (isFirstHero) Hint.Show(guideUpHero, () => Profile.guideHeroUpLv = HeroTutorial.Upgrade);
        else Hint.Show(guideClickliuse);
    }
}
