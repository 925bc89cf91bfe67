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

    private (float Damage, AttrEnum Attr, float AttrFraction, int MaxKills) killBonus;
    private int curKillCount;
    private float swallowRate;
    private (float Interval, float Fraction) timedHeal;
    private float addHpWithTmTime;
    private (float HealthThreshold, float AttrFraction, int Points, float Seconds) lowHealthBoost;
    private bool isHaveHDYXSkill;
    private float endHDYXTime;
    private Dictionary<AttrEnum, float>? saveAttrDic;

    public void AddAttrMin(AttrEnum kind, float fraction, int minimum)
    {
        attrDic[kind] = GetAttrVal(kind) + Math.Max(GetAttrVal(kind) * fraction, minimum);
        DravoLog.Log($"增加{kind}属性{Percent(fraction)},最少增加{minimum}点");
    }

    public void AddAttrAddtion(AttrEnum kind, float fraction, float points)
    {
        attrDic[kind] = GetAttrVal(kind) * (1 + fraction) + points;
        DravoLog.Log($"增加{kind}属性{Percent(fraction)},再增加{Texts.Of(points)}点");
    }

    public void AttrAddAttr(AttrEnum targetAttr, AttrEnum sourceAttr, float fraction)
    {
        attrDic[targetAttr] = GetAttrVal(targetAttr) + GetAttrVal(sourceAttr) * fraction;
        DravoLog.Log($"{targetAttr}属性受到{sourceAttr}属性加成{Percent(fraction)}");
    }

    public void AttrAddAttackVal(AttrEnum kind, float fraction)
    {
        attrAddAttackVal += GetAttrVal(kind) * fraction;
        DravoLog.Log($"将{kind}属性按比例{Percent(fraction)}转化为攻击力额外附加");
    }

    public void AddAttackValPercent(float fraction)
    {
        totalAddAttackValPercent += fraction;
        DravoLog.Log($"玩家攻击力增加{Percent(fraction)}");
    }

    public void InitHpToAttackVal(float fraction)
    {
        hpToAttackValPercent += fraction;
        DravoLog.Log($"根据玩家当前损失的血量百分比，增加等量百分比{Percent(hpToAttackValPercent)}的攻击力");
    }

    public void KillEnemyAddSelf(float damage, AttrEnum attr, float attrFraction, int maxKills)
    {
        killBonus = (damage, attr, attrFraction, maxKills);
        curKillCount = 0;
        DravoLog.Log($"战斗中每杀死一个怪物则提升{Percent(damage)}的伤害，并增加{Percent(attrFraction)}的属性{attr}，最多叠加{maxKills}次，直到本关结束");
    }

    public void EnemyDeadAddPlayer()
    {
        if (!GrowByKill()) return;
        cardProgress.killCount = curKillCount;
        ConvertAttrToVal();
    }

    private bool GrowByKill()
    {
        if (killBonus.Damage <= 0 || curKillCount >= killBonus.MaxKills) return false;
        curKillCount++;
        totalAddDamageWithKill += killBonus.Damage;
        AddAttrMin(killBonus.Attr, killBonus.AttrFraction, 0);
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
        cardProgress.swallowedAttributes = prey.Where(static gain => gain.Key != AttrEnum.体).ToDictionary();
        AddSwallowedAttributes(prey);
        ConvertAttrToVal();
    }

    private void AddSwallowedAttributes(Dictionary<AttrEnum, float> prey)
    {
        foreach (var (kind, value) in prey) AddAttrAddtion(kind, 0, Math.Min(value, 2 * GetAttrVal(kind)));
    }

    public void InitAddHpWithTm(float interval, float fraction)
    {
        timedHeal = (interval, fraction);
        addHpWithTmTime = Time.Now + interval;
        DravoLog.Log($"每{Texts.Of(interval)}秒回复最大生命的{Percent(fraction)}");
    }

    public void InitAutoRevive(float fraction)
    {
        isAutoRevive = true;
        autoReviveHP = fraction;
        DravoLog.Log($"玩家死亡后会自动复活一次，复活后保留{Percent(fraction)}血量");
    }

    public void InitHDYX(float healthThreshold, float fraction, int points, float seconds)
    {
        lowHealthBoost = (healthThreshold, fraction, points, seconds);
        isHaveHDYXSkill = true;
        DravoLog.Log($"皇帝野心：血量{Percent(healthThreshold)}以下时，全属性上升{Percent(fraction)}，并获得（全元素属性+{points}点），持续{Texts.Of(seconds)}秒");
    }

    /// <summary>Makes a badly hurt hero stronger for a while, once.</summary>
    private void CheckHDYX()
    {
        if (isHaveHDYXSkill && curHp > 0 && curHp < HP * lowHealthBoost.HealthThreshold) DoHDYX();
    }

    private void DoHDYX()
    {
        cardProgress.usedLowHealthBoost = true;
        isHaveHDYXSkill = false;
        endHDYXTime = Time.Now + lowHealthBoost.Seconds;
        saveAttrDic = new Dictionary<AttrEnum, float>(attrDic);
        foreach (var kind in saveAttrDic.Keys) AddAttrAddtion(kind, lowHealthBoost.AttrFraction, lowHealthBoost.Points);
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
