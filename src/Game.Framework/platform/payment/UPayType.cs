namespace Game.Framework;

/// <summary>The means of payment.</summary>
public enum UPayType { 无, 金币, 钻石, 材料, 计费点 }
