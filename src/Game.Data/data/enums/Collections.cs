namespace Game.Data;

/// <summary>Grades of cards.</summary>
public enum CardStar
{
    一星 = 1, 二星 = 2, 三星 = 3, 四星 = 4, 五星 = 5,
}

/// <summary>The flash variant that can stand in for a card of a link; values are card ids.</summary>
public enum FlashCard
{
    无 = 0, 菲洛特闪卡 = 154, 索维达闪卡 = 155, 塔维洛斯闪卡 = 156, 斐恩塞尔闪卡 = 158, 斐恩薇丝闪卡 = 159, 斐恩琉瑟闪卡 = 160, 瓦伦闪卡 = 161,
    超大卡维兽佐尔究极希尔斯闪卡 = 170, 斐恩渥铎闪卡 = 171, 斐恩芮珂闪卡 = 172,
}

/// <summary>Cards with a moving face; the member name is the template, the value the card id.</summary>
public enum EffectCard
{
    无 = 0, TX_UI_ka1 = 162, TX_UI_ka2 = 163, TX_UI_ka3 = 164, TX_UI_ka4 = 165, TX_UI_ka5 = 166,
    TX_UI_ka6 = 167, TX_UI_ka7 = 168, TX_UI_ka8 = 154, TX_UI_ka9 = 171, TX_UI_ka10 = 170,
    TX_UI_ka11 = 172, TX_UI_ka12 = 160, TX_UI_ka13 = 155, TX_UI_ka14 = 156, TX_UI_ka16 = 157,
    TX_UI_ka17 = 161, TX_UI_ka18 = 169, TX_UI_ka19 = 159, TX_UI_ka20 = 158,
}

/// <summary>The star rating that an expedition box requires.</summary>
public enum ExpeditionCardStarCondition
{
    无 = 0, 三星及以上卡牌 = 1, 四星及以上卡牌 = 2, 五星及以上卡牌 = 3,
}

/// <summary>The card or element that an expedition box requires.</summary>
public enum ExpeditionCardCondition
{
    无 = 0, 琉瑟卡 = 133, 塞尔卡 = 131, 薇丝卡 = 132, 瓦伦卡 = 129, 菲洛特卡 = 130, 渥铎卡 = 163, 罗克卡 = 169, 芮珂卡 = 162, 光 = 9,
    暗 = 10, 风 = 11, 火 = 12, 水 = 13, 土 = 14,
}

/// <summary>How an expedition reward names its item.</summary>
public enum WhichWayToItem
{
    使用itemId = 0, 使用卡牌或碎片 = 1, 使用其他 = 2,
}

/// <summary>A named group of items for expedition rewards.</summary>
public enum ReplaceItem
{
    神器高级石 = 1,
}

/// <summary>Kinds of equipment.</summary>
public enum EquipType
{
    JiChuDouHun = 0, SuiBing = 1, NuLei = 2, GuangJian0 = 3, NuYan = 4, TianTang = 5, SuangRen0 = 6,
    BingReng = 7, MengYang = 8,
}

/// <summary>Kinds of relics.</summary>
public enum HallowType
{
    YingHeHuoHua = 0, QiXi = 1, LuMaGuangHuan = 2, HuoHuaLingJing = 3,
}
