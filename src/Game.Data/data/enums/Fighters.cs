namespace Game.Data;

/// <summary>The playable heroes; the values are their item ids.</summary>
public enum RolesId
{
    凯沃 = 499, 莫萨 = 498, 瓦伦 = 500, 斐恩琉瑟 = 501, 斐恩塞尔 = 502, 斐恩薇丝 = 503, 斐恩渥铎 = 504, 斐恩芮珂 = 505, 罗克 = 506,
    索维达 = 507, 塔维洛斯 = 508, 霍瑞 = 509, 瓦伦贡达 = 510, 斐恩伊卡 = 511, 罗克娜芙 = 512, 罗克契诺 = 513, 罗克缇朔 = 1001,
    罗克洛菲 = 1002, 蒙托 = 1003, 菲洛特 = 1004, 帕洛米亚 = 1005, 希沃 = 1006, 博兰卓 = 1007, 库兹 = 1008,
}

/// <summary>The monsters. PVP marks another player.</summary>
public enum EnemyType
{
    Drevon = 0, Quarnoid = 1, VULM = 2, Thessik = 3, Ombrel = 4, Sarkun = 5, Brakmor = 6,
    ZorHulvar = 7, ZorDrusk = 8, ZorTobrak = 9, HyperDrevon = 10, ZorKelb = 11, Tavelos = 12,
    ZorSylth = 13, VaelSylth = 14, Sorvida = 15, Zorcrennith = 16, ZorTobrakBoss = 17,
    HyperDrevonBoss = 18, HyperDrevonAvatar = 19, ZorHulvarBoss = 20, Plessor = 21, BrakmorEX = 22,
    BrakmorBoss = 23, ZorDruskBoss = 24, SarkunNormal = 25, WoodMan = 26, CryStal = 27,
    ThessikCoin = 28, Morvane = 29, EsmetDrevon = 30, Drommok = 31, EvilMorvane = 32, Fennrask = 33,
    SkullVaskol = 34, Tolvek = 35, PVP = 36,
}

/// <summary>The class of a hero.</summary>
public enum LMRType
{
    力量型卢玛隆 = 1, 敏捷型卢玛隆 = 2, 智慧型卢玛隆 = 3,
}

/// <summary>The grade of a hero. Member names are part of sprite names.</summary>
public enum PlayerQuality
{
    C = 1, B = 2, A = 3, S = 4, SS = 5, SSS = 6,
}

/// <summary>The shown names of the grades.</summary>
public enum PlayerQuality_CN
{
    勇士 = 1, 强者 = 2, 英雄 = 3, 王者 = 4, 史诗 = 5, 传说 = 6,
}

/// <summary>Base and growth values of a hero.</summary>
public enum PlayerProperty
{
    AttackBase = 0, AtkCoefficient = 1, HpBase = 2, HpCoefficient = 3, MpBase = 4,
    MpCoefficient = 5,
}

/// <summary>How well a computer-driven opponent fights. Tables name it by member name.</summary>
public enum PVPBrainLevel
{
    新手 = 0, 普通 = 1, 专业 = 2, 大师 = 3, 宗师 = 4, 猥琐 = 5,
}

/// <summary>An opponent's combat power, compared with the player's.</summary>
public enum PowerLevel
{
    低战力 = 0, 同战力 = 1, 较高战力 = 2, 更高战力 = 3,
}

/// <summary>The divisions of ranked PVP.</summary>
public enum Division
{
    菜鸟 = 0, 新手 = 1, 青铜 = 2, 白银 = 3, 黄金 = 4, 钻石 = 5, 王者 = 6,
}

/// <summary>Which record set a request to the rank service carries.</summary>
public enum SendMode
{
    PVP = 1, PaiWei = 2, Money = 3, Power = 4,
}
