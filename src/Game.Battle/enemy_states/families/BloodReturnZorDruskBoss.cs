namespace Game.Battle;

/// <summary>It kneels down, raises its shield, and gives life to all around it in a slow beat.</summary>
public sealed class BloodReturnZorDruskBoss : EnemyBehaviour
{
    // Pooled templates, or none: what stands round it, and what each beat looks like.
    public string shieldName = "";
    public string effectName = "";
    /// <summary>The share of life that each beat gives.</summary>
    public float addPercent = 0.03f;
    public float distance = 4;
    public float addCD = 1;
    public float totalTm = 15;

    private SceneObject? shield;
    private float addTm;
    private float endTm;

    protected override Enemy.StateType Own => Enemy.StateType.BloodReturn;

    protected override void Run(in StateInfo state)
    {
        if (state.IsName("BloodReturn.Pre"))
        {
            if (state.NormalisedTime >= 1) Begin();
            return;
        }
        if (Time.Now >= addTm)
        {
            addTm = Time.Now + addCD;
            Beat();
        }
        if (Time.Now >= endTm) Go(Enemy.StateType.Move);
    }

    protected override void Exit()
    {
        if (target.curStateType == Own) return;
        if (shield.Exists()) ResourcePool.SetRecycleOrDestroy(shield);
        shield = null;
        // However it ended: the next time comes.
        ((IBloodReturn)target).InitTm();
    }

    private void Begin()
    {
        if (shieldName != "") shield = DataManager.Instance.fightPool.Spawn(shieldName, target.Transform.Position, target.spawnParentTF)?.Object;
        (addTm, endTm) = (0, Time.Now + totalTm);
        target.animator.Play("BloodReturn.Mid");
    }

    private void Beat()
    {
        var place = target.Transform.Position;
        foreach (var other in Battle?.LevelEnemys.ToArray() ?? [])
        {
            // Nobody comes back to life.
            if (other.curHp > 0 && MathF.Abs(other.Transform.Position.Z - place.Z) <= distance) other.ChangeCurHp(addPercent * other.HP, false);
        }
        DataManager.Instance.fightPool.Spawn(effectName, place);
    }
}
