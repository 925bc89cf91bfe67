namespace Game.Framework;

/// <summary>The publisher's pages with its privacy policy and terms of service.</summary>
public static class UserJumpAPI
{
    public static void jumpUserprivacyPage() => JavaClass.Find(JavaClass.SdkApi)?.Call("jumpUserprivacyPage");
    public static void jumpUserServerPage() => JavaClass.Find(JavaClass.SdkApi)?.Call("jumpUserServerPage");
}
