namespace Game.Framework;

/// <summary>The app store through which a build is sold.</summary>
public enum UGameChannel { 默认, 奇虎360 = 1, 百度 = 4, PPS = 13, 安智包 = 15, 陌陌包 = 16, 乐视 = 17 }
