namespace Game.Screens;

/// <summary>How often something can be bought: without limit, so many times in all, or so many times in a period.</summary>
public enum LimitBuyType
{
    不限购 = 0, 次数限购 = 1, 时间次数限购 = 2,
}
