namespace Game.Screens;

/// <summary>A way to get stronger.</summary>
public enum StrongType { 卡牌升级 = 0, 神器升级 = 1, 装备升级 = 2, 技能升级 = 3, 立即变强 = 4 }
