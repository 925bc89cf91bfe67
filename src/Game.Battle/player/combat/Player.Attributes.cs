namespace Game.Battle;

/// <summary>Fighting values. Those of the player's hero come from his growth, those of most others are derived from his.</summary>
public sealed partial class Player
{
    public int qualityI { get; private set; }
    public int[] skillLevels { get; private set; } = [];
    public float oriAttackVal { get; private set; }

    public void InitLevels(int[] skillLevels, int qualityI, int level)
    {
        this.skillLevels = skillLevels;
        this.qualityI = qualityI;
        this.level = level;
    }

    public void InitData()
    {
        LoadRune();
        ReadData();
        ClearPassives();
        ConvertAttrToVal();
        ApplyCardPassives();
        if (GameControl.Instance is not { } battle) return;
        var profile = DataManager.Instance;
        HP = lifeVal * (profile.gameMode == GameMode.PVP ? battle.hpMultiple : 1);
        if (profile.gameMode == GameMode.PVP && roleBaseType == RoleBaseType.PVPPlayer) ApplyRivalValues(profile, battle);
        if (battle.runeReliveCount == 1 || battle.pvpruneReliveCount == 1)
        {
            // After a revival by a rune the hero starts with a part of his life.
            curHp = HP;
            var healthFraction = RuneRow(AttackBuff.符文复活)?.bloodVol ?? 1;
            ChangeCurHp(healthFraction * HP, isAssign: true);
            if (IsUser) battle.runeReliveCount = 2;
            if (roleBaseType == RoleBaseType.PVPPlayer) battle.pvpruneReliveCount = 2;
            return;
        }
        var fraction = 1f;
        if (profile.gameMode == GameMode.终极试炼 && profile.FinalPlayerHpDic.TryGetValue(profile.FinalChallengeRoleId, out var savedFraction))
        {
            fraction = savedFraction;
        }
        ChangeCurHp(HP * fraction, isAssign: true);
    }

    public void ReadData()
    {
        var profile = DataManager.Instance;
        var magic = 0f;
        var isRival = roleBaseType == RoleBaseType.PVPPlayer;
        if (profile.gameMode == GameMode.PVP)
        {
            if (!isRival && !IsUser) return;
            qualityI = GetValidRank();
            attrDic = profile.GetRolePVPAttr((int)roleType, qualityI, ref magic, isRival, GameControl.Instance?.curPVPPlayerI ?? 1);
        }
        else
        {
            if (!isRival && roleBaseType is not (RoleBaseType.Player or RoleBaseType.AidPlayer)) return;
            attrDic = profile.GetRoleTotalAttr((int)roleType, qualityI, ref magic);
        }
        magicVal = magic;
        for (var rune = AttrEnum.火焰; rune <= AttrEnum.闪电; rune++) attrDic[rune] = RuneLevel((int)rune);
    }

    /// <summary>Data of other players may contain a rank that the hero can't have: use the nearest valid one.</summary>
    private int GetValidRank()
    {
        var ranks = ConfigData.Instance.roleConfigData[(int)roleType].Keys;
        if (ranks.Contains(qualityI)) return qualityI;
        DravoLog.Error($"品级溢出溢出 : {qualityI}");
        return Math.Clamp(qualityI, ranks.Min(), ranks.Max());
    }

    /// <summary>
    /// A real player has the life and attack that he reported. Ranked rivals are easy at first, and get harder with each win of a long streak.
    /// </summary>
    private void ApplyRivalValues(DataManager profile, GameControl battle)
    {
        const int longStreak = 3, firstBattles = 4;
        var wins = profile.pvpHelper.ContinuousSuccessTimes;
        var battles = profile.PVPTotalTimes;
        var record = profile.pvpHelper.PvpPlayerUser?.roleInfo?.ElementAtOrDefault(battle.curPVPPlayerI - 1);
        var isRealPlayer = record != null && record.HP != RoleInfo.Unknown;
        if (isRealPlayer)
        {
            HP = record!.HP * battle.hpMultiple;
            attackVal = record.attack;
        }
        if (profile.pvpType != PVPType.普通) return;
        if (wins <= longStreak && (isRealPlayer || battles > firstBattles)) return;
        var factor = battles <= firstBattles ? battles * 0.1f + 0.3f : 1.4f + (wins - longStreak) * 0.1f;
        HP *= factor;
        attackVal *= factor;
    }

    /// <summary>Called again whenever a passive changes an attribute.</summary>
    public void ConvertAttrToVal()
    {
        if (GameControl.Instance is not { } battle) return;
        switch (roleBaseType)
        {
            case RoleBaseType.Player:
                var baseAttack = ApplyGrowth(battle.PowerRatio);
                attackVal = baseAttack + totalAddAttackValPercent * baseAttack + attrAddAttackVal;
                ApplyDuelCards(static (value, bonus) => value * (1 + bonus));
                attackVal += cardProgress.attackFromHurts;
                break;
            case RoleBaseType.AidPlayer:
                ApplyGrowth(battle.PowerRatio);
                attackVal = (battle.curPlayer?.attackVal ?? oriAttackVal) * Dice.Float(0.7f, 1.2f);
                break;
            case RoleBaseType.PVPPlayer when battle.curPlayer is { } user:
                CopyValues(user);
                ScaleRival(battle, Dice.Int(9, 12) / 10f);
                break;
            case RoleBaseType.Pet when battle.curPlayer is { } owner: CopyValuesFromOwner(owner, battle); break;
            case RoleBaseType.PVPPet when battle.curPVPPlayer is { } owner: CopyValuesFromOwner(owner, battle); break;
        }
        InitElementConfigs();
    }

