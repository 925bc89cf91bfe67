namespace Game.Battle;

/// <summary>Shows the life that a fighter loses or gains. The numbers come from the UI pool.</summary>
public static class DamageNumbers
{
    private const string ShieldNumber = "shieldHurtNum";

    /// <summary>Shows the main damage, and the elemental damage that came with it.</summary>
    public static void ShowDamage(RoleBase fighter, DamageType type, float damage, List<AttrWithDamage> elementalDamage)
        => SpawnNumber<MultipleDamageNum>(Battle?.damageNumPrefab, fighter)?.SetNum(fighter, type, (int)damage, elementalDamage);

    /// <summary>Shows the damage of a hit, and sorts its elemental damage so that the largest comes first.</summary>
    public static void ShowHit(RoleBase fighter, AttackParam hit, float damage)
    {
        var elementalDamage = hit.additionalAttrList;
        if (elementalDamage.Count > 1) elementalDamage.Sort(static (a, b) => b.damageNum.CompareTo(a.damageNum));
        var type = DamageNum.GetDamageType(hit.isCrit ? AttrEnum.暴 : hit.attrEnum);
        ShowDamage(fighter, type, damage, elementalDamage);
    }

    public static void ShowHurt(RoleBase hero, float damage)
        => SpawnNumber<PlayerDamageNum>(Battle?.getHurtPrefab, hero)?.SetImaNum(hero, (int)damage);

    public static void ShowHeal(RoleBase fighter, float healing)
        => SpawnNumber<PlayerDamageNum>(fighter is Enemy ? Battle?.enemyAddHp : Battle?.HpAddPrefab, fighter)?.SetImaNum(fighter, (int)healing);

    public static void ShowBuff(Enemy enemy, AttackBuff kind, float damage)
        => SpawnNumber<BuffDamageNum>(Battle?.buffNumPrefab, enemy)?.SetEnemyNum(enemy, kind, (int)damage);

    public static void ShowShield(RoleBase boss, float damage)
        => SpawnNumber<DamageNum>(ShieldNumber, boss)?.SetEnemyNum(boss, DamageType.None, (int)damage);

    private static GameControl? Battle => GameControl.Instance;

    private static T? SpawnNumber<T>(string? template, RoleBase fighter) where T : Component
    {
        if (string.IsNullOrEmpty(template)) return null;
        var position = fighter.Transform.Position + RoleBase.NumberSpawnOffset;
        return DataManager.Instance.uiPool?.Spawn(template, position)?.Object.Get<T>();
    }
}
