namespace Game.Data;

/// <summary>Free draws, each of which comes back after some time.</summary>
public sealed partial class DataManager
{
    /// <summary>The time until a free card draw comes back.</summary>
    public float freeCardMinutes = 30;
    public float freeFiveCardsHours = 22;

    public DateTime lastFreeNormalTime { get => Saved.Date("lastFreeNormalTime"); set => Saved.SetDate("lastFreeNormalTime", value); }
    public DateTime lastFreeSpeciualTime { get => Saved.Date("lastFreeSpeciualTime"); set => Saved.SetDate("lastFreeSpeciualTime", value); }
    public DateTime lastFreeCardTime { get => Saved.Date("lastFreeCardTime"); set => Saved.SetDate("lastFreeCardTime", value); }
    public DateTime lastFreeFiveCardsTime { get => Saved.Date("lastFreeFiveCardsTime"); set => Saved.SetDate("lastFreeFiveCardsTime", value); }

    public TimeSpan TimeUntilFreeNormal => TimeSpan.FromHours(freeNormalCD) - Time.Clock.Now.Since(lastFreeNormalTime);
    /// <summary>Uses the server's clock if there is one; the other free draws use the device's own.</summary>
    public TimeSpan TimeUntilFreeSpeciual => TimeSpan.FromHours(freeSpeciualCD) - GetCurSeverTime().Since(lastFreeSpeciualTime);
    public TimeSpan TimeUntilFreeCard => TimeSpan.FromMinutes(freeCardMinutes) - Time.Clock.Now.Since(lastFreeCardTime);
    public TimeSpan TimeUntilFreeFiveCards => TimeSpan.FromHours(freeFiveCardsHours) - Time.Clock.Now.Since(lastFreeFiveCardsTime);

    public bool IsFreeNormal => FreeNomallNum > 0 && TimeUntilFreeNormal <= TimeSpan.Zero;
    public bool IsFreeSpeciual => TimeUntilFreeSpeciual <= TimeSpan.Zero;
    public bool IsFreeCard => freeCardDraws > 0 && TimeUntilFreeCard <= TimeSpan.Zero;
    public bool IsFreeFiveCards => TimeUntilFreeFiveCards <= TimeSpan.Zero;
}