    /// <summary>Sets the fighting values from the hero's growth, and returns the attack.</summary>
    private float ApplyGrowth(float ratio)
    {
        var profile = DataManager.Instance;
        var values = IsUser && profile.gameMode == GameMode.PVP
            ? profile.GetRolePvpProperty((int)roleType, attrDic) : profile.GetRoleProperty((int)roleType, attrDic, isGeneNext: false);
        camp = (Camp)(UDataManager.GetValueById<UDataItem>((int)roleType)?.roleType ?? 0);
        oriAttackVal = values.attack;
        attackVal = values.attack;
        reduceCDVal = values.cdReduce;
        lifeVal = values.hp;
        defenseVal = values.defense;
        dodgeRate = values.dodge;
        critRate = values.critRate;
        critVal = values.critDamage;
        // A hero who isn't stronger than his enemies also dodges and crits less.
        if (ratio <= 1) ScaleLuck(ratio > 0.8f ? 0.5f : 0.2f);
        return values.attack;
    }

    private void CopyValues(Player source)
    {
        oriAttackVal = source.oriAttackVal;
        attackVal = source.attackVal;
        reduceCDVal = source.reduceCDVal;
        lifeVal = source.lifeVal;
        defenseVal = source.defenseVal;
        dodgeRate = source.dodgeRate;
        critRate = source.critRate;
        critVal = source.critVal;
        magicVal = source.magicVal;
    }

    private void CopyValuesFromOwner(Player owner, GameControl battle)
    {
        CopyValues(owner);
        var skill = DataManager.Instance.GetSkillDamageId((int)roleType, 0);
        var level = battle.curPlayer?.skillLevels.ElementAtOrDefault(0) ?? 1;
        if (ConfigData.Instance.skillDamageConfigData.GetValueOrDefault(skill)?.GetValueOrDefault(level) is not { } row) return;
        lifeVal = row.petLifePointMultiple * lifeVal + row.petLifePointAmount;
        attackVal = row.petAtkPointMultiple * attackVal + row.petAtkPointAmount;
    }

    private void ScaleRival(GameControl battle, float randomFactor)
    {
        lifeVal *= randomFactor;
        attackVal *= randomFactor;
        if (GameControl.IsDuelOfTwo)
        {
            ScaleDuel();
            return;
        }
        var ratio = battle.PowerRatio;
        var powerGap = battle.EnemyPower - battle.PlayerPower;
        if (ratio >= 1.2f)
        {
            Weaken(0.5f, 0.2f);
        }
        else if (ratio >= 1)
        {
            Weaken(0.8f, 0.5f);
        }
        else
        {
            attackVal = attackVal / ratio + powerGap / 24;
            lifeVal = lifeVal / ratio + powerGap / 0.8f;
        }

        void Weaken(float strength, float luck)
        {
            lifeVal *= strength;
            attackVal *= strength;
            ScaleLuck(luck);
        }
    }

    /// <summary>In a run of duels each rival is stronger than the last. His values are those of the player's hero without the chosen cards.</summary>
    private void ScaleDuel()
    {
        ApplyDuelCards(static (value, bonus) => value / (1 + bonus));
        var profile = DataManager.Instance;
        if (profile.listJueDouDiffcut.ElementAtOrDefault(profile.PVPJueDouSuccessTimes) is not (> 0 and var factor)) return;
        lifeVal *= factor;
        attackVal *= factor;
    }

    /// <summary>Applies a change for each card that was chosen in a run of duels.</summary>
    private void ApplyDuelCards(Func<float, float, float> change)
    {
        if (!GameControl.IsDuelOfTwo) return;
        attackVal = change(attackVal, JueDouProptyAdd(JueDouAttrEnum.攻击力增幅));
        lifeVal = change(lifeVal, JueDouProptyAdd(JueDouAttrEnum.血量上限));
        defenseVal = change(defenseVal, JueDouProptyAdd(JueDouAttrEnum.防御力增幅));
        critRate = change(critRate, JueDouProptyAdd(JueDouAttrEnum.暴击率增幅));
        critVal = change(critVal, JueDouProptyAdd(JueDouAttrEnum.暴击伤害增幅));
    }

    public float JueDouProptyAdd(JueDouAttrEnum attribute)
    {
        DataManager.Instance.InitJueDouAttrData();
        return DataManager.Instance.GetCurProptyAdd(attribute);
    }

    private void ScaleLuck(float factor)
    {
        dodgeRate *= factor;
        critRate *= factor;
    }
}
