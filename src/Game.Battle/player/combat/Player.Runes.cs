namespace Game.Battle;

/// <summary>What a hero's runes do by themselves: regeneration, battle will, rage and the second life.</summary>
public sealed partial class Player
{
    private const string ReliveEffect = "fuhuo_effect";
    private const int RegenerationRune = (int)AttrEnum.恢复;

    /// <summary>Values of the runes that work as a share.</summary>
    public Dictionary<int, float> runeBuff { get; private set; } = [];
    /// <summary>Levels of the runes that bring an effect.</summary>
    public Dictionary<int, int> runeIndirectBuff { get; private set; } = [];
    public bool IsZhanyi { get; private set; }
    public readonly AttackParam curattckParam = new();

    private float lastReliveTime;

    private int RuneLevel(int rune) => runeIndirectBuff.GetValueOrDefault(rune);

    private RuneBuff_Data? RuneRow(AttackBuff rune)
    {
        var level = RuneLevel((int)rune);
        return level == 0 ? null : DebuffRow.RuneOf((int)rune, level);
    }

    private static bool IsBattleOver => GameControl.Instance?.CurGameState is GameState.Win or GameState.Fail;

    public void LoadRune()
    {
        var profile = DataManager.Instance;
        if (roleBaseType == RoleBaseType.PVPPlayer && GameControl.Instance is { } battle)
        {
            runeBuff = profile.GetAllPvpRuneBuff(battle.curPVPPlayerI);
            runeIndirectBuff = profile.GetPvpRuneBuff(battle.curPVPPlayerI);
        }
        else
        {
            runeBuff = profile.GetAllRuneBuff();
            runeIndirectBuff = profile.GetRuneBuff();
        }
        if (RuneLevel((int)AttackBuff.符文狂怒) != 0) StartRuneState(AttackBuff.符文狂怒);
    }

    /// <summary>Heals the hero at intervals if he has the regeneration rune.</summary>
    public void SetReliveBuff()
    {
        if (DataManager.Instance.gameMode == GameMode.PVP || beDead() || curHp >= HP || IsBattleOver) return;
        if (runeBuff.GetValueOrDefault(RegenerationRune) == 0) return;
        if (Time.Now <= lastReliveTime + (DebuffRow.RuneOf(RegenerationRune, RegenerationRune)?.interval ?? 0)) return;
        RuneAddLife();
        lastReliveTime = Time.Now;
    }

    public void RuneAddLife() => ChangeCurHp(runeBuff[RegenerationRune] * HP, isAssign: false);

    /// <summary>Battle will is active while the hero has little life left.</summary>
    public void SetRuneZhanyiBuff()
    {
        if (RuneRow(AttackBuff.符文战意) is not { } row) return;
        IsZhanyi = row.trrigerRate > MathF.Round(curHp / HP, 3) && !IsBattleOver;
        if (!IsZhanyi)
        {
            if (curattckParam.runeBuff.Count > 0) RemoveRuneDebuff();
            return;
        }
        if (curattckParam.runeBuff.Count == 0) curattckParam.runeBuff.Add(AttackBuff.符文战意);
        SetRuneDebuff();
    }

    public void SetRuneDebuff()
    {
        if (stateType != PlayerStateType.Relive) StartRuneState(AttackBuff.符文战意);
    }

    public void RemoveRuneDebuff()
    {
        curattckParam.runeBuff.Clear();
        SetHideBuff(AttackBuff.符文战意);
    }

    public void CheckKuangnuBuff()
    {
        if (IsBattleOver) SetHideBuff(AttackBuff.符文狂怒);
    }

    /// <summary>Shows the effect of the revival until its first tick.</summary>
    public void SetReliveEffect()
    {
        SetHideBuff(AttackBuff.符文复活);
        StartRuneState(AttackBuff.符文复活);
    }

    /// <summary>Replaces the effects of the revival by those of the runes.</summary>
    private void EndRevival()
    {
        SetHideBuff(AttackBuff.符文战意);
        SetHideBuff(AttackBuff.符文复活);
        RemoveAllRuneBuff();
        LoadRune();
    }

    public void RemoveAllRuneBuff() => RemoveEffects(static _ => true);
    public void RemoveOtherRune() => RemoveEffects(static effectName => effectName != ReliveEffect);

    private void StartRuneState(AttackBuff state)
    {
        if (!HasDebuff(state)) curDebuff.Add(state, new RoleBaseDebuff { attackBuff = state, effectObj = ShowBuffEffect(state) });
    }

    private void RemoveEffects(Func<string, bool> isMatch)
    {
        foreach (var effect in spawnParentTF.Children)
        {
            if (isMatch(effect.Object.Name)) ResourcePool.SetRecycleOrDestroy(effect.Object);
        }
    }
}
