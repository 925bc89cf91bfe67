namespace Game.Framework;

/// <summary>Whose test server is asked.</summary>
public enum SDKType { 安卓, 国内IOS, 海外IOS }
