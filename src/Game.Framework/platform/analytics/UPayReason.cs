namespace Game.Framework;

/// <summary>What something was spent on.</summary>
public enum UPayReason { 购买物品 = 1, 升级物品 = 4 }
