namespace Game.Battle;

/// <summary>Card passives that make a hero stronger, at once or during the fight.</summary>
public sealed partial class Player
{
    public float attrAddAttackVal { get; private set; }
    public float totalAddAttackValPercent { get; private set; }
    public float hpToAttackValPercent { get; private set; }
    public float totalAddDamageWithKill { get; private set; }
    public string swallowEffect { get; private set; } = "";
    /// <summary>Set by a card, but nothing revives heroes automatically so far.</summary>
    public bool isAutoRevive { get; private set; }
    public float autoReviveHP { get; private set; }

    internal CardProgress cardProgress { get; private set; } = new();

    private (float Damage, AttrEnum Attr, float More, int Most) killBonus;
    private int curKillCount;
    private float swallowRate;
    private (float Every, float Share) timedHeal;
    private float addHpWithTmTime;
    private (float Below, float Share, int Points, float Seconds) ambition;
    private bool isHaveHDYXSkill;
    private float endHDYXTime;
    private Dictionary<AttrEnum, float>? saveAttrDic;

    public void AddAttrMin(AttrEnum kind, float share, int least)
    {
        attrDic[kind] = GetAttrVal(kind) + Math.Max(GetAttrVal(kind) * share, least);
        DravoLog.Log($"增加{kind}属性{Percent(share)},最少增加{least}点");
    }

    public void AddAttrAddtion(AttrEnum kind, float share, float points)
    {
        attrDic[kind] = GetAttrVal(kind) * (1 + share) + points;
        DravoLog.Log($"增加{kind}属性{Percent(share)},再增加{Texts.Of(points)}点");
    }

    public void AttrAddAttr(AttrEnum to, AttrEnum from, float share)
    {
        attrDic[to] = GetAttrVal(to) + GetAttrVal(from) * share;
        DravoLog.Log($"{to}属性受到{from}属性加成{Percent(share)}");
    }

    public void AttrAddAttackVal(AttrEnum kind, float share)
    {
        attrAddAttackVal += GetAttrVal(kind) * share;
        DravoLog.Log($"将{kind}属性按比例{Percent(share)}转化为攻击力额外附加");
    }

    public void AddAttackValPercent(float share)
    {
        totalAddAttackValPercent += share;
        DravoLog.Log($"玩家攻击力增加{Percent(share)}");
    }

    public void InitHpToAttackVal(float share)
    {
        hpToAttackValPercent += share;
        DravoLog.Log($"根据玩家当前损失的血量百分比，增加等量百分比{Percent(hpToAttackValPercent)}的攻击力");
    }

    public void KillEnemyAddSelf(float damage, AttrEnum attr, float more, int most)
    {
        killBonus = (damage, attr, more, most);
        curKillCount = 0;
        DravoLog.Log($"战斗中每杀死一个怪物则提升{Percent(damage)}的伤害，并增加{Percent(more)}的属性{attr}，最多叠加{most}次，直到本关结束");
    }

    public void EnemyDeadAddPlayer()
    {
        if (!GrowByKill()) return;
        cardProgress.kills = curKillCount;
        ConvertAttrToVal();
    }

    private bool GrowByKill()
    {
        if (killBonus.Damage <= 0 || curKillCount >= killBonus.Most) return false;
        curKillCount++;
        totalAddDamageWithKill += killBonus.Damage;
        AddAttrMin(killBonus.Attr, killBonus.More, 0);
        return true;
    }

    public void InitSwallow(float rate, string effect)
    {
        swallowRate = rate;
        swallowEffect = effect;
        DravoLog.Log($"吞噬怪物，在怪物快被打死的时候，触发的概率{Percent(rate)}，特效名{effect}");
    }

    public bool CheckSwallow(int rate) => rate < swallowRate * 100;
    public string GetSwallowEffect() => swallowEffect;

    /// <summary>Adds the monster's attributes to the hero's, each limited to twice his own.</summary>
    public void SwallowEnemy(Dictionary<AttrEnum, float> prey)
    {
        // His maximum life stays the same during the fight, so it must not grow when he returns either.
        cardProgress.swallowed = prey.Where(static gain => gain.Key != AttrEnum.体).ToDictionary();
        TakeOver(prey);
        ConvertAttrToVal();
    }

    private void TakeOver(Dictionary<AttrEnum, float> prey)
    {
        foreach (var (kind, value) in prey) AddAttrAddtion(kind, 0, Math.Min(value, 2 * GetAttrVal(kind)));
    }

    public void InitAddHpWithTm(float every, float share)
    {
        timedHeal = (every, share);
        addHpWithTmTime = Time.Now + every;
        DravoLog.Log($"每{Texts.Of(every)}秒回复最大生命的{Percent(share)}");
    }

    public void InitAutoRevive(float share)
    {
        isAutoRevive = true;
        autoReviveHP = share;
        DravoLog.Log($"玩家死亡后会自动复活一次，复活后保留{Percent(share)}血量");
    }

    public void InitHDYX(float below, float share, int points, float seconds)
    {
        ambition = (below, share, points, seconds);
        isHaveHDYXSkill = true;
        DravoLog.Log($"皇帝野心：血量{Percent(below)}以下时，全属性上升{Percent(share)}，并获得（全元素属性+{points}点），持续{Texts.Of(seconds)}秒");
    }

    /// <summary>Makes a badly hurt hero stronger for a while, once.</summary>
    private void CheckHDYX()
    {
        if (isHaveHDYXSkill && curHp > 0 && curHp < HP * ambition.Below) DoHDYX();
    }

    private void DoHDYX()
    {
        cardProgress.usedLowHealthBoost = true;
        isHaveHDYXSkill = false;
        endHDYXTime = Time.Now + ambition.Seconds;
        saveAttrDic = new Dictionary<AttrEnum, float>(attrDic);
        foreach (var kind in saveAttrDic.Keys) AddAttrAddtion(kind, ambition.Share, ambition.Points);
        ConvertAttrToVal();
    }

    private void EndHDYX()
    {
        attrDic = saveAttrDic!;
        saveAttrDic = null;
        ConvertAttrToVal();
        DravoLog.Log("结束：皇帝野心");
    }
}
