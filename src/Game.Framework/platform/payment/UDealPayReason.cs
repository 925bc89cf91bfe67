namespace Game.Framework;

/// <summary>What a price is for.</summary>
public enum UDealPayReason { 升级, 购买, 一键满级 }
