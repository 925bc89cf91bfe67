namespace Game.Battle;

/// <summary>Plays combos press by press.</summary>
public sealed partial class PVPBrain
{
    private const float UnlimitedDistance = 100;
    private const int MaxSkills = 3;
    private const float PressTimeout = 0.5f;

    private List<EventTricks> listEventTricks = [];
    private int curListI;
    private int curParamI;
    private float executeStartTime;
    private float moveDis;

    private EventTricks? CurTrick { get; set; }

    private ButtonParam? CurParam => CurTrick?.btnParams.ElementAtOrDefault(curParamI);
    private ButtonParam? NextParam => CurTrick?.btnParams.ElementAtOrDefault(curParamI + 1);

    private float NextAttackReach
        => (roleSelf.attacks.ElementAtOrDefault(roleSelf.CurAttack + 1) ?? roleSelf.attacks.FirstOrDefault())?.skillRadius ?? nextDis;

    /// <summary>Animation progress at which the current press counts as finished; null while no combo is played.</summary>
    public float? PressEndProgress => curBrainState == BrainState.EvenTrick ? CurParam?.endAnimatorRate : null;

    private void LoadTricks()
    {
        var maxTypeIndex = LevelConfig.Letter2Number(Level.maxType);
        typeStr = maxTypeIndex == 0 ? "A" : LevelConfig.Number2Letter(Dice.Int(0, maxTypeIndex + 1));
        if (isEditor) listEventTricks = [eventTricks];
        else InitFromXML();
        var skills = listEventTricks.SelectMany(static trick => trick.btnParams).Where(static press => press.buttonType == ButtonType.Skill);
        if (skills.DistinctBy(static press => press.skillIndex).Count() > MaxSkills) Log.Error("技能超过了3个!!!!");
        curListI = 0;
        curParamI = 0;
        CurTrick = listEventTricks.FirstOrDefault();
    }

    private void BeginTrick()
    {
        curParamI = 0;
        executeStartTime = Time.Now;
        foreach (var press in CurTrick?.btnParams ?? []) press.isExecuted = false;
    }

    /// <summary>Decides between a combo and a plain attack, and sets the distance to the target that it needs.</summary>
    public void SetChaseDis()
    {
        CurTrick ??= listEventTricks.ElementAtOrDefault(Math.Min(curListI, listEventTricks.Count - 1));
        chaseToEventTrick = CurTrick is { btnParams.Length: > 0 }
            && !CurTrick.btnParams.Any(press => press.skillIndex < roleSelf.skills.Length - 1 && IsOnCooldown(press));
        if (chaseToEventTrick) nextDis = GetParamDis(CurTrick!.btnParams[0]);
        else nextDis = roleSelf.attacks.FirstOrDefault()?.skillRadius ?? nextDis;
    }

    public float GetParamDis(ButtonParam press) => press.buttonType switch
    {
        ButtonType.Attack => NextAttackReach,
        ButtonType.Jump => roleSelf.jumpRadius,
        ButtonType.Skill => roleSelf.skills.ElementAtOrDefault(press.skillIndex)?.MidSkill?.skillRadius ?? nextDis,
        _ => UnlimitedDistance,
    };

    public void CheckEvenTrick()
    {
        if (CurParam is not { } press)
        {
            SetBrainState(BrainState.Chase);
            return;
        }
        var elapsed = Time.Now - executeStartTime;
        if (elapsed < press.startTime) return;
        if (!press.isExecuted)
        {
            ExecuteParam(press);
        }
        else if (roleSelf.StateType is PlayerStateType.Hurt or PlayerStateType.WakeUp or PlayerStateType.Floating)
        {
            // The combo was interrupted by a hit: wander for a while, then play it again. CurTrick stays; the index only decides what follows it.
            curListI = (curListI + 1) % Math.Max(listEventTricks.Count, 1);
            curParamI = 0;
            SetBrainState(BrainState.Wander);
        }
        else if (roleSelf.StateType == PlayerStateType.Move && elapsed > MathF.Max(press.startTime, press.skillEndTime) + PressTimeout)
        {
            // The hero's state ignored this press, so no event will report its end.
            SetNextParam();
        }
    }

    private void ExecuteParam(ButtonParam press)
    {
        switch (press.buttonType)
        {
            case ButtonType.Attack:
                press.isExecuted = true;
                roleSelf.SetAttack();
                break;
            case ButtonType.Jump:
                press.isExecuted = true;
                roleSelf.SetJump();
                break;
            case ButtonType.Skill:
                roleSelf.SetSkill(press.skillIndex);
                if (Time.Now - executeStartTime < press.skillEndTime) break;
                press.isExecuted = true;
                if (press.skillIndex == roleSelf.CurSkill) roleSelf.isCharge = false;
                break;
            case ButtonType.Move:
                press.isExecuted = Distance <= moveDis;
                if (press.isExecuted) SetNextParam();
                else WalkTo(target);
                break;
        }
    }

    private void SetNextParam()
    {
        if (NextParam is { } nextPress && !IsOnCooldown(nextPress))
        {
            curParamI += 1;
            executeStartTime = Time.Now;
            if (nextPress.buttonType == ButtonType.Move && NextParam is { } followingPress) moveDis = GetParamDis(followingPress);
            if (Battle is { showPVPButtonParamLog: true }) Log.Info($"<color=teal>【ButtonParam】</color>:curButtonParam->{nextPress.buttonType}");
            return;
        }
        curListI = (curListI + 1) % Math.Max(listEventTricks.Count, 1);
        curParamI = 0;
        CurTrick = listEventTricks.ElementAtOrDefault(curListI);
        SetBrainState(BrainState.Chase);
    }

    private void EndParam()
    {
        if (NextParam is { } nextPress)
        {
            nextDis = GetParamDis(nextPress);
            if (CheckPlayer()) return;
        }
        SetNextParam();
    }

    /// <summary>Decides whether to wander or chase instead of going on. Returns true if so.</summary>
    private bool CheckPlayer()
    {
        if (Dice.Int(0, 100) <= Level.stopRate) SetBrainState(BrainState.Wander);
        else if (Distance > nextDis) SetBrainState(BrainState.Chase);
        else return false;
        return true;
    }

    private bool IsOnCooldown(ButtonParam? press) => press is { buttonType: ButtonType.Skill } && roleSelf.CheckSkillCD(press.skillIndex) > 0;
}
