namespace Game.Data;

/// <summary>Seven rewards that come round again. A day without a claim moves nothing, and a claimed one stays in sight until the next.</summary>
internal sealed class SignInWeek(string claimedKey)
{
    private const int Days = 7;

    public int Claimed { get => UPlayerUtils.GetInt(claimedKey, 0); set => UPlayerUtils.Save(claimedKey, value); }

    public int Day(bool isClaimedToday) => Before(isClaimedToday) % Days;
    public int Round(bool isClaimedToday) => Before(isClaimedToday) / Days;

    private int Before(bool isClaimedToday) => Math.Max(isClaimedToday ? Claimed - 1 : Claimed, 0);
}
