namespace Game.Battle;

/// <summary>Pulls fighters in and hurts them while it lasts.</summary>
public sealed class BlackHole : RoleSpawn
{
    public float attractRadius;
    /// <summary>Within this distance, fighters are held in the middle.</summary>
    public float holeRadius;
    public bool isUniformSpeed;
    public Transform MiddleCenterTF;
    public float life = 5;
    public float intervalTm = 1;

    private readonly List<RoleBase> attractRoles = [];
    private readonly List<RoleBase> targetsInReach = [];
    private float attackTm;

    private static GameControl? Battle => GameControl.Instance;
    private static bool IsDuel => DataManager.Instance.GetIsPVP;

    protected override void SubInit()
    {
        attractRoles.Clear();
        attackTm = 0;
        Object.Show();
        Tool.RunDelayed(this, Object.Hide, life, isIgnoreTimeScale: false);
    }

    protected override void Update()
    {
        if (roleSelf == null || Battle == null) return;
        FindTargets();
        foreach (var role in targetsInReach)
        {
            if (attractRoles.Contains(role) || !role.GetIsCanBeAdsorption()) continue;
            role.SetAttract(this, attract: true, holeRadius, attractRadius, isUniformSpeed);
            attractRoles.Add(role);
        }
        if (Time.Now < attackTm || damagePoint == null) return;
        attackTm = Time.Now + intervalTm;
        var hurtsAllMonsters = roleSelf.roleBaseType == RoleBaseType.Player && DataManager.Instance.gameMode != GameMode.PVP;
        foreach (var victim in hurtsAllMonsters ? Battle.MonstersAndLegs : [.. attractRoles])
        {
            if (!victim.Exists() || DistanceTo(victim) > damagePoint.damageR) continue;
            damagePoint.Sound();
            DealHit(victim);
        }
    }

    protected override void OnDisabled()
    {
        foreach (var role in attractRoles)
        {
            if (role.Exists()) role.SetAttract(this, attract: false, holeR: 0, attractR: 0, isUniformSpeed: false);
        }
        attractRoles.Clear();
    }

    private float DistanceTo(RoleBase role) => MathF.Abs(role.Transform.Position.Z - Transform.Position.Z);

    private void FindTargets()
    {
        targetsInReach.Clear();
        if (!IsDuel && roleSelf is Player)
        {
            // The reach is measured from the player's hero, not from the hole.
            foreach (var enemy in Battle!.LevelEnemys)
            {
                if (Battle.curPlayer?.CheckAttackTarget(enemy, attractRadius, isAttackRound: true) == true) targetsInReach.Add(enemy);
            }
            return;
        }
        var hero = IsDuel ? SkillTargets.RivalOf(roleSelf!) : Battle!.curPlayer;
        if (hero != null && DistanceTo(hero) <= attractRadius) targetsInReach.Add(hero);
    }
}
