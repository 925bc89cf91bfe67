using System.Text;

namespace Game.Data;

/// <summary>The rules for nicknames: Chinese characters, letters and digits, and a limited length.</summary>
public static class Nickname
{
    // In bytes of UTF-8: a Chinese character counts as three.
    private const int MinLength = 2;
    private const int MaxLength = 15;

    /// <summary>The name that the player chose, or else the one that a service knows, or else the account's number.</summary>
    public static string OfPlayer
    {
        get
        {
            if (Profile.PVPName is { Length: > 0 } chosenName) return chosenName;
            if (Profile.pvpHelper.jsonReceive?.data?.user?.nickname is { Length: > 0 } serviceName) return serviceName;
            return USDKUtils.UUser.NickName is { Length: > 0 } accountName ? accountName : USDKUtils.UUser.UID;
        }
    }

    private static DataManager Profile => DataManager.Instance;

    /// <summary>A suggestion for a player without a nickname. It ends with the last digits of the account's number.</summary>
    public static string Suggest() => Language.Of("守灯人") + string.Concat(USDKUtils.UUser.UID.Where(char.IsAsciiDigit).TakeLast(4));

    /// <summary>The reason why a name isn't allowed, or null.</summary>
    public static string? FindError(string name)
    {
        if (name == "") return "请输入昵称";
        if (!USDKUtils.UCommon.IsHaveInternet) return "修改昵称失败,请连接网络后重试!";
        var length = Encoding.UTF8.GetByteCount(name);
        if (length < MinLength) return "输入的名字太短!";
        if (length > MaxLength) return "输入的名字太长！";
        if (!name.All(IsAllowed)) return Language.Of("含有非法字符") + " ,/\"@[]{};:'\\*";
        return name == Profile.PVPName ? "名字相同，请重新输入!" : null;
    }

    private static bool IsAllowed(char letter) => char.IsAsciiLetterOrDigit(letter) || letter is >= '\u4e00' and <= '\u9fa5';
}
