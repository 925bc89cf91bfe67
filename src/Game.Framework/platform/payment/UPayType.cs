namespace Game.Framework;

/// <summary>How something was paid.</summary>
public enum UPayType { 无, 金币, 钻石, 材料, 计费点 }
