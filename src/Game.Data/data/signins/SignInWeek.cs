namespace Game.Data;

/// <summary>
/// Seven daily rewards that repeat in rounds. Days without a claim aren't counted, and a claimed reward stays current until the next day.
/// </summary>
internal sealed class SignInWeek(string claimedDaysKey)
{
    private const int Days = 7;

    public int ClaimedDays { get => UPlayerUtils.GetInt(claimedDaysKey, 0); set => UPlayerUtils.Save(claimedDaysKey, value); }

    public int Day(bool isClaimedToday) => CountCompletedDays(isClaimedToday) % Days;
    public int Round(bool isClaimedToday) => CountCompletedDays(isClaimedToday) / Days;

    private int CountCompletedDays(bool isClaimedToday) => Math.Max(isClaimedToday ? ClaimedDays - 1 : ClaimedDays, 0);
}
