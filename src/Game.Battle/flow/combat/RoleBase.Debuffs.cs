using System.Numerics;

namespace Game.Battle;

/// <summary>Keeps and ticks what a fighter suffers from. What each kind does is told by who he is.</summary>
public abstract partial class RoleBase
{
    /// <summary>Whoever is taken hold of loses these.</summary>
    protected static readonly AttackBuff[] LostWhenHeld = [AttackBuff.眩晕, AttackBuff.中毒, AttackBuff.爆破];

    public readonly Dictionary<AttackBuff, RoleBaseDebuff> curDebuff = [];
    /// <summary>Those that run down.</summary>
    public readonly List<RoleBaseDebuff> listDebuff = [];

    // A debuff that kills ends the others at once, in the middle of the tick: each tick works at its own end of the list.
    private readonly List<RoleBaseDebuff> ticking = [];

    /// <summary>Ends a debuff.</summary>
    public virtual void SetHideBuff(AttackBuff ab) { }
    /// <summary>Lets a debuff cost life when it is time.</summary>
    public virtual void SetBuffDamage(AttackBuff ab) { }

    public bool HasDebuff(AttackBuff kind) => curDebuff.ContainsKey(kind);

    /// <summary>The ice of a rune holds as well as any other.</summary>
    public bool IsFrozen => HasDebuff(AttackBuff.冰冻) || HasDebuff(AttackBuff.符文冰冻);
    protected bool IsStunned => HasDebuff(AttackBuff.眩晕) || HasDebuff(AttackBuff.符文眩晕);
    protected bool IsFrozenOrStunned => IsFrozen || IsStunned;

    /// <summary>What poison leaves of the speed.</summary>
    public float SlowDown => 1 - (curDebuff.GetValueOrDefault(AttackBuff.中毒)?.slowDownPercent ?? 0);

    public void RemoveBuff(AttackBuff ab)
    {
        if (!curDebuff.TryGetValue(ab, out var debuff)) return;
        debuff.duration = 0;
        SetCheckCurDebuff();
    }

    /// <summary>Each frame: everything that lasts gets shorter.</summary>
    public void SetCheckCurDebuff()
    {
        var (from, to) = (ticking.Count, ticking.Count + listDebuff.Count);
        ticking.AddRange(listDebuff);
        for (var i = from; i < to; i++)
        {
            var debuff = ticking[i];
            if (IsDamaging(debuff.attackBuff)) SetBuffDamage(debuff.attackBuff);
            debuff.duration -= Time.Step;
            if (debuff.duration > 0) continue;
            // Not a newer one of its kind.
            if (curDebuff.GetValueOrDefault(debuff.attackBuff) == debuff) SetHideBuff(debuff.attackBuff);
            listDebuff.Remove(debuff);
        }
        ticking.RemoveRange(from, to - from);
        if (listDebuff.Count < curDebuff.Count && !HasDebuff(AttackBuff.符文战意) && !HasDebuff(AttackBuff.符文狂怒) && !HasDebuff(AttackBuff.符文复活))
        {
            RebuildTicking();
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

    /// <summary>Everything but the two states that last as long as their reason.</summary>
    protected void RebuildTicking()
    {
        listDebuff.Clear();
        foreach (var debuff in curDebuff.Values)
        {
            if (debuff.attackBuff is not (AttackBuff.符文狂怒 or AttackBuff.符文战意)) listDebuff.Add(debuff);
        }
    }

    /// <summary>Puts on what a debuff looks like.</summary>
    public Transform? ShowBuffEffect(AttackBuff kind)
    {
        if (GetBuffEffectInfo(kind) is not { } info) return null;
        var effect = DataManager.Instance.fightPool.Spawn(info.buffEffectName, Transform.Position, Quaternion.Identity, spawnParentTF, false, false);
        if (effect == null) return null;
        (effect.LocalPosition, effect.LocalAngles, effect.LocalScale) = (info.position, info.rotation, info.scale);
        effect.Object.Show();
        return effect;
    }

    /// <summary>Fills an entry from its row; null when the tables have none, which is told.</summary>
    protected static RoleBaseDebuff? ReadDebuff(AttackBuff kind, int level, float attackVal)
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
                // It goes off just before it ends.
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

    /// <summary>The others are what a rune does for whoever wears it.</summary>
    protected static bool IsLeftByHit(AttackBuff kind) => kind is not (AttackBuff.符文狂怒 or AttackBuff.符文战意 or AttackBuff.符文复活);

    protected static bool IsDamaging(AttackBuff kind)
        => kind is AttackBuff.中毒 or AttackBuff.爆破 or AttackBuff.符文中毒 or AttackBuff.符文灼烧 or AttackBuff.符文爆破;
}
