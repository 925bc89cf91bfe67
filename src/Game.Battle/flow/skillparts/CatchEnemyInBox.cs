using System.Numerics;

namespace Game.Battle;

/// <summary>Grabs one fighter, whirls him about and throws him.</summary>
public sealed class CatchEnemyInBox : Component, ISkillCtl
{
    private const string Rotate = "Rotate";

    /// <summary>The throw, seen from the hero whose skill it is.</summary>
    public Vector3 force;
    public float freeTm = 1;
    public float attractRadius;
    public bool forward;

    private readonly List<RoleBase> inReach = [];
    private Transform catchParent = null!;
    private Animator? animator;
    private (Vector3 Place, Quaternion Turn, Vector3 Scale) start;
    private RoleBase? catchRoleBases;
    private Player? target;
    private NormalSkill? skill;
    private bool open;
    private bool isFree = true;

    public void Init(NormalSkill? skill, bool open) => (this.skill, this.open) = (skill, open);

    public void Interrupt()
    {
        if (!isFree) FreeKOEnemy();
        Object.SetActive(!open);
    }

    protected override void OnCreated()
    {
        catchParent = Transform.Child(0);
        start = (catchParent.LocalPosition, catchParent.LocalRotation, catchParent.LocalScale);
        animator = Get<Animator>();
        target = GetInParents<Player>(true);
    }

    /// <summary>Only for an attack: whoever shows it ties it to one first.</summary>
    protected override void OnEnabled()
    {
        if (skill == null) return;
        if (open) skill.Register(this);
        else Untie();
        (catchParent.LocalPosition, catchParent.LocalRotation, catchParent.LocalScale) = start;
        catchRoleBases = GetRoleBasesInRadius();
        if (catchRoleBases == null || target is not { } hero) return;
        isFree = false;
        catchRoleBases.Rotate(new Vector3(0, 0, hero.Transform.Position.Z - catchRoleBases.Transform.Position.Z));
        catchRoleBases.SetTriggerAdsorption(true, default, (int)PlayerStateType.BoxCatch);
        catchRoleBases.Transform.SetParent(catchParent);
        catchRoleBases.Transform.LocalPosition = Vector3.Zero;
        animator?.Play(Rotate);
    }

    protected override void Update()
    {
        if (isFree || animator?.State() is { } state && (!state.IsName(Rotate) || state.NormalisedTime < freeTm)) return;
        FreeKOEnemy();
        Object.Hide();
    }

    /// <summary>However it ends, nobody stays in a hidden box.</summary>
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
            Reach.Gather(target, attractRadius, forward, inReach);
            return inReach.Find(static role => role.GetIsCanBeAdsorption());
        }
        return battle.LevelEnemys.Find(enemy => target.CheckAttackTarget(enemy, attractRadius, true) && (!forward || target.FaceTarget(enemy))
            && enemy.GetIsCanBeAdsorption() && enemy.category != EnemyCategory.Boss);
    }

    public void FreeKOEnemy()
    {
        isFree = true;
        if (!catchRoleBases.Exists() || target is not { } hero) return;
        catchRoleBases.SetTriggerAdsorption(false, hero.Transform.TransformDirection(force), (int)PlayerStateType.BoxCatch);
    }

    private void Untie()
    {
        skill?.Unregister(this);
        skill = null;
    }
}
