namespace Game.Framework;

/// <summary>The app stores with their own login.</summary>
public enum USDKType { None, Qihoo, Baidu, PPS, AnZhi, Momo, LeTV }
