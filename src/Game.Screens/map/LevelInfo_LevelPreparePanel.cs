namespace Game.Screens;

/// <summary>The goals and rewards of the selected level.</summary>
public sealed class LevelInfo_LevelPreparePanel : Component
{
    public Text levelId;
    public Text levelName;
    public Text levelTarget;
    /// <summary>The conditions of the three stars: a win, then the two extra goals of the level.</summary>
    public Text[] starConditions = [];
    /// <summary>As many are gold as were won; which conditions were met isn't saved.</summary>
    public Image[] stars = [];
    public RewardItem[] rewardItems = [];
    public Text recommondPower;
    public Text useTiLi;
    /// <summary>A picture of the level, on screens with room for it.</summary>
    public Image? view;
    public Text? txt_rewards;

    protected override void OnEnabled() => Refresh();

    public void Refresh()
    {
        var levels = LevelGoalManager.Instance!;
        var story = StoryLine.Current;
        // The map opens before a level is selected. Until then, the number may still be a floor of the tower.
        if (story.SelectedLevel < 0 || story.SelectedLevel >= story.LevelItems.Length) return;
        if (DataManager.Instance.chapterType != ChapterLevelType.活动篇)
        {
            levelId.text = $"{story.SelectedPlanet + 1}-{StoryLine.IndexOnPage(story.SelectedLevel + 1) + 1:00}";
        }
        var button = story.LevelItems[story.SelectedLevel];
        levelName.text = button.levelName;
        if (view != null) ImageUtil.SetSprite(view, button.worldSpriteName);

        var goals = levels.CurLevelInfor;
        useTiLi.text = Texts.Of(levels.CurStamina);
        recommondPower.text = Texts.Of(goals.RecommendPower);
        recommondPower.color = ColorOf(goals.RecommendPower);
        levelTarget.text = string.Join(Language.Of("，"), goals.levelGoals.Select(goal => levels.GetLevelGoal(goal, isLevelTarget: true)));
        var starGoals = levels.CurLevelStarsInfors.levelGoals;
        starConditions[0].text = "胜利通关";
        for (var i = 1; i < starConditions.Length; i++)
        {
            starConditions[i].text = i <= starGoals.Length ? levels.GetLevelGoal(starGoals[i - 1], isLevelTarget: false) : "";
        }
        for (var i = 0; i < stars.Length; i++) ImageUtil.SetSprite(stars[i], i < story.Stars[story.SelectedLevel] ? "star" : "star_off");
        ShowRewards(story);
    }

    /// <summary>The color of a recommended power: green if the team has it, red if not.</summary>
    public static Color ColorOf(int recommendedPower) => DataManager.Instance.GetTeamMaxPower() >= recommendedPower ? Palette.Green : Palette.Red;

    private void ShowRewards(StoryLine story)
    {
        var isPassed = story.SelectedLevel <= story.PassedLevel;
        var isHard = DataManager.Instance.gameDiffculty == GameDiffculty.hard;
        List<UDataItem> items = [];
        if (story.Drops is { } drops)
        {
            items = (isHard, isPassed) switch
            {
                (true, true) => [.. drops.DiffDropItemList, .. drops.DiffRateDropmList],
                (true, false) => drops.FirstDiffDropList,
                (false, true) => [.. drops.DropItemList, .. drops.RateDropList],
                _ => drops.FirstDropItemList,
            };
        }
        if (txt_rewards != null) txt_rewards.text = isPassed ? "可能掉落" : "首次通关";
        rewardItems.Show(items, static (icon, item) => icon.Show(item.id, count: -1));
    }
}
