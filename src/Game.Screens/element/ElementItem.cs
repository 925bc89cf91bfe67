namespace Game.Screens;

/// <summary>The element of a weekday, and the two lords of whom one is drawn as the boss.</summary>
public sealed class ElementItem : Component
{
    /// <summary>The weekday of the element. On day 0, Sunday, all elements are open.</summary>
    public int index;
    /// <summary>The levels in which the lords are fought.</summary>
    public int[] levelIndex = [];
    public SceneObject obj_lock;
    public SceneObject obj_select;
    // The look for each difficulty.
    public SceneObject obj_easy;
    public SceneObject obj_diffi;

    /// <summary>The rewards of the battle.</summary>
    public StageProduceItem? Stage => ConfigData.Instance.GetStageProductConfigByLevel("元素试炼", index);

    public EnemyType BossOf(int lordIndex) => LevelGoalManager.Instance!.levelElement[levelIndex[lordIndex]].levelGoals[0].enemyGoal[0].enmeyType;

    public bool IsOpenOn(int day) => day == 0 || day == index;

    public void Init(GameDiffculty difficulty, int today)
    {
        obj_easy.SetActive(difficulty == GameDiffculty.easy);
        obj_diffi.SetActive(difficulty == GameDiffculty.hard);
        ChecekSelect(ElementChallengePanel.Instance!.elementItem, today);
    }

    public void ChecekSelect(ElementItem chooseItem, int today)
    {
        obj_lock.SetActive(!IsOpenOn(today));
        obj_select.SetActive(chooseItem == this);
    }

    public void OnClick() => ElementChallengePanel.Instance!.SelectElement(this);
}
