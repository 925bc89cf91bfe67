namespace Game.Battle;

/// <summary>
/// A boss has grabbed the hero, who struggles until the player has freed him by tapping or the time is up.
/// All other monsters keep away meanwhile.
/// </summary>
public abstract class GrabBehaviour : PlayerBehaviour
{
    public float struggleTm = 5;

    private float endStruggleTm;

    protected bool IsTimeUp => Time.Now >= endStruggleTm;

    protected void BeginGrab(Enemy.StopReason reason, bool hidesShadow)
    {
        target.SetShowSword(false);
        target.isBreakAway = false;
        if (hidesShadow) target.SetShadow(false);
        Battle?.NoticeEnemy(reason);
    }

    protected void BeginStruggle(Animator animator, string state)
    {
        endStruggleTm = Time.Now + struggleTm;
        animator.Play(state);
    }

    /// <summary>Whether the boss has lost the hero because of its death, a freeze or a hit.</summary>
    protected static bool HasLetGo(Enemy boss) => !boss.Object.ActiveInTree || !boss.CanHoldHero;

    protected static void ResumeMonsterAttacks()
    {
        if (Battle is { } battle) battle.StopAttackPlayer = false;
    }

    protected void EndGrab()
    {
        target.ReturnToMiddleLane();
        // If the boss held the hero below the ground, he is put back on the road.
        var ground = RoleBase.GetPoint(target.Transform.Position);
        if (target.Transform.Position.Y < ground.Y) target.Transform.Position = ground;
        ResumeMonsterAttacks();
        EnterState(PlayerStateType.Move);
    }

    protected override void Exit(Animator animator, in StateInfo state)
    {
        if (target.StateType == OwnState) return;
        // Also needed if the hero died, or left the battle, while something carried him.
        SetCarrier(null);
        FaceAlongLane();
        target.SetShowSword(true);
        target.SetShadow(true);
    }

    /// <summary>Attaches the hero to a part of the boss, or detaches him.</summary>
    protected void SetCarrier(Transform? carrier)
    {
        target.SetCharacterController(carrier == null);
        if (carrier != null) target.Transform.SetParent(carrier);
        else target.DetachFromCarrier();
    }

    /// <summary>Drops the hero into the box of the crab boss.</summary>
    protected ZorcrennithBox? DropInBox()
    {
        var box = DataManager.Instance.fightPool.Spawn("KLNS_BOX", RoleBase.GetPoint(target.Transform.Position))?.Object.Get<ZorcrennithBox>();
        target.IsGravity = true;
        SetCarrier(box?.childTF);
        box?.PlayStart();
        return box;
    }
}
