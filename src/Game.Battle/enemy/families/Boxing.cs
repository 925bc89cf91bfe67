namespace Game.Battle;

/// <summary>Rules that all boxers share.</summary>
internal static class Boxing
{
    /// <summary>The skill with which a boxer runs into the hero and grabs him.</summary>
    public const int ChargeSkill = 1;

    public static bool IsHolding(this IBoxing boxer) => boxer is { IsCrash: true, IsBreakAway: false };

    public static void InitBoxing(this IBoxing boxer)
    {
        boxer.GuideOnce = false;
        boxer.IsCrash = false;
        boxer.IsBreakAway = false;
        boxer.GetEnemy.Listen(EventTags.ClickToEscapeStampede, boxer.EscapeBoxing);
    }

    public static void EscapeBoxing(this IBoxing boxer) => boxer.IsBreakAway = true;

    /// <summary>A boxer that was interrupted no longer holds the hero.</summary>
    public static void UpdateHold(this IBoxing boxer) => boxer.IsCrash &= boxer.GetEnemy.CanHoldHero;
}
