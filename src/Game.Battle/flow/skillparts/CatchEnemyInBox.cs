namespace Game.Battle;

/// <summary>Grabs one fighter, whirls him around and throws him.</summary>
public sealed class CatchEnemyInBox : WhirlBox, ISkillCtl
{
    public float attractRadius;
    public bool forward;

    private readonly List<RoleBase> targetsInReach = [];
    private RoleBase? catchRoleBases;
    private Player? target;
    private NormalSkill? skill;
    private bool open;
    private bool isFree = true;

    public void Init(NormalSkill? skill, bool open)
    {
        this.skill = skill;
        this.open = open;
    }

    public void Interrupt()
    {
        if (!isFree) FreeKOEnemy();
        Object.SetActive(!open);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        target = GetInParents<Player>(true);
    }

    /// <summary>Works only for an attack: the box has to be tied to one before it is shown.</summary>
    protected override void OnEnabled()
    {
        if (skill == null) return;
        if (open) skill.Register(this);
        else Untie();
        catchRoleBases = GetRoleBasesInRadius();
        if (catchRoleBases == null || target is not { } hero) return;
        isFree = false;
        Whirl(catchRoleBases, hero);
    }

    protected override void Update()
    {
        if (isFree || IsWhirling) return;
        FreeKOEnemy();
        Object.Hide();
    }

    /// <summary>However the attack ends, the caught fighter is released.</summary>
    protected override void OnDisabled()
    {
        if (!isFree) FreeKOEnemy();
        if (skill == null) return;
        if (open) Untie();
        else skill.Register(this);
    }

    public RoleBase? GetRoleBasesInRadius()
    {
        if (target == null || GameControl.Instance is not { } battle) return null;
        if (DataManager.Instance.GetIsPVP)
        {
            SkillTargets.Collect(target, attractRadius, forward, targetsInReach);
            return targetsInReach.Find(static role => role.GetIsCanBeAdsorption());
        }
        return battle.LevelEnemys.Find(enemy =>
        {
            if (!target.CheckAttackTarget(enemy, attractRadius, isAttackRound: true)) return false;
            if (forward && !target.FaceTarget(enemy)) return false;
            return enemy.GetIsCanBeAdsorption() && enemy.category != EnemyCategory.Boss;
        });
    }

    public void FreeKOEnemy()
    {
        isFree = true;
        if (catchRoleBases.Exists() && target is { } hero) Throw(catchRoleBases, hero);
    }

    private void Untie()
    {
        skill?.Unregister(this);
        skill = null;
    }
}
