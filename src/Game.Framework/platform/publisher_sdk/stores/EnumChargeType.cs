namespace Game.Framework;

/// <summary>The foreign shop for which a build is made.</summary>
public enum EnumChargeType { GooglePlay, MI, OPPO, HUAWEI }
