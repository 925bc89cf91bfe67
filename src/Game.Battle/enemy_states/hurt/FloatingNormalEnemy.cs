using System.Numerics;

namespace Game.Battle;

/// <summary>The monster is thrown into the air.</summary>
public class FloatingNormalEnemy : ThrownBehaviour
{
    public LaunchGravity fall = new();
    /// <summary>Played when the monster lands.</summary>
    public SoundClip? downAC;

    private bool isInAir;

    protected override Enemy.StateType OwnState => Enemy.StateType.Floating;

    protected override void Enter(in StateInfo state)
    {
        isInAir = false;
        Battle?.SetAddCombo();
        fall.Begin(target);
        target.curDrag = LaunchGravity.DragOf(target.curSpeedZ, target.drag);
    }

    protected override void UpdateState(in StateInfo state)
    {
        CheckDownState();
        if (fall.curDownState == DownState.ChangeGravity) target.animator.SetInt("FloatI", 0);
        if (fall.curDownState != DownState.Bounce && TryRebound()) fall.Bounce();
        if (target.IsGround && target.curDrag != target.drag)
        {
            target.curDrag = target.drag;
            target.AddForce(Vector3.Zero);
        }
        target.DoForceMove();
        if (isInAir && target.IsGround) PlaySound(downAC);
        isInAir = !target.IsGround;
        // Without the second condition, blows on the ground would hold it down forever.
        if ((state.NormalisedTime >= 1 || target.IsJuggledOut) && !target.isDead) AfterHurt();
    }

    protected override void Exit()
    {
        target.curGravity = target.gravity;
        target.curDrag = target.drag;
    }

    public void CheckDownState() => fall.CheckDownState(target, target.curSpeedY);

    protected virtual void AfterHurt()
    {
        if (!target.IsGround) return;
        target.curFloatingValue = 0;
        if (target.curHp <= 0) target.SetDeadEffect();
        else EnterState(Enemy.StateType.WakeUp);
    }
}
