using System.Numerics;

namespace Game.Battle;

/// <summary>The entrance of a boss, with its name on the screen.</summary>
public class ComeBoss : EnemyBehaviour
{
    public bool isFaceScreen;
    public SoundClip? comeAC;
    /// <summary>Animation progress at which the name appears, and seconds for which it stays.</summary>
    public float showNamePercent = 0.3f;
    public float showNameTm = 2;

    private NormalSkill? skill;
    private bool isShowName;
    private bool isHidden;

    protected Boss Boss => (Boss)target;

    protected override Enemy.StateType OwnState => Enemy.StateType.Come;

    protected override void Enter(in StateInfo state)
    {
        skill = Boss.comeSkill;
        skill?.Object.Show();
        PlaySound(comeAC);
        isShowName = false;
        isHidden = true;
        StateEnter();
    }

    protected override void UpdateState(in StateInfo state)
    {
        ShowBody();
        if (state.HasJustReached(showNamePercent, ref isShowName)) UGameEventDispatcher.dispatcherEvent(this, new ShowBossNameEvent(showNameTm));
        if (!IsOver(skill, state)) return;
        var isOnLane = target.GetIsOnTrack();
        if (isOnLane)
        {
            target.IsBorned = true;
            target.moveMode = Enemy.MoveMode.Stop;
        }
        SetGait(isOnLane ? 0 : 1);
        if (target.IsBorned) target.LookTarget();
        AfterCome();
    }

    protected virtual void StateEnter()
    {
        if (isFaceScreen) target.Rotate(Vector3.UnitX);
        else TurnAlongLane(isForward: false);
    }

    protected virtual void AfterCome() => EnterState(target.IsBorned ? Enemy.StateType.Move : Enemy.StateType.MoveToTrack);

    protected override void UpdateOutsideState() => Exit();

    protected override void Exit()
    {
        ShowBody();
        CancelAttack(skill);
    }

    /// <summary>The camera shot of the entrance starts a step after the state. The boss appears with it, not before.</summary>
    private void ShowBody()
    {
        if (isHidden) target.SetBody(true);
        isHidden = false;
    }
}
