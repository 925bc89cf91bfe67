namespace Game.Framework;

/// <summary>A gift that may be offered on a page: with a chance in percent, so many times in a run.</summary>
public sealed record UShowGiftItem(int giftType, int pageId, int showRate, int showTimes);
