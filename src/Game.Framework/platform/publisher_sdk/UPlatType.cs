namespace Game.Framework;

/// <summary>The markets that the publisher's library supports.</summary>
public enum UPlatType { GP, IOS, CN }
