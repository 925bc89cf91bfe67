namespace Game.Battle;

/// <summary>Controls the enemy hero of an expedition.</summary>
public sealed class ExpeditionBrain : AutoBrain
{
    public enum ExpeditionState
    {
        None = 0, Chase = 2, Attack = 3, Skill = 4, Jump = 6, JumpAttack = 7,
    }

    private const float AttackDistance = 2;

    private ExpeditionState expeditionState;

    protected override void OnEnabled() => this.Listen<GameStartEvent>(GameStartEvent.EVENT_TAG, evt =>
    {
        if (evt.step != GameStartStep.StartFight) return;
        roleSelf.CtlPlayer = true;
        SetATState(ExpeditionState.Chase);
    });

    protected override void Update()
    {
        roleSelf.StopMove();
        if (roleSelf.CtlPlayer) CheckATState();
    }

    public void SetATState(ExpeditionState state)
    {
        if (state is ExpeditionState.Attack or ExpeditionState.JumpAttack) BeginAttacks();
        if (state == ExpeditionState.Jump) roleSelf.SetJump();
        if (Battle is { showATBrainLog: true }) Log.Info($"<color=yellow>【ATBrain】</color>:curATState->{expeditionState},state->{state}");
        expeditionState = state;
    }

    public void CheckATState()
    {
        var heroState = roleSelf.StateType;
        switch (expeditionState)
        {
            case ExpeditionState.Chase when heroState == PlayerStateType.Move && Battle?.curPlayer is { } hero:
                var offset = hero.Transform.Position.Z - roleSelf.Transform.Position.Z;
                if (MathF.Abs(offset) > AttackDistance) roleSelf.SetMove(offset > 0 ? 1 : -1);
                else if (UseSkill()) SetATState(ExpeditionState.Skill);
                else SetATState(ChoosesGroundAttack() ? ExpeditionState.Attack : ExpeditionState.Jump);
                break;
            case ExpeditionState.Attack:
                var isStillAttacking = KeepAttacking(Battle is { enemysBorned.Count: > 0 });
                if (!isStillAttacking) SetATState(ExpeditionState.Chase);
                break;
            case ExpeditionState.Skill when heroState != PlayerStateType.Skill:
                SetATState(ExpeditionState.Chase);
                break;
            case ExpeditionState.Jump:
                if (heroState != PlayerStateType.JumpUp) SetATState(ExpeditionState.Chase);
                else if (roleSelf.IsCanJumpAttack()) SetATState(ExpeditionState.JumpAttack);
                break;
            case ExpeditionState.JumpAttack:
                if (heroState is PlayerStateType.JumpAttack or PlayerStateType.JumpUp) AttackInAir();
                else SetATState(ExpeditionState.Chase);
                break;
        }
    }
}
