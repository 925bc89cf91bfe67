namespace Game.Battle;

/// <summary>Controls the rival in a duel: chases, attacks, plays combos press by press, wanders a little, dodges and bursts.</summary>
public sealed partial class PVPBrain : Component
{
    public enum BrainState
    {
        None = 0, Chase = 1, Attack = 2, EvenTrick = 3, Dodge = 4, Hurt = 5, Escape = 6, ExplosiveGas = 7, Wander = 8,
    }

    private const float PetReach = 1.5f;

    public LevelConfig[] levelConfigs = LevelConfig.Defaults;

    private Player roleSelf = null!;
    private Player? target;
    private PVPBrainLevel brainLevel = PVPBrainLevel.猥琐;
    private float nextDis = 2;
    private bool chaseToEventTrick;
    private float lastActionTime;

    public BrainState curBrainState { get; private set; }

    private static GameControl? Battle => GameControl.Instance;

    private LevelConfig Level => levelConfigs.ElementAtOrDefault((int)brainLevel) ?? new LevelConfig();

    private float Distance => target == null ? float.PositiveInfinity : MathF.Abs(target.Transform.Position.Z - roleSelf.Transform.Position.Z);

    protected override void OnCreated()
    {
        roleSelf = Get<Player>()!;
        roleSelf.pvpBrain = this;
        CheckTarget();
    }

    protected override void OnEnabled()
    {
        ListenToEvents();
        Play(roleSelf.roleBaseType == RoleBaseType.Player ? PVPBrainLevel.猥琐 : DataManager.Instance.pvpHelper.CurPVPBrainLevel);
        if (roleSelf.roleBaseType == RoleBaseType.PVPPet) roleSelf.InitPetSkillCd();
        if (roleSelf.roleBaseType == RoleBaseType.PVPPlayer) roleSelf.InitUsedSkillIndexs();
        roleSelf.ChangeRotation(isRight: false);
        SetBrainState(BrainState.Chase);
    }

    protected override void OnDisabled() => curBrainState = BrainState.None;

    protected override void Update()
    {
        roleSelf.StopMove();
        if (roleSelf.StateType != PlayerStateType.Move) lastActionTime = Time.Now;
        if (!roleSelf.CtlPlayer) return;
        if (roleSelf.IsPet) PetBrain();
        CheckBrainState();
    }

    /// <summary>Sets the rival's difficulty level and loads the combos for it.</summary>
    public void Play(PVPBrainLevel level)
    {
        brainLevel = level;
        DravoLog.Log("PVPBrainLevel:", brainLevel);
        LoadTricks();
    }

    public void SetBrainState(BrainState state)
    {
        if (state == curBrainState) return;
        CheckTarget();
        switch (state)
        {
            case BrainState.Chase: SetChaseDis(); break;
            case BrainState.Attack:
                lastActionTime = Time.Now;
                roleSelf.SetAttack();
                break;
            case BrainState.EvenTrick: BeginTrick(); break;
            case BrainState.Wander: BeginWander(); break;
        }
        if (Battle is { showPVPBrainLog: true }) Log.Info($"<color=cyan>【PVPBrain】</color>:curBrainState->{curBrainState},state->{state}");
        curBrainState = state;
    }

    public void CheckBrainState()
    {
        switch (curBrainState)
        {
            case BrainState.Chase when roleSelf.StateType == PlayerStateType.Move:
                if (Distance > nextDis)
                {
                    WalkTo(target);
                    break;
                }
                var canPlayCombo = chaseToEventTrick && !IsOnCooldown(CurTrick?.btnParams.FirstOrDefault());
                SetBrainState(canPlayCombo ? BrainState.EvenTrick : BrainState.Attack);
                break;
            case BrainState.EvenTrick: CheckEvenTrick(); break;
            // The attack press was ignored, so no event will report its end.
            case BrainState.Attack when Time.Now - lastActionTime > PressTimeout: SetBrainState(BrainState.Chase); break;
            case BrainState.Hurt when CanBurst():
                SetBrainState(BrainState.ExplosiveGas);
                roleSelf.SetExplosiveGas();
                // A burst isn't possible during a hit pause: stay in this state and try again.
                if (!roleSelf.isExplosiveGas) curBrainState = BrainState.Hurt;
                break;
            case BrainState.Wander when CheckWander():
                WalkTo(target);
                SetBrainState(BrainState.Chase);
                break;
        }
    }

    /// <summary>Companions use any skill that is ready, and stay close to their target.</summary>
    public void PetBrain()
    {
        FaceTarget();
        for (var i = 0; i < roleSelf.skills.Length; i++)
        {
            if (roleSelf.skillLevels.ElementAtOrDefault(i) >= 1 && roleSelf.CheckSkillCD(i) <= 0)
            {
                roleSelf.SetSkill(i);
                return;
            }
            // The skill isn't ready, so chase meanwhile. But let a combo that has begun go on, or its first press would never be executed.
            if (curBrainState == BrainState.EvenTrick) continue;
            if (roleSelf.StateType == PlayerStateType.Move || Distance >= PetReach) SetBrainState(BrainState.Chase);
        }
    }

    public void CheckTarget() => target = SkillTargets.RivalOf(roleSelf);

    private bool CanBurst() => Level.canExplosiveGas && roleSelf.CheckGasValue() && roleSelf.CheckExplosiveEnable();

    private void FaceTarget()
    {
        if (target != null) roleSelf.ChangeRotation(roleSelf.Transform.Position.Z < target.Transform.Position.Z);
    }

    private void WalkTo(Player? opponent)
    {
        if (opponent != null) roleSelf.SetMove(roleSelf.Transform.Position.Z > opponent.Transform.Position.Z ? -1 : 1);
    }
}
