namespace Game.Battle;

/// <summary>An attack of the combo. It leads to the next one if that was requested in the meantime.</summary>
public sealed class AnimatorPlayerNormalAttack : AttackBehaviour
{
    private const float DefaultEndProgress = 0.9f;
    /// <summary>Index of the attack at which the hero may shout. He may also do so at the last one of the combo.</summary>
    private const int ShoutAttack = 2;
    private const float ShoutInterval = 1.6f;

    private NormalSkill? curAttack;
    private bool isSendEvent;
    private float sendTime;
    private float nextShoutTime;

    protected override PlayerStateType OwnState => PlayerStateType.Attack;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        curAttack = target.attacks.ElementAtOrDefault(target.CurAttack);
        BeginAttack(curAttack);
        target.BeChangeAttackDir = false;
        isSendEvent = false;
        Battle?.SetEnemyBlock(true);
        if (target.ReportsPvp) sendTime = target.pvpBrain?.PressEndProgress ?? DefaultEndProgress;
        ReleasePassives(0);
        PlayAttackVoice();
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        var isOver = IsOver(curAttack);
        if (target.ReportsPvp && !isSendEvent && (isOver || state.NormalisedTime >= sendTime))
        {
            isSendEvent = true;
            SendAsHero(EventTags.PVPPlayerEndAttack);
        }
        UpdateAttackSpeed(state, curAttack);
        if (!isOver) return;
        if (target.willAttack) NextAttack();
        else EnterState(PlayerStateType.Move);
    }

    public void NextAttack()
    {
        target.CurAttack = (target.CurAttack + 1) % target.attacks.Length;
        target.curAtkTime = target.AttackBreakTime;
        target.willAttack = false;
        var isTurning = target.BeChangeAttackDir;
        var isRight = target.ChangeAttackRight;
        EnterState(PlayerStateType.Attack);
        if (isTurning) target.ChangeRotation(isRight);
    }

    private void PlayAttackVoice()
    {
        if (target.IsPet || Time.Now < nextShoutTime) return;
        if (target.CurAttack != ShoutAttack && target.CurAttack != target.attacks.Length - 1) return;
        nextShoutTime = Time.Now + ShoutInterval;
        SoundManager.self?.SetPlayCryAC(Sounds.Clip($"hero.{(int)target.roleType}.attack"));
    }

    protected override void StateExit(Animator animator)
    {
        if (!TryBeginExit()) return;
        target.SetAnimationSpeed(1);
        Battle?.SetEnemyBlock(false);
        CancelAttack(curAttack);
    }
}
