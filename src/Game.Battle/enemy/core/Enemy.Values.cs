namespace Game.Battle;

/// <summary>The monster's fighting values: read from the table, reduced by cards, and adapted to the hero's power.</summary>
public abstract partial class Enemy
{
    /// <summary>Logs an error and returns false if the table has no row: such a monster can't fight.</summary>
    private bool ReadConfigData()
    {
        monsterData = ConfigData.Instance.enemyConfigdata.GetValueOrDefault((int)enemyType)?.GetValueOrDefault(level);
        if (monsterData is not { } row)
        {
            Log.Error($"{this}: there is no monster {enemyType} at level {level}");
            return false;
        }
        shieldValue = row.shieldValue;
        dropAmount = row.dropAmount;
        magicVal = row.magicVal;
        attrDic[AttrEnum.力] = row.str;
        attrDic[AttrEnum.体] = row.life;
        attrDic[AttrEnum.甲] = row.arm;
        attrDic[AttrEnum.智] = 0;
        attrDic[AttrEnum.敏] = row.agi;
        attrDic[AttrEnum.暴] = row.cri;
        attrDic[AttrEnum.光] = row.light;
        attrDic[AttrEnum.暗] = row.dark;
        attrDic[AttrEnum.风] = row.wind;
        attrDic[AttrEnum.水] = row.water;
        attrDic[AttrEnum.火] = row.fire;
        attrDic[AttrEnum.土] = row.land;
        return true;
    }

    private void ConvertAttrToVal()
    {
        if (GameControl.Instance is not { } battle) return;
        var values = battle.GetEnemyDerectAttrEnum(attrDic);
        var (attackFactor, lifeFactor) = GetPowerFactors(battle.PowerRatio);
        attackVal = values.GetValueOrDefault(DerectAttrEnum.攻击力) * attackFactor;
        lifeVal = values.GetValueOrDefault(DerectAttrEnum.生命值) * lifeFactor;
        defenseVal = values.GetValueOrDefault(DerectAttrEnum.防御力);
        var profile = DataManager.Instance;
        if (profile.gameMode == GameMode.终极试炼 && profile.finalAddtin is { Length: > 0 } trials)
        {
            var trialIndex = Math.Clamp(profile.selectFinalChallengeI + 1, 0, trials.Length - 1);
            foreach (var addition in trials[trialIndex].additinInfo)
            {
                if (addition.attrAddition == AttrAddition.攻击力) attackVal *= addition.addiPercent;
                if (addition.attrAddition == AttrAddition.生命力) lifeVal *= addition.addiPercent;
            }
        }
        HP = lifeVal;
    }

    /// <summary>Factors on attack and life, by the ratio of the hero's power to the recommended power.</summary>
    private static (float Attack, float Life) GetPowerFactors(float powerRatio) => powerRatio switch
    {
        >= 1.2f => (0.5f, 0.5f),
        >= 1 => (0.8f, 0.8f),
        > 0.8f => (1.2f, 1.5f),
        _ => (1.5f, 2),
    };

    public void ReduceAttrAddtion(AttrEnum attribute, float fraction, float points)
    {
        ReduceAttribute(attribute, value => value * (1 - fraction) - points);
        DravoLog.Log($"{Name}减少{attribute}属性{Texts.Of(fraction * 100)}%,再减少{Texts.Of(points)}点");
    }

    public void ReduceAttrMin(AttrEnum attribute, float fraction, float minPoints)
    {
        ReduceAttribute(attribute, value => value - Math.Max(value * fraction, minPoints));
        DravoLog.Log($"{Name}减少{attribute}属性{Texts.Of(fraction * 100)}%,保底减少{Texts.Of(minPoints)}点");
    }

    private void ReduceAttribute(AttrEnum attribute, Func<float, float> change)
    {
        var value = change(attrDic.GetValueOrDefault(attribute));
        var isNeverNegative = attribute is AttrEnum.体 or AttrEnum.力 or AttrEnum.敏 or AttrEnum.暴;
        attrDic[attribute] = isNeverNegative ? Math.Max(value, 0) : value;
    }
}
