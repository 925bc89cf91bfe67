namespace Game.Framework;

/// <summary>What a price applies to.</summary>
public enum UDealPayReason { 升级, 购买, 一键满级 }
