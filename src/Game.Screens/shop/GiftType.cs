namespace Game.Screens;

/// <summary>The packs that are offered one at a time. The values are item ids, except for the first one and the month card.</summary>
public enum GiftType
{
    莫萨礼包 = 1, 瓦伦贡达碎片礼包 = 89, 罗克黑暗之子礼包 = 261, 薇丝斐恩之光礼包 = 262, 首充免费奖励礼包 = 266, 橙装大礼包 = 267, 神秘卡牌礼包 = 268,
    斐恩春节礼包 = 273, 斐恩元素礼包 = 274, 凯沃王者礼包 = 275, 低级装备礼包 = 277, 高级装备礼包 = 278,
    /// <summary>The month card. The item with this id is a pack of books.</summary>
    月卡礼包 = 279,
    成长礼包 = 283, 塔维洛斯正义执行礼包 = 285, 超越无限礼包 = 286, 卢玛隆王者月卡礼包 = 287, 斐恩全角色大礼包 = 289, 罗克夏日冰火礼包 = 290,
    基因强化礼包 = 291, 菲洛特礼包 = 293, 希沃礼包 = 294,
}
