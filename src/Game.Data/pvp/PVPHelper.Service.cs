namespace Game;

/// <summary>What is asked of the rank service. Nobody answers: no opponents, no archive, no rewards, and whoever waits goes on.</summary>
public sealed partial class PVPHelper
{
    public void GetPvpData(Action? callback) => callback?.Invoke();

    public void LoginRewardData() { }

    public void CheckCommonFilter() { }
}
