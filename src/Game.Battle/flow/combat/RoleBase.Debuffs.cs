using System.Numerics;

namespace Game.Battle;

/// <summary>Keeps and ticks the debuffs of a fighter. Subclasses define what each kind does.</summary>
public abstract partial class RoleBase
{
    /// <summary>Debuffs that end when the fighter is grabbed.</summary>
    protected static readonly AttackBuff[] DebuffsEndedByGrab = [AttackBuff.眩晕, AttackBuff.中毒, AttackBuff.爆破];

    public readonly Dictionary<AttackBuff, RoleBaseDebuff> curDebuff = [];
    /// <summary>The debuffs that have a limited duration.</summary>
    public readonly List<RoleBaseDebuff> listDebuff = [];

    // Working list. A debuff that kills ends the others at once, in a nested tick: each tick uses its own end of the list.
    private readonly List<RoleBaseDebuff> debuffsToTick = [];

    /// <summary>Ends a debuff.</summary>
    public virtual void SetHideBuff(AttackBuff kind) { }
    /// <summary>Deals the damage of a debuff when it is due.</summary>
    public virtual void SetBuffDamage(AttackBuff kind) { }

    public bool HasDebuff(AttackBuff kind) => curDebuff.ContainsKey(kind);

    /// <summary>Whether the fighter is frozen, by a normal or a rune debuff.</summary>
    public bool IsFrozen => HasDebuff(AttackBuff.冰冻) || HasDebuff(AttackBuff.符文冰冻);
    protected bool IsStunned => HasDebuff(AttackBuff.眩晕) || HasDebuff(AttackBuff.符文眩晕);
    protected bool IsFrozenOrStunned => IsFrozen || IsStunned;

    /// <summary>Speed factor that remains under poison.</summary>
    public float PoisonSpeedFactor => 1 - (curDebuff.GetValueOrDefault(AttackBuff.中毒)?.slowDownPercent ?? 0);

    public void RemoveBuff(AttackBuff kind)
    {
        if (!curDebuff.TryGetValue(kind, out var debuff)) return;
        debuff.duration = 0;
        SetCheckCurDebuff();
    }

    /// <summary>Ticks all debuffs and removes those that have run out.</summary>
    public void SetCheckCurDebuff()
    {
        var start = debuffsToTick.Count;
        var end = start + listDebuff.Count;
        debuffsToTick.AddRange(listDebuff);
        for (var i = start; i < end; i++)
        {
            var debuff = debuffsToTick[i];
            if (IsDamaging(debuff.attackBuff)) SetBuffDamage(debuff.attackBuff);
            debuff.duration -= Time.Step;
            if (debuff.duration > 0) continue;
            // A newer debuff of the same kind may have replaced this one.
            if (curDebuff.GetValueOrDefault(debuff.attackBuff) == debuff) SetHideBuff(debuff.attackBuff);
            listDebuff.Remove(debuff);
        }
        debuffsToTick.RemoveRange(start, end - start);
        if (listDebuff.Count < curDebuff.Count && !HasDebuff(AttackBuff.符文战意) && !HasDebuff(AttackBuff.符文狂怒) && !HasDebuff(AttackBuff.符文复活))
        {
            RebuildDebuffList();
        }
        TickCapsules();
    }

    public BuffEffectInfo? GetBuffEffectInfo(AttackBuff attackBuff)
    {
        attackBuff = attackBuff switch
        {
            AttackBuff.符文冰冻 => AttackBuff.冰冻,
            AttackBuff.符文爆破 => AttackBuff.爆破,
            AttackBuff.符文中毒 => AttackBuff.中毒,
            AttackBuff.符文眩晕 => AttackBuff.眩晕,
            _ => attackBuff,
        };
        return Array.Find(buffEffectInfos, info => info.attackBuff == attackBuff);
    }

    /// <summary>Lists all debuffs except the two rune states without a fixed duration.</summary>
    protected void RebuildDebuffList()
    {
        listDebuff.Clear();
        foreach (var debuff in curDebuff.Values)
        {
            if (debuff.attackBuff is not (AttackBuff.符文狂怒 or AttackBuff.符文战意)) listDebuff.Add(debuff);
        }
    }

    /// <summary>Shows the effect of a debuff on the fighter.</summary>
    public Transform? ShowBuffEffect(AttackBuff kind)
    {
        if (GetBuffEffectInfo(kind) is not { } info) return null;
        var effect = DataManager.Instance.fightPool.Spawn(info.buffEffectName, Transform.Position, Quaternion.Identity, spawnParentTF,
            isAutoShow: false, isAdd: false);
        if (effect == null) return null;
        effect.LocalPosition = info.position;
        effect.LocalAngles = info.rotation;
        effect.LocalScale = info.scale;
        effect.Object.Show();
        return effect;
    }

    /// <summary>Creates a debuff from its table row. Logs an error and returns null if there is none.</summary>
    protected static RoleBaseDebuff? CreateDebuff(AttackBuff kind, int level, float attackVal)
    {
        if (DebuffRow.Of(kind, level) is not { } row)
        {
            Log.Error($"there is no debuff {kind} at level {level}");
            return null;
        }
        var debuff = new RoleBaseDebuff { attackBuff = kind, duration = row.Duration, reducingTm = Time.Now };
        switch (kind)
        {
            case AttackBuff.中毒 or AttackBuff.符文中毒 or AttackBuff.符文灼烧:
                debuff.interval = row.Interval;
                debuff.reducingValue = row.PerTimeBase + row.PerTimeCoefficient * attackVal;
                if (kind != AttackBuff.符文灼烧) debuff.slowDownPercent = row.SlowDownPercent;
                break;
            case AttackBuff.爆破 or AttackBuff.符文爆破:
                // The explosion comes just before the debuff ends.
                debuff.interval = row.Duration - 0.1f;
                debuff.reducingValue = row.BlastBase + row.BlastCoefficient * attackVal;
                break;
            case AttackBuff.眩晕 or AttackBuff.符文眩晕: debuff.physicsAddition = row.PhysicsAddition; break;
            case AttackBuff.冰冻 or AttackBuff.符文冰冻: debuff.elementAddition = row.ElementAddition; break;
        }
        return debuff;
    }

    protected static bool IsStun(AttackBuff kind) => kind is AttackBuff.眩晕 or AttackBuff.符文眩晕;
    protected static bool IsFreeze(AttackBuff kind) => kind is AttackBuff.冰冻 or AttackBuff.符文冰冻;

    /// <summary>The other kinds are rune buffs of the fighter himself.</summary>
    protected static bool IsCausedByHit(AttackBuff kind) => kind is not (AttackBuff.符文狂怒 or AttackBuff.符文战意 or AttackBuff.符文复活);

    protected static bool IsDamaging(AttackBuff kind)
        => kind is AttackBuff.中毒 or AttackBuff.爆破 or AttackBuff.符文中毒 or AttackBuff.符文灼烧 or AttackBuff.符文爆破;
}
