namespace Game.Battle;

/// <summary>Auto-play for the player's hero and companions: walks through the level and fights. The finisher is left to the player.</summary>
public class ATBrain : AutoBrain
{
    public enum ATState
    {
        None = 0, MoveOutside = 1, MoveInside = 2, Attack = 3, Skill = 4, AttackBuild = 5, Jump = 6, JumpAttack = 7,
    }

    private const float NearDistance = 2;
    private const float NearCheckInterval = 0.1f;
    private const float AheadCheckInterval = 1;
    private const int CrowdSize = 2;

    private ATState curATState;
    private float checkDistanceEnemyTm;
    private float checkFrontEnemyTm;

    private bool IsPet => roleSelf.roleBaseType == RoleBaseType.Pet;

    protected override void OnEnabled()
    {
        SetATState(Battle is { IsInAttack: true } ? ATState.MoveInside : ATState.MoveOutside);
        if (IsPet && Battle?.curPlayer is { } owner) Tool.SetPositionX(roleSelf.Transform, owner.Transform.Position.X);
    }

    protected override void Update()
    {
        if (Battle is not { } battle) return;
        if (!battle.isSpringPath) roleSelf.StopMove();
        if (IsPet && battle.isPetSkilling) return;
        // Companions stay idle while the player's hero performs his attack on a boss in the sky.
        if (roleSelf.IsUser || battle.curPlayer is not { StateType: PlayerStateType.QTE }) CheckATState();
    }

    public void SetATState(ATState state)
    {
        switch (state)
        {
            case ATState.MoveInside:
                checkDistanceEnemyTm = 0;
                checkFrontEnemyTm = 0;
                break;
            case ATState.Attack or ATState.JumpAttack: BeginAttacks(); break;
            case ATState.Jump: roleSelf.SetJump(); break;
        }
        if (Battle is { showATBrainLog: true }) Log.Info($"<color=yellow>【ATBrain】</color>:curATState->{curATState},state->{state}");
        curATState = state;
    }

    public void CheckATState()
    {
        var heroState = roleSelf.StateType;
        switch (curATState)
        {
            case ATState.MoveOutside: MoveOutSide(); break;
            case ATState.MoveInside: LookForEnemies(); break;
            case ATState.Attack when IsPressDue:
                if (Battle is not { IsInAttack: true } || !CheckFrontEnemy()) SetATState(ATState.MoveOutside);
                else if (!KeepAttacking(Battle.enemysBorned.Count > 0)) SetATState(ATState.MoveInside);
                break;
            case ATState.Skill when heroState != PlayerStateType.Skill:
                SetATState(ATState.MoveInside);
                break;
            case ATState.AttackBuild when heroState != PlayerStateType.Attack:
                SetATState(Battle is { IsInAttack: true } ? ATState.MoveInside : ATState.MoveOutside);
                break;
            case ATState.Jump:
                if (heroState != PlayerStateType.JumpUp) SetATState(ATState.MoveInside);
                else if (roleSelf.IsCanJumpAttack()) SetATState(ATState.JumpAttack);
                break;
            case ATState.JumpAttack:
                if (heroState is PlayerStateType.JumpAttack or PlayerStateType.JumpUp) AttackInAir();
                else SetATState(ATState.MoveInside);
                break;
        }
    }

    /// <summary>Walks on through the level between fights.</summary>
    public virtual void MoveOutSide()
    {
        if (roleSelf.StateType is not (PlayerStateType.Move or PlayerStateType.SokobanReady or PlayerStateType.SokobanMove)) return;
        if (BreakWall()) return;
        roleSelf.SetMove(1);
        if (Battle is { IsInAttack: true }) SetATState(ATState.MoveInside);
    }

    /// <summary>Attacks a breakable wall that blocks the way. Returns false if there is none.</summary>
    protected bool BreakWall()
    {
        if (!roleSelf.isColliderBlockBuild) return false;
        roleSelf.isColliderBlockBuild = false;
        roleSelf.SetAttack();
        SetATState(ATState.AttackBuild);
        return true;
    }

    public bool CheckFrontEnemy() => IsAnyEnemyAt(static distance => distance >= 0);

    public bool CheckEnemyByDistance() => IsAnyEnemyAt(static distance => distance is > 0 and <= NearDistance);

    private bool IsAnyEnemyAt(Func<float, bool> isInRange)
    {
        if (Battle is not { } battle) return false;
        var direction = roleSelf.IsLookRight ? 1 : -1;
        foreach (var enemy in battle.enemysBorned)
        {
            if (isInRange(direction * (enemy.Transform.Position.Z - roleSelf.Transform.Position.Z))) return true;
        }
        return false;
    }

    private void LookForEnemies()
    {
        if (BreakWall()) return;
        if (Battle is not { } battle) return;
        if (battle.IsInAttack)
        {
            if (battle.enemysBorned.Count == 0) return;
            roleSelf.SetMove(roleSelf.IsLookRight ? 1 : -1);
            var hasUsedSkill = Time.Now >= checkDistanceEnemyTm && FightNearEnemies(battle);
            if (hasUsedSkill) return;
        }
        else
        {
            SetATState(ATState.MoveOutside);
        }
        // A combo that is already running is continued.
        if (roleSelf.StateType == PlayerStateType.Attack) SetATState(ATState.Attack);
    }

    /// <summary>Fights monsters close ahead. Returns true if a skill was used.</summary>
    private bool FightNearEnemies(GameControl battle)
    {
        if (!CheckEnemyByDistance())
        {
            checkDistanceEnemyTm = Time.Now + NearCheckInterval;
            if (Time.Now < checkFrontEnemyTm) return false;
            checkFrontEnemyTm = Time.Now + AheadCheckInterval;
            if (!CheckFrontEnemy()) roleSelf.ChangeRotation(!roleSelf.IsLookRight);
            return false;
        }
        var isSkillWorthwhile = battle.enemysBorned.Count > CrowdSize || battle.curAttackBossEnemyNum > 0 || IsPet;
        if (isSkillWorthwhile && UseSkill())
        {
            SetATState(ATState.Skill);
            return true;
        }
        SetATState(ChoosesGroundAttack() ? ATState.Attack : ATState.Jump);
        return false;
    }
}
