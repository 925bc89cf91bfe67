namespace Game.Data;

/// <summary>Products that are sold for real money.</summary>
public enum ChargeIdEnum
{
    JinBi10000 = 1, JinBi50000 = 2, ZuanShi288 = 3, ZuanShi888 = 4, HuangJinVIP = 5, ZuanShiVIP = 6,
    QuanJueSeLiBao = 7, ChongWuDaLiBao = 8, YiJianManJi = 9, AnHeiZhiYingFeiLuoTe = 10,
    HuangJinShanGuangMoSa = 11, FeiLuoTe = 12, ChongWuSuKeWen = 13, ChongWuGuTaiLun = 14,
    ShouChongLiBao = 15, OnePercentLiBao = 16,
}

/// <summary>Where items come from, for the logs.</summary>
public enum ProductType
{
    充值产出 = 1, 游戏内玩法产出 = 2, 兑换码产出 = 3, 邮件产出 = 4, H5活动产出 = 5, 货币兑换 = 6,
}

/// <summary>Screens as the logs number them.</summary>
public enum ThirdPage
{
    普通关卡结算 = 1, 卡多斯帝国结算 = 2, 资源副本结算 = 3, 游戏暂停 = 4, 卡多斯帝国 = 5, 关卡模式选择 = 6, PVP结算 = 7, 签到 = 8, 卡牌 = 9,
    卢玛隆选择 = 10, 抽卡 = 11, 装备 = 12,
}

/// <summary>Screens and buttons that offer a rewarded video.</summary>
public enum VideoWatchPos
{
    ReviveVideo = -1, LackOfCoinVideo = -2, TipsAccelarateVideo = -3, SelectRoleVideo = -4,
    LoginVideo = -5, LackHolyItem = -6, LackDeviceItem = -7, LackLMRPiece = -8, CardFreeUp = -9,
    ResLevelAdd = -10, EquipLevelAdd = -11, SignPanel = -12, ShopDiamond = -13,
    ShopVideoItem = -14, SelectLevelPanel = -15, TryRolePanel = -16, ResultAddRewardPanel = -17,
    ShopFlashPanel = -18, ShenqiUpgradePanel = -19,
}
