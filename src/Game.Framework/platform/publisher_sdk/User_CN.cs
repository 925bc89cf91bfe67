namespace Game.Framework;

/// <summary>In this market, the bridge handles the mails.</summary>
public sealed class User_CN : IUser
{
    public override int getNeverReadMailNum()
    {
        printNotImpl(nameof(getNeverReadMailNum));
        return 0;
    }

    public override string getCountry() => "CN";
}
