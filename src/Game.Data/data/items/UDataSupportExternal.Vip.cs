namespace Game.Data;

/// <summary>What the VIP level brings, by level from 0 to 8.</summary>
public static partial class UDataSupportExternal
{
    private static readonly int[] AddedStamina = [0, 0, 20, 30, 40, 60, 80, 200, 200];
    private static readonly int[] StaminaBuys = [3, 5, 7, 7, 7, 12, 12, 20, 20];
    private static readonly int[] StaminaRefills = [1, 2, 2, 2, 2, 4, 4, 8, 1];
    private static readonly int[] FreeRefines = [0, 3, 3, 3, 9, 9, 20, 20, 20];
    private static readonly int[] AddedBoxPicks = [0, 5, 5, 10, 15, 20, 30, 50, 50];
    private static readonly int[] AddedBossChallenges = [0, 0, 0, 1, 2, 3, 3, 3, 3];
    private static readonly float[] AddedExperience = [0, 0, 0.1f, 0.2f, 0.3f, 0.4f, 0.5f, 1, 1];
    private static readonly float[] AddedExpeditionBox = [0, 0, 0, 0, 0.1f, 0.1f, 0.2f, 0.2f, 0.2f];

    /// <summary>
    /// The limit up to which trial energy refills by itself. At or above it the player gets no more, but a gain that starts below it may exceed
    /// it.
    /// </summary>
    internal static int FullTrialEnergy => UDataManager.GetValueById<UDataItem>((int)ItemIdEnum.试炼精力)?.value ?? 0;

    /// <summary>The limit up to which stamina refills by itself.</summary>
    public static int GetMaxTiLi(this UDataSupport store, int tiliId)
        => (UDataManager.GetValueById<UDataItem>(tiliId)?.value ?? 0) + store.GetByVipLevel(AddedStamina);

    /// <summary>How often a day a fixed amount of stamina is sold.</summary>
    public static int TodayCanBuyTiLiTimes(this UDataSupport store) => store.GetByVipLevel(StaminaBuys);
    /// <summary>How often a day stamina can be refilled completely.</summary>
    public static int TodayCanFillTiLiTimes(this UDataSupport store) => store.GetByVipLevel(StaminaRefills);
    public static int TodayCanFreeWashTimes(this UDataSupport store) => store.GetByVipLevel(FreeRefines);
    public static int TodayAddPickBoxTimes(this UDataSupport store) => store.GetByVipLevel(AddedBoxPicks);
    public static int BossChallengeAddTimes(this UDataSupport store) => store.GetByVipLevel(AddedBossChallenges);
    public static float ExpPercentAdd(this UDataSupport store) => store.GetByVipLevel(AddedExperience);
    public static float ExpeditionBoxAddPercent(this UDataSupport store) => store.GetByVipLevel(AddedExpeditionBox);

    /// <summary>Empties a list on a screen before it is filled anew.</summary>
    public static void DeleteAllChildren(this UDataSupport store, Transform transform)
    {
        foreach (var child in transform.Children) child.Object.Destroy();
    }

    private static T GetByVipLevel<T>(this UDataSupport store, T[] valuesByLevel)
        => valuesByLevel[Math.Clamp(store.GetItemLevel((int)ItemIdEnum.VIP), 0, valuesByLevel.Length - 1)];
}
