namespace Game.Battle;

/// <summary>The rules of the hug, the same for both who know it.</summary>
internal static class Boxing
{
    /// <summary>He is in its arms, and nothing disturbs it.</summary>
    public static bool IsHolding(this IBoxing boxer) => boxer is { IsCrash: true, IsBreakAway: false };

    public static void BeginLife(this IBoxing boxer)
    {
        (boxer.GuideOnce, boxer.IsCrash, boxer.IsBreakAway) = (false, false, false);
        boxer.GetEnemy.Listen(EventTags.ClickToEscapeStampede, boxer.EscapeBoxing);
    }

    public static void EscapeBoxing(this IBoxing boxer) => boxer.IsBreakAway = true;

    /// <summary>Whatever took it out of the hug, its arms are empty.</summary>
    public static void CheckHold(this IBoxing boxer) => boxer.IsCrash &= boxer.GetEnemy.MayHoldHero;
}
