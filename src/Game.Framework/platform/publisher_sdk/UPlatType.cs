namespace Game.Framework;

/// <summary>The markets for which the publisher's library is made.</summary>
public enum UPlatType { GP, IOS, CN }
