namespace Game.Screens;

/// <summary>A day's element and the two lords who may come for it.</summary>
public sealed class ElementItem : Component
{
    /// <summary>Its day, from 0 for Sunday. That one has all elements.</summary>
    public int index;
    /// <summary>The levels of its lords.</summary>
    public int[] levelIndex = [];
    public SceneObject obj_lock;
    public SceneObject obj_select;
    // How it looks on either difficulty.
    public SceneObject obj_easy;
    public SceneObject obj_diffi;

    /// <summary>What the battle pays.</summary>
    public StageProduceItem? Stage => ConfigData.Instance.GetStageProductConfigByLevel("元素试炼", index);

    public EnemyType BossOf(int lord) => LevelGoalManager.Instance!.levelElement[levelIndex[lord]].levelGoals[0].enemyGoal[0].enmeyType;

    public bool IsOpenOn(int day) => day == 0 || day == index;

    public void Init(GameDiffculty gameDifficult, int Index)
    {
        obj_easy.SetActive(gameDifficult == GameDiffculty.easy);
        obj_diffi.SetActive(gameDifficult == GameDiffculty.hard);
        ChecekSelect(ElementChallengePanel.Instance!.elementItem, Index);
    }

    public void ChecekSelect(ElementItem chooseItem, int Index)
    {
        obj_lock.SetActive(!IsOpenOn(Index));
        obj_select.SetActive(chooseItem == this);
    }

    public void OnClick() => ElementChallengePanel.Instance!.Choose(this);
}
