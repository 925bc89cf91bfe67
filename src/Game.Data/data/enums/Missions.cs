namespace Game.Data;

/// <summary>Daily tasks. Member names are text keys.</summary>
public enum RenWuType
{
    完成普通关卡 = 0, 完成pvp挑战 = 1, 完成卡牌升级 = 2, 完成普通抽卡 = 3, 完成五连抽卡 = 4, 完成卡牌洗练 = 5, 完成装备升级 = 6, 完成远征 = 7,
    完成卡牌融合 = 8, 完成神器升级 = 9, 完成pvp积分兑换 = 10, 花费金币 = 11, 花费钻石 = 12, 完成卡牌碎片融合 = 13, 完成boss挑战 = 14,
}

/// <summary>Daily missions.</summary>
public enum MissionEveryDay
{
    关卡挑战 = 0, 装备洗练 = 1, 神器升级 = 2, 金币副本 = 3, 经验副本 = 4, 水晶副本 = 5, 高级召唤 = 6, 宇宙试炼 = 7, 卡牌升级 = 8, 卡牌洗练 = 9,
    卡牌融合 = 10, 装备强化 = 11, PVP挑战 = 12, 远征副本 = 13, 首领挑战 = 14, 因子收集 = 15,
}

/// <summary>The boxes of the daily missions. Member names are part of save keys.</summary>
public enum MissonBox
{
    第一个 = 0, 第二个 = 1, 第三个 = 2, 第四个 = 3,
}

/// <summary>Achievements. Member names are text keys.</summary>
public enum ChengJiuType
{
    完成普通关卡 = 0, 赢得PVP胜利 = 1, 获得三星卡牌 = 2, 获得四星卡牌 = 3, 获得五星卡牌 = 4, 集齐水属性卡牌 = 5, 集齐火属性卡牌 = 6, 集齐土属性卡牌 = 7,
    集齐风属性卡牌 = 8, 集齐光属性卡牌 = 9, 集齐暗属性卡牌 = 10, 集齐无属性卡牌 = 11, 集齐所有卡牌 = 12, 完成普通关卡章节 = 13, 累计消费金币 = 14,
    累计消费钻石 = 15, 点亮斐恩圣剑所有光点 = 16, 点亮斐恩圆锯所有光点 = 17, 点亮卢玛光环所有光点 = 18, 点亮斐恩三叉戟所有光点 = 19,
    点亮罗克之爪所有光点 = 20, 等级升级 = 21, 战力达到 = 22, 累计普通抽卡 = 23, 累计五连抽卡 = 24,
}

/// <summary>Tiers of an achievement. Member names are text keys.</summary>
public enum ChengJiuLv
{
    小试牛刀 = 0, 中试牛刀 = 1, 大试牛刀 = 2,
}

/// <summary>Where a mail comes from.</summary>
public enum EmailRewardType
{
    月卡奖励 = 0, 更新奖励 = 1, PVP段位奖励 = 2, Boss参与奖励 = 3, Boss击杀奖励 = 4, PVP更新奖励 = 5, PVP排行奖励 = 6, 人工奖励 = 7,
    抽卡券礼包奖励 = 8, 自定义奖励 = 9,
}
