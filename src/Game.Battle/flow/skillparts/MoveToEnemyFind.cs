using System.Numerics;

namespace Game.Battle;

/// <summary>Moves the hero ahead until he reaches the chosen target.</summary>
public sealed class MoveToEnemyFind : Component
{
    public float speed = 5;
    public float moveTmNoTarget = 3;
    public float moveTm = 5;
    public SceneObject enemyFindTrigger;

    private Player? player;
    private float endTm;
    private bool isColliderEnemy;

    protected override void OnEnabled()
    {
        player ??= GetInParents<Player>(true);
        isColliderEnemy = false;
        endTm = Time.Now + (player?.roleFind == null ? moveTmNoTarget : moveTm);
        this.Listen(EventTags.EnemyFindTrigger, ColliderEnemy);
    }

    /// <summary>Ignores the dashes of other heroes.</summary>
    public void ColliderEnemy(object? sender, UGameEvent evt) => isColliderEnemy |= sender == player;

    protected override void Update()
    {
        if (player == null) return;
        if (Time.Now < endTm && !isColliderEnemy)
        {
            player.MoveOnly(new Vector3(0, 0, speed));
            return;
        }
        Object.Hide();
        GetInParents<NormalSkill>(true)?.Object.Hide();
        enemyFindTrigger.Hide();
    }
}
