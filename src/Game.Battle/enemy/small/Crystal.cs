namespace Game.Battle;

/// <summary>A crystal that drops crystals whenever it is hit.</summary>
public sealed class Crystal : Enemy
{
    private const string PickupTemplate = "EnemyDrop_crystal";
    private const int CrystalItemId = (int)ItemIdEnum.能源晶体;

    public override void SpawnInit(EnemyConfig enemyConfig)
    {
        base.SpawnInit(enemyConfig);
        if (GameControl.Instance is not { } battle) return;
        trackX = battle.MiddleLaneX;
        Tool.SetPositionX(Transform, trackX);
    }

    public override void ReceiveAttack(RoleBase? attacker, AttackParam? attackParam)
    {
        animator.Play("Broken");
        for (var i = 0; i < dropAmount; i++) EnemyDropManager.Intance?.DropItem(Transform.Position, CrystalItemId, PickupTemplate);
        if (dropAmount > 0) LevelGoalManager.Instance?.gameResultData.AddEnemyCount(EnemyType.CryStal, dropAmount);
    }

    public override void SetColor(Color color) { }
    public override void SetInterrupt(float seconds, bool isStart) { }
    public override bool GetIsCanBeAdsorption() => false;
    public override void IsColliderWall() { }
    public override void SetBack() { }
    public override bool GetIsCanBeCorrect() => false;
    public override void StopAttackPlayer(StopReason stopReason) { }

    /// <summary>A crystal doesn't turn to the hero, so the box that stops him is moved to his side.</summary>
    public override void SetBlock(bool isBlock)
    {
        if (isBlock && GameControl.Instance?.curPlayer is { } hero)
        {
            var centerZ = Transform.Position.Z;
            Tool.SetPositionZ(Block.Transform, centerZ + MathF.CopySign(BlockOffset.Z, hero.Transform.Position.Z - centerZ));
        }
        Block.SetActive(isBlock);
    }
}
