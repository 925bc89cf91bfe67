namespace Game.Framework;

/// <summary>The publisher's two pages with terms that the player agrees to.</summary>
public static class UserJumpAPI
{
    public static void jumpUserprivacyPage() => JavaClass.Find(JavaClass.SdkApi)?.Call("jumpUserprivacyPage");
    public static void jumpUserServerPage() => JavaClass.Find(JavaClass.SdkApi)?.Call("jumpUserServerPage");
}
