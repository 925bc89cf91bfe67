namespace Game.Screens;

/// <summary>One level on a planet: a press leads to its preparation, or says why it can't be played yet.</summary>
public sealed class LevelItem : Component
{
    private static readonly Color LockedTint = new(0.42f, 0.44f, 0.56f);

    public Image img_bg;
    public Text txt_levelId;
    public SceneObject highLightBg;
    /// <summary>Holds the stars; hidden until the level is passed.</summary>
    public SceneObject obj_starRow;
    public SceneObject[] stars = [];
    public SceneObject obj_bossSign;
    public SceneObject obj_lock;
    /// <summary>The hero whose pieces the level can bring.</summary>
    public Image img_rewardPiece;

    /// <summary>From 1, over all planets of the story.</summary>
    public int levelId { get; private set; }
    public int unLockHardLv_easyMode { get; private set; }
    public int unLockEasyLv_hardMode { get; private set; }

    public void Refresh(int levelId) => Refresh(StoryLine.Feyn, levelId);

    public void RefreshLk(int levelId) => Refresh(StoryLine.Rok, levelId);

    public void OnClickToLevelPreparePanel()
    {
        if (TrySelect(StoryLine.Feyn) || !IsFirstHardGate()) return;
        SelectLevelPanel.Instance?.ShowFirstGuideHardChapter();
    }

    public void OnClickToLevelPreparePanelByLK() => TrySelect(StoryLine.Rok);

    public void OnClickToLevelPreParePanelByAc()
    {
        DataManager.Instance.chapterType = ChapterLevelType.活动篇;
    }

    private void Refresh(StoryLine story, int levelId)
    {
        this.levelId = levelId;
        txt_levelId.text = $"{story.SelectedPlanet + 1}-{StoryLine.IndexOnPage(levelId) + 1}";
        var row = story.LevelItems[levelId - 1];
        ImageUtil.SetSprite(img_bg, row.levelSpriteName);
        highLightBg.Hide();
        unLockHardLv_easyMode = row.unLockHardLv_easyMode;
        unLockEasyLv_hardMode = row.unLockEasyLv_hardMode;

        var pieceSprite = DataManager.Instance.gameDiffculty == GameDiffculty.easy ? row.rewardPieceName_easy : row.rewardPieceName_hard;
        img_rewardPiece.Object.SetActive(pieceSprite != "");
        if (pieceSprite != "") ImageUtil.SetSprite(img_rewardPiece, pieceSprite);
        obj_bossSign.SetActive(story.LevelInfos[levelId - 1].chapterType == ChapterType.BossChapter);

        var isPassed = levelId <= story.PassedLevel + 1;
        var isLocked = levelId > story.PassedLevel + 2;
        obj_starRow.SetActive(isPassed);
        for (var i = 0; i < stars.Length; i++) stars[i].SetActive(isPassed && i < story.Stars[levelId - 1]);
        img_bg.color = isLocked ? LockedTint : Color.White;
        obj_lock.SetActive(isLocked || story.RequiredOnOtherDifficulty(levelId) != null);
    }

    private bool TrySelect(StoryLine story)
    {
        story.MakeCurrent();
        if (story.LockReason(levelId) is { } reason)
        {
            Tip.Show(reason);
            return false;
        }
        story.SelectLevel(levelId);
        GetInParents<PlanetItem_LevelPanel>(withHidden: true)?.HideLevelItemHightLightBg();
        highLightBg.Show();
        GetInParents<IStoryMap>(withHidden: true)?.RefreshPanel();
        LevelPreparePanel.Show();
        return true;
    }

    /// <summary>Whether this is the first level that requires the hard mode. The player is then shown where that mode is.</summary>
    private bool IsFirstHardGate()
    {
        const int firstLevel = 16;
        return levelId == firstLevel && DataManager.Instance.gameDiffculty == GameDiffculty.easy
            && levelId <= StoryLine.Feyn.PassedLevel + 2 && StoryLine.Feyn.RequiredOnOtherDifficulty(levelId) != null;
    }
}
