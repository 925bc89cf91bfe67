namespace Game.Battle;

/// <summary>The monster kneels down, raises its shield, and heals all monsters around it at intervals.</summary>
public sealed class BloodReturnZorDruskBoss : EnemyBehaviour
{
    // Pooled templates, or empty: the shield, and the effect of each healing.
    public string shieldName = "";
    public string effectName = "";
    /// <summary>Share of its life that each monster gets back per healing.</summary>
    public float addPercent = 0.03f;
    public float distance = 4;
    public float addCD = 1;
    public float totalTm = 15;

    private SceneObject? shield;
    private float addTm;
    private float endTm;

    protected override Enemy.StateType OwnState => Enemy.StateType.BloodReturn;

    protected override void UpdateState(in StateInfo state)
    {
        if (state.IsName("BloodReturn.Pre"))
        {
            if (state.NormalisedTime >= 1) BeginHealing();
            return;
        }
        if (Time.Now >= addTm)
        {
            addTm = Time.Now + addCD;
            HealNearby();
        }
        if (Time.Now >= endTm) EnterState(Enemy.StateType.Move);
    }

    protected override void Exit()
    {
        if (target.curStateType == OwnState) return;
        if (shield.Exists()) ResourcePool.SetRecycleOrDestroy(shield);
        shield = null;
        // However the healing ended, the next one will come.
        ((IBloodReturn)target).InitTm();
    }

    private void BeginHealing()
    {
        if (shieldName != "") shield = DataManager.Instance.fightPool.Spawn(shieldName, target.Transform.Position, target.spawnParentTF)?.Object;
        addTm = 0;
        endTm = Time.Now + totalTm;
        target.animator.Play("BloodReturn.Mid");
    }

    private void HealNearby()
    {
        var position = target.Transform.Position;
        foreach (var enemy in Battle?.LevelEnemys.ToArray() ?? [])
        {
            var isNear = MathF.Abs(enemy.Transform.Position.Z - position.Z) <= distance;
            if (isNear && enemy.curHp > 0) enemy.ChangeCurHp(addPercent * enemy.HP, isAssign: false);
        }
        DataManager.Instance.fightPool.Spawn(effectName, position);
    }
}
