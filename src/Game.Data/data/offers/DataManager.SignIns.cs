namespace Game;

public sealed partial class DataManager
{
    /// <summary>What seven days of signing in bring.</summary>
    public SevenDayAttr[] sevenDayAttrs = [];
    /// <summary>By VIP level.</summary>
    public VipPrivilege[] vipPrivileges = [];

    public void EncodeRewardAttrs()
        => Encode(sevenDayAttrs.SelectMany(day => day.rewardAttrs).Concat(vipPrivileges.SelectMany(level => level.vipRewards)));
}
