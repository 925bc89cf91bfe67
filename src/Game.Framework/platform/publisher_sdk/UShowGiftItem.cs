namespace Game.Framework;

/// <summary>A gift that can be offered on a page, with its chance in percent and its limit per run.</summary>
public sealed record UShowGiftItem(int giftType, int pageId, int showRate, int showTimes);
