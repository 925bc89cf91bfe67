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

    protected override Enemy.StateType Own => Enemy.StateType.Come;

    protected override void Enter(in StateInfo state)
    {
        skill = Boss.comeSkill;
        skill?.Object.Show();
        Play(comeAC);
        isShowName = false;
        isHidden = true;
        StateEnter();
    }

    protected override void Run(in StateInfo state)
    {
        Appear();
        if (state.Reaches(showNamePercent, ref isShowName)) UGameEventDispatcher.dispatcherEvent(this, new ShowBossNameEvent(showNameTm));
        if (skill != null ? !IsOver(skill) : state.NormalisedTime < 1) return;
        var isThere = target.GetIsOnTrack();
        if (isThere) (target.IsBorned, target.moveMode) = (true, Enemy.MoveMode.Stop);
        SetGait(isThere ? 0 : 1);
        if (target.IsBorned) target.LookTarget();
        AfterCome();
    }

    protected virtual void StateEnter()
    {
        if (isFaceScreen) target.Rotate(Vector3.UnitX);
        else TurnAlongLane(false);
    }

    protected virtual void AfterCome() => Go(target.IsBorned ? Enemy.StateType.Move : Enemy.StateType.MoveToTrack);

    protected override void Left() => Exit();

    protected override void Exit()
    {
        Appear();
        CancelAttack(skill);
    }

    /// <summary>The camera shot of the entrance starts a step after the state. The boss appears with it, not before.</summary>
    private void Appear()
    {
        if (isHidden) target.SetBody(true);
        isHidden = false;
    }
}
