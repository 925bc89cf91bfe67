namespace Game.Battle;

/// <summary>The role of a fighter in the battle.</summary>
public enum RoleBaseType
{
    Player = 0, SpaceShip = 1, Enemy = 2, PVPPlayer = 3, CardRole = 4, Leg = 5, AidPlayer = 6, Pet = 7, PVPPet = 8,
}

/// <summary>Super armour: none, active, recovering, broken, recovering after a break, and a pseudo form that only works on heroes.</summary>
public enum TyrantsState
{
    无霸体 = 0, 霸体 = 1, 霸体恢复 = 2, 霸体被打破无霸体 = 3, 霸体打破后恢复 = 4, 伪霸体 = 5,
}

/// <summary>The reaction to a hit. The animations are Hurt0 to Hurt2.</summary>
public enum HurtType
{
    None = -1, Hurt1 = 0, Hurt2 = 1, Hurt3 = 2,
}

/// <summary>Status effects. The rune kinds use the same numbers as the attributes that grant them.</summary>
public enum AttackBuff
{
    None = -1, 中毒 = 0, 眩晕 = 1, 冰冻 = 2, 爆破 = 3, 符文灼烧 = 31, 符文冰冻 = 32, 符文爆破 = 33, 符文中毒 = 34,
    符文眩晕 = 35, 符文狂怒 = 36, 符文战意 = 37, 符文复活 = 38,
}

/// <summary>Kind of the effect that a hit shows on its target.</summary>
public enum HurtEffectType
{
    None = 0, Fire = 1, Freeze = 2, Thunder = 3, Hit = 4, Hack = 5,
}

/// <summary>The element of a hit as it is authored.</summary>
public enum ElementTypeShow
{
    无 = 0, 风 = 1, 水 = 2, 火 = 3, 土 = 4, 光 = 5, 暗 = 6, 火焰 = 7, 寒冰 = 8, 闪电 = 9,
}
