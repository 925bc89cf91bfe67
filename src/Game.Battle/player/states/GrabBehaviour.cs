namespace Game.Battle;

/// <summary>
/// A boss has hold of him. He falls into its grip and struggles until the player has tapped him free or the time is up. All others keep
/// off meanwhile.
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

    /// <summary>Whatever made it let go of him before it had him firmly: death, ice, somebody's blow.</summary>
    protected static bool HasLetGo(Enemy holder) => !holder.Object.ActiveInTree || !holder.MayHoldHero;

    protected static void Release()
    {
        if (Battle is { } battle) battle.StopAttackPlayer = false;
    }

    protected void EndGrab()
    {
        // Wherever it held him: he goes on upon the road.
        var ground = RoleBase.GetPoint(target.Transform.Position);
        if (target.Transform.Position.Y < ground.Y) target.Transform.Position = ground;
        Release();
        Go(PlayerStateType.Move);
    }

    protected override void Exit(Animator animator, in StateInfo state)
    {
        if (target.StateType == Own) return;
        // Also when he fell, or left the battle, while something carried him.
        Carry(null);
        target.SetShowSword(true);
        target.SetShadow(true);
    }

    /// <summary>Carried by something of the boss, and back among the others.</summary>
    protected void Carry(Transform? by)
    {
        target.SetCharacterController(by == null);
        if (by != null) target.Transform.SetParent(by);
        else target.BackHome();
    }

    /// <summary>The box in which the crab drops him.</summary>
    protected ZorcrennithBox? DropInBox()
    {
        var box = DataManager.Instance.fightPool.Spawn("KLNS_BOX", RoleBase.GetPoint(target.Transform.Position))?.Object.Get<ZorcrennithBox>();
        target.IsGravity = true;
        Carry(box?.childTF);
        box?.PlayStart();
        return box;
    }
}
