namespace Game.Framework;

/// <summary>The international app store of a build.</summary>
public enum EnumChargeType { GooglePlay, MI, OPPO, HUAWEI }
