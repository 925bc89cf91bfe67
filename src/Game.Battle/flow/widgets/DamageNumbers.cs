namespace Game.Battle;

/// <summary>Shows the life that a fighter loses or gains. The numbers come from the UI pool.</summary>
public static class DamageNumbers
{
    private const string ShieldNumber = "shieldHurtNum";

    /// <summary>Shows the main damage, and the elemental damage that came with it.</summary>
    public static void ShowMany(RoleBase fighter, DamageType type, float damage, List<AttrWithDamage> more)
        => Lend<MultipleDamageNum>(Battle?.damageNumPrefab, fighter)?.SetNum(fighter, type, (int)damage, more);

    /// <summary>Shows the damage of a hit, with the largest elemental damage first.</summary>
    public static void ShowHit(RoleBase fighter, AttackParam blow, float damage)
    {
        var more = blow.additionalAttrList;
        if (more.Count > 1) more.Sort(static (a, b) => b.damageNum.CompareTo(a.damageNum));
        var type = DamageNum.GetDamageType(blow.isCrit ? AttrEnum.暴 : blow.attrEnum);
        ShowMany(fighter, type, damage, more);
    }

    public static void ShowHurt(RoleBase hero, float damage) => Lend<PlayerDamageNum>(Battle?.getHurtPrefab, hero)?.SetImaNum(hero, (int)damage);

    public static void ShowHeal(RoleBase fighter, float gain)
        => Lend<PlayerDamageNum>(fighter is Enemy ? Battle?.enemyAddHp : Battle?.HpAddPrefab, fighter)?.SetImaNum(fighter, (int)gain);

    public static void ShowBuff(Enemy enemy, AttackBuff kind, float damage)
        => Lend<BuffDamageNum>(Battle?.buffNumPrefab, enemy)?.SetEnemyNum(enemy, kind, (int)damage);

    public static void ShowShield(RoleBase boss, float damage) => Lend<DamageNum>(ShieldNumber, boss)?.SetEnemyNum(boss, DamageType.None, (int)damage);

    private static GameControl? Battle => GameControl.Instance;

    private static T? Lend<T>(string? template, RoleBase fighter) where T : Component
    {
        if (string.IsNullOrEmpty(template)) return null;
        var place = fighter.Transform.Position + RoleBase.NumberHeight;
        return DataManager.Instance.uiPool?.Spawn(template, place)?.Object.Get<T>();
    }
}
