namespace Game.Framework;

/// <summary>Selects the implementation behind the publisher's library.</summary>
public static class KVTControl
{
    private static IPush? mPush;
    private static IUser? mUser;

    public const UPlatType mPlat = UPlatType.CN;

    static KVTControl() => World.AfterReset += () =>
    {
        mPush = null;
        mUser = null;
    };

    public static IPush getPushImpl() => mPush ??= UTervolk.InEditor ? new Push_Editor() : new Push_CN();
    public static IUser getUserImpl() => mUser ??= UTervolk.InEditor ? new User_Editor() : new User_CN();
}
