namespace Game.Framework;

/// <summary>The shops that bring a login of their own.</summary>
public enum USDKType { None, Qihoo, Baidu, PPS, AnZhi, Momo, LeTV }
