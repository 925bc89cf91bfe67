namespace Game.Data;

/// <summary>Base attributes, elements, rune effects and their percent forms. Member names are text keys and part of save keys.</summary>
public enum AttrEnum
{
    None = 0, 体 = 1, 力 = 2, 敏 = 3, 智 = 4, 甲 = 5, 暴 = 6, 光 = 7, 暗 = 8, 土 = 9, 风 = 10, 水 = 11, 火 = 12,
    斩 = 13, 剑 = 14, 愈 = 15, 盾 = 16, 古 = 17, 拳 = 18, 勋 = 19, 铠 = 20, 煌 = 21, 炎 = 22, 枪 = 23, 速 = 24,
    恢复 = 25, 破甲 = 26, 荆棘 = 27, 火焰 = 28, 寒冰 = 29, 闪电 = 30, 灼烧 = 31, 冰冻 = 32, 爆破 = 33, 中毒 = 34, 眩晕 = 35,
    狂怒 = 36, 战意 = 37, 复活 = 38, 体百分比 = 39, 力百分比 = 40, 敏百分比 = 41, 智百分比 = 42, 符文战力 = 43,
}

/// <summary>The fighting values that come out of the attributes. Member names are text keys.</summary>
public enum DerectAttrEnum
{
    生命值 = 1, 攻击力 = 2, 防御力 = 3, 闪避值 = 4, 暴击值 = 5, 暴伤值 = 6, 技能冷却 = 7, 受伤加成 = 8, 护盾 = 9, 恐惧 = 10,
}

/// <summary>The element of a card, and the one that a card slot accepts.</summary>
public enum CardAndSlotAttr
{
    全 = 0, 光 = 1, 暗 = 2, 风 = 3, 水 = 4, 火 = 5, 土 = 6,
}

/// <summary>What an addition record raises.</summary>
public enum AttrAddition
{
    攻击力 = 1, 生命力 = 2,
}

/// <summary>What a property card of the duel raises.</summary>
public enum JueDouAttrEnum
{
    血量上限 = 1, 攻击力增幅 = 2, 防御力增幅 = 3, 暴击率增幅 = 4, 暴击伤害增幅 = 5, 连胜宝箱奖励增幅 = 6,
}

/// <summary>Kinds of elemental damage.</summary>
public enum PropertyDamageType
{
    Ice = 0, Fire = 1, Lighting = 2, BloodMutiple = 3, Drug = 4,
}
