namespace Game;

/// <summary>The player, as the publisher's library knows him.</summary>
public sealed class User
{
    public string getCountryCode() => KVTControl.getUserImpl().getCountry();
    public int getNeverReadMailNum() => KVTControl.getUserImpl().getNeverReadMailNum();
}
