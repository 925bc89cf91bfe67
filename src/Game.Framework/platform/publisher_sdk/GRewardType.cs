namespace Game.Framework;

/// <summary>The server's action on an item.</summary>
public enum GRewardType { 添加物品, 升级物品, 解锁到指定关卡, 解锁后面关卡, 开启全关卡, 消耗物品, 类型未知 }
