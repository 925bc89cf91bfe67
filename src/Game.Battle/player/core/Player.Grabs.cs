using System.Numerics;

namespace Game.Battle;

/// <summary>Whatever takes hold of him: the grabs of bosses, suction, and the pull of a black hole.</summary>
public sealed partial class Player
{
    public ZorKelb? zorKelb { get; private set; }
    public ZorSylth? zorSylth { get; private set; }
    public IBoxing? boxing { get; private set; }
    public Zorcrennith? zorcrennith { get; private set; }
    /// <summary>The pliers that carry him.</summary>
    public Transform? followTF { get; private set; }
    /// <summary>The user has tapped him free.</summary>
    public bool isBreakAway;
    public bool isOverClampForShow { get; private set; }

    /// <summary>A boss has hold of him.</summary>
    public bool IsGrabbed => stateType is >= PlayerStateType.BeStampede and <= PlayerStateType.ClampForPlier;

    /// <summary>Too big to be stomped or boxed, or too small.</summary>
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
        (zorcrennith, followTF) = (boss, pliers);
        SetAnimation(PlayerStateType.ClampForPlier);
    }

    /// <summary>Blows against those who float meet nobody else, and others don't meet them.</summary>
    public override bool GetCanBeHurt(bool hurtFloating) => hurtFloating == (stateType == PlayerStateType.Floating);

    public override bool GetIsCanBeAdsorption()
    {
        if (curHp <= 0 || isExplosiveGas || !isGround) return false;
        if (stateType == PlayerStateType.Skill) return CurSlot is { isCanBeBreak: true };
        return stateType is not (PlayerStateType.WakeUp or PlayerStateType.ExplosiveGas or PlayerStateType.ChangePlayer);
    }

    /// <summary>Dragged to a point.</summary>
    public override void SetAdsorption(bool isStart, Vector3 target, bool isShowEffect)
    {
        (isAdsorptionState, isShowAdsorptionEffect, adsorptionPoint) = (isStart, isShowEffect, target);
        if (!isStart || stateType == PlayerStateType.Skill && CurSlot is { isCanBeBreak: false })
        {
            CtlPlayer = true;
            if (!isShowEffect) ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt1 });
            return;
        }
        CtlPlayer = false;
        LoseHeldDebuffs();
        SetAnimation(PlayerStateType.Adsorption);
    }

    /// <summary>Held inside of something, and thrown out again.</summary>
    public override void SetTriggerAdsorption(bool isStart, Vector3 force, int stateType)
    {
        isAdsorptionState = isStart;
        SetShadow(!isStart);
        IsGravity = !isStart;
        if (isStart)
        {
            LoseHeldDebuffs();
            SetCharacterController(false);
            SetAnimation((PlayerStateType)stateType);
            return;
        }
        BackHome();
        if (GameControl.Instance is { } battle && !IsPet && Reach.Rival(this) is { } opponent)
        {
            var place = opponent.Transform.Position;
            ChangeRotation(place.Z >= Transform.Position.Z);
            Transform.Position = new Vector3(battle.layerXs[0], Transform.Position.Y, place.Z);
        }
        SetCharacterController(true);
        ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt3, force = force });
        // Some cards let no blow make him stagger, and nothing else would end his captivity.
        if (this.stateType is PlayerStateType.BoxCatch or PlayerStateType.Adsorption) SetAnimation(PlayerStateType.Move);
    }

    /// <summary>He resists a black hole with his back to it, until it lets go and he falls.</summary>
    public override void SetAttract(BlackHole? blackHole, bool attract, float holeR, float attractR, bool isUniformSpeed)
    {
        if (attract)
        {
            (this.blackHole, holeRadius, attractRadius, this.isUniformSpeed) = (blackHole, holeR, attractR, isUniformSpeed);
            if (blackHole != null) ChangeRotation(Transform.Position.Z > blackHole.Transform.Position.Z);
            SetAnimation(PlayerStateType.WindIdle);
            return;
        }
        attractSpeedRate = 0;
        if (stateType is not (PlayerStateType.WindIdle or PlayerStateType.WindMiddle or PlayerStateType.WindRun)) return;
        if (GameControl.Instance is { } battle) Tool.SetPositionX(Transform, battle.layerXs[0]);
        isGround = false;
        ReceiveAttack(null, new AttackParam { forceHurt = true, hurtType = HurtType.Hurt3 });
    }

    private void EscapeStampede() => isBreakAway = true;
    private void SetJumpForSlash() => SetAnimation(PlayerStateType.JumpForSlash);

    private void SetClampForShow(ZorcrennithClampForShow evt)
    {
        isOverClampForShow = !evt.start;
        if (evt.start) SetAnimation(PlayerStateType.ClampForShow);
    }

    private void LoseHeldDebuffs()
    {
        foreach (var kind in LostWhenHeld) RemoveBuff(kind);
    }
}
