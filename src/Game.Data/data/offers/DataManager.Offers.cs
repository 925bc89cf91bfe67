using System.Globalization;

namespace Game.Data;

/// <summary>The offers of the shop: what was bought, when, and when it last paid out.</summary>
public sealed partial class DataManager
{
    private const int FirstRolePiece = (int)ItemIdEnum.斐恩伊卡碎片;

    /// <summary>When the spring event begins and ends: "yyyy-MM-dd HH:mm:ss".</summary>
    public string Springtime = "";
    public string Servetime = "";

    public DateTime SpringTime => ParseDate(Springtime);
    public DateTime ServeTime => ParseDate(Servetime);

    /// <summary>1 if a month card came from outside the shop and the shop hasn't counted it yet.</summary>
    public int MissionOrderYue { get => ReadNumber(key: "yueka"); set => SaveNumber(value, "yueka"); }

    // The month card that gives pieces of a hero every day.
    public bool isHaveBuyRolePiece { get => Saved.Flag("isHaveBuyRolePiece"); set => Saved.SetFlag("isHaveBuyRolePiece", value); }
    public bool isFirstBuyRolePiece { get => ReadNumber(1) == 1; set => Saved.SetFlag("isFirstBuyRolePiece", value); }
    public bool isMissionOrderGet { get => Saved.Flag("isMissionOrderGet"); set => Saved.SetFlag("isMissionOrderGet", value); }
    public DateTime lastBuyRolePieceTime { get => Saved.Date("lastBuyRolePiece"); set => Saved.SetDate("lastBuyRolePiece", value); }
    public DateTime lastGetRolePieceTime { get => Saved.Date("lastGetRolePieceTime"); set => Saved.SetDate("lastGetRolePieceTime", value); }

    /// <summary>The chosen pieces. Setting it to a hero chooses that hero's pieces.</summary>
    public int RolePieceId
    {
        get => ReadNumber(FirstRolePiece);
        set => SaveNumber(isRoleOrRolePiece(value) ? PlayerPieceIds[PlayerIds.IndexOf(value)] : value);
    }

    // The packs of spring and of the elements.
    public int IsBuySpring { get => ReadNumber(key: "SpringLibao"); set => SaveNumber(value, "SpringLibao"); }
    public bool HaveBuySpring
    {
        get => bool.TryParse(UPlayerUtils.GetString("Springs", ""), out var isBought) && isBought;
        set => UPlayerUtils.Save("Springs", value.ToString());
    }
    public DateTime SpringBuyTime { get => Saved.Date("SpringBuyTime"); set => Saved.SetDate("SpringBuyTime", value); }
    /// <summary>The pieces chosen from the element pack.</summary>
    public int YuansuLibao { get => ReadNumber(key: "yuansu"); set => SaveNumber(value, "yuansu"); }
    /// <summary>1 from buying the element pack until something is chosen.</summary>
    public int CloseBtn { get => ReadNumber(); set => SaveNumber(value); }

    public DateTime MosaTime { get => Saved.Date("MosaTime"); set => Saved.SetDate("MosaTime", value); }
    public int FirstBuyDiamond { get => ReadNumber(); set => SaveNumber(value); }

    /// <summary>Setting it adds the value in front of the earlier ones.</summary>
    public string EmailInfoId
    {
        get => UPlayerUtils.GetString("EmailInfoId", "0");
        set => UPlayerUtils.Save("EmailInfoId", $"{value}_{EmailInfoId}");
    }

    /// <summary>Whether the item is a hero.</summary>
    public bool isRoleOrRolePiece(int itemId) => PlayerIds.Contains(itemId);

    private static DateTime ParseDate(string text)
    {
        if (DateTime.TryParseExact(text, "yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)) return date;
        DravoLog.Error($"no date: {text}");
        return default;
    }
}
