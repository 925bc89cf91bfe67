namespace Game.Data;

/// <summary>
/// Seven daily rewards that repeat in rounds. Days without a claim aren't counted, and a claimed reward stays current until the next day.
/// </summary>
internal sealed class SignInWeek(string claimedKey)
{
    private const int Days = 7;

    public int Claimed { get => UPlayerUtils.GetInt(claimedKey, 0); set => UPlayerUtils.Save(claimedKey, value); }

    public int Day(bool isClaimedToday) => Before(isClaimedToday) % Days;
    public int Round(bool isClaimedToday) => Before(isClaimedToday) / Days;

    private int Before(bool isClaimedToday) => Math.Max(isClaimedToday ? Claimed - 1 : Claimed, 0);
}
