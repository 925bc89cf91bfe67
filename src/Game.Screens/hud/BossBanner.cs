namespace Game.Screens;

/// <summary>The banner with a boss's name and title, shown as the boss enters.</summary>
public sealed class BossBanner : Component
{
    public EnemyType boss;
    public Text txt_name;

    protected override void OnCreated() => ShowName(boss);

    public void ShowName(EnemyType type) => txt_name.text = LevelGoalManager.Instance!.EnemyName(type);
}
