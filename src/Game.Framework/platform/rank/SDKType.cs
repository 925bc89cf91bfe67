namespace Game.Framework;

/// <summary>The kind of test server.</summary>
public enum SDKType { 安卓, 国内IOS, 海外IOS }
