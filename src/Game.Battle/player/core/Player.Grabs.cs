using System.Numerics;

namespace Game.Battle;

/// <summary>Everything that can hold a hero: grabs of bosses, suction, and black holes.</summary>
public sealed partial class Player
{
    public ZorKelb? zorKelb { get; private set; }
    public ZorSylth? zorSylth { get; private set; }
    public IBoxing? boxing { get; private set; }
    public Zorcrennith? zorcrennith { get; private set; }
    /// <summary>The shears that carry the hero.</summary>
    public Transform? followTF { get; private set; }
    /// <summary>Whether the player has freed the hero by tapping.</summary>
    public bool isBreakAway;
    public bool isOverClampForShow { get; private set; }

    /// <summary>Whether a boss has grabbed the hero.</summary>
    public bool IsGrabbed => stateType is >= PlayerStateType.BeStampede and <= PlayerStateType.ClampForPlier;

    /// <summary>Whether the hero is too big or too small to be stomped or boxed.</summary>
    public bool GetIsBossPlayer() => roleType == RolesId.索维达 || IsPet;

    public void SetBeStampede(ZorKelb boss)
    {
        zorKelb = boss;
        SetAnimation(PlayerStateType.BeStampede);
    }

    public void SetTailWind(ZorSylth boss)
    {
        zorSylth = boss;
        SetAnimation(PlayerStateType.TailWind);
    }

    public void SetCrash(IBoxing boxer)
    {
        if (boxer.GetEnemy is { isDead: true }) return;
        boxing = boxer;
        SetAnimation(PlayerStateType.Boxing);
    }

    public void SetPlierClamp(Zorcrennith boss, Transform pliers)
    {
        zorcrennith = boss;
        followTF = pliers;
        SetAnimation(PlayerStateType.ClampForPlier);
    }

    /// <summary>Hits meant for juggled targets hit only those, and all other hits miss them.</summary>
    public override bool GetCanBeHurt(bool hurtFloating) => hurtFloating == (stateType == PlayerStateType.Floating);

    public override bool GetIsCanBeAdsorption()
    {
        if (curHp <= 0 || isExplosiveGas || !isGround) return false;
        if (stateType == PlayerStateType.Skill) return CurSkillSlot is { isCanBeBreak: true };
        return stateType is not (PlayerStateType.WakeUp or PlayerStateType.ExplosiveGas or PlayerStateType.ChangePlayer);
    }

    /// <summary>Pulls the hero to a point, or ends the pull.</summary>
    public override void SetAdsorption(bool isStart, Vector3 target, bool isShowEffect)
    {
        isAdsorptionState = isStart;
        isShowAdsorptionEffect = isShowEffect;
        adsorptionPoint = target;
        var isInUnbreakableSkill = stateType == PlayerStateType.Skill && CurSkillSlot is { isCanBeBreak: false };
        if (!isStart || isInUnbreakableSkill)
        {
            CtlPlayer = true;
            if (!isShowEffect) ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt1 });
            return;
        }
        CtlPlayer = false;
        EndDebuffsOnGrab();
        SetAnimation(PlayerStateType.Adsorption);
    }

    /// <summary>Holds the hero inside an object, or throws him out of it.</summary>
    public override void SetTriggerAdsorption(bool isStart, Vector3 force, int stateType)
    {
        isAdsorptionState = isStart;
        SetShadow(!isStart);
        IsGravity = !isStart;
        if (isStart)
        {
            EndDebuffsOnGrab();
            SetCharacterController(false);
            SetAnimation((PlayerStateType)stateType);
            return;
        }
        DetachFromCarrier();
        if (GameControl.Instance is { } battle && !IsPet && SkillTargets.RivalOf(this) is { } opponent)
        {
            var opponentPosition = opponent.Transform.Position;
            ChangeRotation(opponentPosition.Z >= Transform.Position.Z);
            Transform.Position = new Vector3(battle.MiddleLaneX, Transform.Position.Y, opponentPosition.Z);
        }
        SetCharacterController(true);
        ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt3, force = force });
        // With some cards the hero doesn't react to hits, so the hit above may not have ended his captivity.
        if (this.stateType is PlayerStateType.BoxCatch or PlayerStateType.Adsorption) SetAnimation(PlayerStateType.Move);
    }

    /// <summary>A black hole pulls the hero, who resists with his back to it. When it ends he falls.</summary>
    public override void SetAttract(BlackHole? blackHole, bool attract, float holeR, float attractR, bool isUniformSpeed)
    {
        if (attract)
        {
            this.blackHole = blackHole;
            holeRadius = holeR;
            attractRadius = attractR;
            this.isUniformSpeed = isUniformSpeed;
            if (blackHole != null) ChangeRotation(Transform.Position.Z > blackHole.Transform.Position.Z);
            SetAnimation(PlayerStateType.WindIdle);
            return;
        }
        attractSpeedRate = 0;
        if (stateType is not (PlayerStateType.WindIdle or PlayerStateType.WindMiddle or PlayerStateType.WindRun)) return;
        ReturnToMiddleLane();
        isGround = false;
        ReceiveAttack(null, new AttackParam { forceHurt = true, hurtType = HurtType.Hurt3 });
    }

    private void EscapeStampede() => isBreakAway = true;
    private void SetJumpForSlash() => SetAnimation(PlayerStateType.JumpForSlash);

    private void SetClampForShow(ZorcrennithClampForShow evt)
    {
        isOverClampForShow = !evt.start;
        // A hero who has just fallen would hang in the shears for good.
        if (evt.start && curHp > 0) SetAnimation(PlayerStateType.ClampForShow);
    }

    private void EndDebuffsOnGrab()
    {
        foreach (var kind in DebuffsEndedByGrab) RemoveBuff(kind);
    }
}
