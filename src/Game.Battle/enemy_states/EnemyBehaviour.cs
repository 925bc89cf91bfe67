using System.Numerics;

namespace Game.Battle;

/// <summary>
/// Does the work of one state of a monster. It acts only while the monster is in that state, because the
/// animator may still play the old animation, or not yet the new one. Subclasses replace single steps.
/// </summary>
public abstract class EnemyBehaviour : StateBehaviour
{
    protected Enemy target = null!;

    protected abstract Enemy.StateType OwnState { get; }

    protected static GameControl? Battle => GameControl.Instance;
    protected static Player? Hero => GameControl.Instance?.curPlayer;

    /// <summary>Whether monsters hold back their attacks, because another one holds the hero or a scripted scene plays.</summary>
    protected static bool AreAttacksPaused => GameControl.Instance is { StopAttackPlayer: true };

    /// <summary>Whether the monster is being pushed without a reaction, thanks to its armour.</summary>
    protected bool IsPushed => target.curSpeedZ != 0 && target.IsArmoured;

    protected virtual void Enter(in StateInfo state) { }
    protected virtual void UpdateState(in StateInfo state) { }
    /// <summary>Called in each frame in which the animation still plays although the monster has left the state.</summary>
    protected virtual void UpdateOutsideState() { }
    protected virtual void Exit() { }

    protected override void OnEnter(Animator animator, StateInfo state, int layer)
    {
        target ??= animator.GetInParents<Enemy>(true)!;
        if (target != null) Enter(state);
    }

    protected override void OnUpdate(Animator animator, StateInfo state, int layer)
    {
        if (target == null) OnEnter(animator, state, layer);
        else if (target.curStateType == OwnState) UpdateState(state);
        else UpdateOutsideState();
    }

    protected override void OnExit(Animator animator, StateInfo state, int layer)
    {
        if (target != null) Exit();
    }

    protected void EnterState(Enemy.StateType nextState) => target.ChangeStateOut(nextState);

    /// <summary>0 stands, 1 walks, 2 runs.</summary>
    protected void SetGait(float value) => target.animator.SetFloat("Forward", value);

    protected static void PlaySound(SoundClip? clip) => SoundManager.self?.SetEffectAC(clip);

    protected static bool IsInCamera(Transform transform, float margin) => CameraManager.Instance?.CheckInCamera(transform, margin) ?? true;

    protected void TurnAlongLane(bool isForward) => target.Rotate(new Vector3(0, 0, isForward ? 1 : -1));

    protected static void CancelAttack(NormalSkill? attack) => RoleBase.CancelAttack(attack);

    protected static bool IsOver(NormalSkill? attack) => attack is not { Object.ActiveSelf: true };

    /// <summary>Whether the attack of a state is over. A state without an attack ends with its animation.</summary>
    protected static bool IsOver(NormalSkill? attack, in StateInfo state) => attack != null ? IsOver(attack) : state.NormalisedTime >= 1;
}
