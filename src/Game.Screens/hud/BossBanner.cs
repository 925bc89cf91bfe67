namespace Game.Screens;

/// <summary>Name and title of a boss across the picture as he comes.</summary>
public sealed class BossBanner : Component
{
    public EnemyType boss;
    public Text txt_name;

    protected override void OnCreated() => Tell(boss);

    public void Tell(EnemyType type) => txt_name.text = LevelGoalManager.Instance!.EnemyName(type);
}
