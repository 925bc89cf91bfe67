namespace Game.Data;

/// <summary>The two cards that pay for a month: diamonds, or pieces of a hero. There is never more than one of each.</summary>
public static class MonthCards
{
    public const int OfDiamonds = (int)ItemIdEnum.月卡;
    public const int OfPieces = (int)ItemIdEnum.卢玛隆王者月卡礼包;
    /// <summary>What the first day pays at once.</summary>
    public const int Diamonds = 120;

    private static UDataSupport Store => UDataSupport.Instance;

    public static void BeginDiamonds()
    {
        KeepOne(OfDiamonds);
        DataManager.Instance.StartMonthCard();
        Store.AddDiamond(Diamonds);
    }

    /// <summary>A new month pays at once, also on a day that has paid already.</summary>
    public static void BeginPieces()
    {
        var profile = DataManager.Instance;
        KeepOne(OfPieces);
        profile.lastBuyRolePieceTime = profile.lastGetRolePieceTime = profile.GetCurSeverTime();
        profile.isHaveBuyRolePiece = profile.isMissionOrderGet = true;
        profile.isFirstBuyRolePiece = false;
    }

    private static void KeepOne(int card)
    {
        Store.UseItemCount(card, Store.GetItemCount(card));
        Store.AddItemCount(card, 1);
    }
}
